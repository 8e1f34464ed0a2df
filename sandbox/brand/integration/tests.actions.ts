/*
 * Lets a brand try out its order tracking against a pretended shop. Asking for the test link
 * clears earlier results and opens a visit, the shop page puts the chosen report into the brand's
 * tested list, the status handler shows that list, and connecting uses it up and records a set-up.
 * The steps share the record from trackingOf, so a connection is refused unless a report came in
 * first.
 */
import dayjs from 'dayjs'
import { html } from 'hono/html'
import type { TestOrder } from '@/brand/merchant'
import type { TrackingStatus } from '@/brand/merchant/merchant.api'
import type { connectTested, fetchTestLink, fetchTrackDocs } from '@/brand/integration/wizard/wizard.api'
import { outsidePage } from '~sandbox/world/auth/outsidePage'
import { actions, brand, checkScope, open, refuse, toCents, type Brand } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'
import { openDoor, visitOf } from '~sandbox/world/integration/doors'
import { connect, settingUp, trackingOf } from '~sandbox/world/integration/setups.records'

/**
 * The commission is a percentage of the amount: at 10, the bowl at 24 earns 2.4 and the mug at
 * 12.5 earns 1.25, before toCents.
 */
const entry = ({ commission }: Brand, sku_id: string, ori_amount: number) => ({
  sku_id,
  quantity: 1,
  amount: ori_amount,
  ori_amount,
  ori_commission: toCents((ori_amount * commission) / 100),
})
/**
 * The default applies only when secondSku is left out. An empty string is kept, which is how the
 * report that lacks a SKU is made.
 */
const order = (brand: Brand, currency: string, secondSku = 'MUG-02'): TestOrder => ({
  order_number: 'TEST-1001',
  currency,
  skus: [entry(brand, 'BOWL-01', 24), entry(brand, secondSku, 12.5)],
})

/** What the shop behind the test link can report, by its buttons. */
const reports: Record<string, (brand: Brand, currency: string) => TestOrder> = {
  'Place a complete order': order,
  'Place an order that lacks a SKU': (brand, currency) => order(brand, currency, ''),
  'Place an order in another currency': (brand, currency) => ({
    ...order(brand, currency === 'JPY' ? 'USD' : 'JPY'),
    params_exception: `Currency should be ${currency}`,
  }),
  'Install the app': ({ sitename }) => ({
    c_install_time: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    c_campaign: 'Quillanderix test',
    t_ip: '203.0.113.7',
    c_app_name: sitename,
    c_platform: 'iPhone',
  }),
}

export default actions({
  'user/checkOrderConnected': brand<TrackingStatus>((call) => {
    const { world, brand, input } = call
    // The account's details ask too, to know whether the site may still be changed.
    checkScope(call, 'view_program_settings', 'view_account_details')
    const { setups, tested } = trackingOf(world, brand)
    // Reports with skus are orders and show up under 'cps'; the app install has none and shows up
    // under 'cpi'. Any other cost type gets an empty list.
    const kind = input.text('cost_type')
    return {
      tested_inside_script: Number(setups.length > 0),
      track_setup_list: setups,
      is_track_setup_add: Number(!setups.some(({ walmart_auth }) => walmart_auth)),
      testOrders: tested
        .filter(({ skus }) => kind === (skus ? 'cps' : 'cpi'))
        .map((one) => ({ ...one, c_app_id: input.text('app_id') })),
    }
  }),

  'user/track_script': settingUp<typeof fetchTrackDocs>(() => ({
    docs: { woocommerce: 'doc/woocommerce-2.html', ueeshop: 'https://docs.example/doc/ueeshop-2.html?v=2' },
  })),

  'user/trackUrl': settingUp<typeof fetchTestLink>((call) => {
    // Emptied so that a report from an earlier test cannot pass for a result of this one.
    trackingOf(call.world, call.brand).tested = []
    return openDoor(call, 'test_shop/open').address
  }),

  'test_shop/open': open((call) => {
    const { brand } = visitOf(call, 'test_shop/open')
    // The button names are the keys of reports. On the first view no name is sent, so report is
    // undefined and the page asks its question.
    const report = reports[call.input.text('report')]
    // The currency from the settings goes before the brand's own. If it is JPY, the report in
    // another currency comes in USD; otherwise it comes in JPY.
    const currency = settingsOf(call.world, brand).currency ?? brand.currency
    // Replaces the list, so just the latest report counts.
    if (report) trackingOf(call.world, brand).tested = [report(brand, currency)]
    return outsidePage(
      brand.sitename,
      report ? 'Thank you' : 'What shall the shop report?',
      html`<form method="post">
        ${Object.keys(reports).map((name) => html`<button name="report" value="${name}">${name}</button>`)}
      </form>`,
    )
  }),

  'user/do_test_order_connect': settingUp<typeof connectTested>(({ world, brand, input }) => {
    // splice(0) empties the list and returns what was in it, so one test serves for one
    // connection, and a repeated call is refused.
    if (!trackingOf(world, brand).tested.splice(0).length) refuse(1, 'No test has arrived')
    const app_id = input.text('app_id')
    const from_type = input.text('from_type')
    // An app is shown by its id and cost type, a site by its address without the scheme.
    connect(
      world,
      brand,
      input.text('app_type') === 'app'
        ? {
            from_type,
            app_id,
            show_name: `${app_id} (${input.text('cost_type').toUpperCase()})`,
            jump_url: input.text('jump_url'),
          }
        : { from_type, show_name: brand.site_url.replace(/^https?:\/\//, '') },
    )
    return { tested_inside_script: 1, program_status: brand.program_status }
  }),
})
