/*
 * Keeps a brand's connections to networks: one handler takes a token for a chosen network and adds
 * or updates a record, the other creates the record for network 1 from the brand's own ids. Both
 * check the same scope first.
 */
import type { NetworkAuthRecord } from '@/brand/reports'
import { actions, brand, checkScope, refuse } from '~sandbox/core'
import { connections, networks } from '~sandbox/world/reports/networks.records'

export default actions({
  'multiplatform/auth': brand((call) => {
    checkScope(call, 'view_multiplatform_integration')
    const { world, input } = call
    const network =
      networks.find(({ id }) => id === input.number('network_id')) ?? refuse(1, 'This network is not known')
    const auth_detail = input.raw<NetworkAuthRecord['auth_detail']>('auth_detail')
    // Any token containing 'wrong' is turned down, which makes the refusal easy to bring about.
    if (!auth_detail?.token || auth_detail.token.includes('wrong'))
      refuse(1, `${network.name} does not accept this token`)

    const told = { network_id: network.id, auth_detail, origin_merchant_id: input.text('origin_merchant_id') }
    // Brand and id must both match, so the id of another brand's record leads to a new record and
    // leaves that one as it was.
    const known = world
      .get(connections)
      .find((one) => one.brand === call.brand.id && one.id === input.number('id'))
    if (known) Object.assign(known, told)
    else world.get(connections).push({ ...told, id: world.newId(), brand: call.brand.id })
  }),

  'multiplatform/sync_qx_auth': brand((call) => {
    checkScope(call, 'view_multiplatform_integration')
    const { world, brand } = call
    // Calling this again changes nothing once the brand has a connection to network 1.
    if (world.get(connections).some((one) => one.brand === brand.id && one.network_id === 1)) return
    world.get(connections).push({
      id: world.newId(),
      brand: brand.id,
      network_id: 1,
      origin_merchant_id: String(brand.m_id),
      auth_detail: { token: `token-${brand.id}`, secret: `secret-${brand.id}` },
    })
  }),
})
