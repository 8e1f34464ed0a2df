/*
 * Connects Walmart and AliExpress stores to a brand. Walmart takes three steps around one visit:
 * connecting opens it, the outside page puts a code into it, and binding compares that code before
 * it records the store. AliExpress needs no visit and is recorded at once.
 */
import { randomUUID } from 'node:crypto'
import type { connectWalmart } from '@/brand/integration/marketplaces/marketplaces.api'
import { actions, open, refuse } from '~sandbox/core'
import { allowing, outsidePage } from '~sandbox/world/auth/outsidePage'
import { visitOf, walmartDoor } from '~sandbox/world/integration/doors'
import { connect, settingUp, trackingOf, walmartAuth } from '~sandbox/world/integration/setups.records'

export default actions({
  'walmart/connect': settingUp<typeof connectWalmart>(walmartDoor),

  'walmart/authorise': open((call) => {
    const { visit, brand } = visitOf(call, 'walmart/authorise')
    // Opening the page again replaces the code, so a link from an earlier view no longer binds.
    visit.answer = randomUUID()
    return outsidePage(
      'Walmart',
      `Let Quillanderix follow the sales of ${brand.sitename}?`,
      allowing(`/brand/account/details/program-settings?state=${visit.state}&code=${visit.answer}`),
    )
  }),

  'walmart/bind': settingUp((call) => {
    const { visit, end } = visitOf(call, 'walmart/authorise')
    // Checked before end, so a wrong code leaves the visit open for another try.
    if (visit.answer !== call.input.text('code')) refuse(1, 'Walmart does not know this code')
    end()
    connect(call.world, call.brand, {
      from_type: 'walmart',
      show_name: 'Walmart shop',
      walmart_auth: walmartAuth(365),
    })
  }),

  'walmart/disconnect': settingUp(({ world, brand }) => {
    // The set-up stays in the list with status '0'. As its walmart_auth is cleared, a second call
    // no longer finds it and is refused.
    const setup = trackingOf(world, brand).setups.find(({ walmart_auth }) => walmart_auth)
    Object.assign(setup ?? refuse(1, 'No Walmart store is connected'), {
      status: '0',
      walmart_auth: undefined,
    })
  }),

  'aliexpress/verify_and_save': settingUp(({ world, brand, input }) => {
    const id = input.text('shop_url_id')
    if (!input.has('shop_id') || !/^\d+$/.test(id)) refuse(1, 'AliExpress does not know this shop')
    connect(world, brand, { from_type: 'aliexpress', show_name: `AliExpress ${id}` })
  }),
})
