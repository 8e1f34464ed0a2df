/*
 * Keeps a partner's shipping addresses, which live in the account's settings and are changed in
 * place. A new or changed address is read in full before anything is stored, so a missing field
 * refuses without a trace. Whenever an address is sent or chosen as the default, makeDefault takes
 * the mark from the others.
 */
import type { ShippingAddress, listAddresses } from '@/partner/account/addresses/addresses.api'
import { actions, partner, refuse, type PartnerCall } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/catalogue/account.records'

const askedAddress = (call: PartnerCall) =>
  settingsOf(call).addresses.find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This address does not exist')

function sentFields({ input }: PartnerCall) {
  // Used for required fields: an empty text refuses and names the field. address2 is read without
  // it and may be empty.
  const needed = (name: string) => input.text(name) || refuse(1, `${name} is missing`)
  return {
    country_id: Number(needed('country_id')),
    full_name: needed('full_name'),
    phone: needed('phone'),
    address1: needed('address1'),
    address2: input.text('address2'),
    city: needed('city'),
    state: needed('state'),
    zip_code: needed('zip_code'),
    is_default: input.number('is_default'),
  }
}

function makeDefault(call: PartnerCall, chosen: ShippingAddress) {
  // Compares objects, not ids, so chosen must be the stored object itself and not a copy. The mark
  // is kept as 1 or 0.
  for (const address of settingsOf(call).addresses) address.is_default = Number(address === chosen)
}

export default actions({
  'shipping_address/list': partner<typeof listAddresses>((call) => settingsOf(call).addresses),

  'shipping_address/insert': partner((call) => {
    const address = { id: call.world.newId(), ...sentFields(call) }
    // Pushed first, so that the loop in makeDefault also reaches the new address.
    settingsOf(call).addresses.push(address)
    if (address.is_default) makeDefault(call, address)
  }),

  'shipping_address/update': partner((call) => {
    const address = Object.assign(askedAddress(call), sentFields(call))
    if (address.is_default) makeDefault(call, address)
  }),

  'shipping_address/default': partner((call) => makeDefault(call, askedAddress(call))),

  'shipping_address/remove': partner((call) => {
    const { addresses } = settingsOf(call)
    addresses.splice(addresses.indexOf(askedAddress(call)), 1)
  }),
})
