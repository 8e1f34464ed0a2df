/*
 * Answers the AI centre's requests: the state of one report, the start of a generation, and the
 * dashboard that joins all kinds. No timer runs; a generation advances only when it is asked
 * about, since polled counts down pollsLeft on the brand's shelf. A finished report sets the
 * growth report going, and that one is counted down by the dashboard.
 */
import type { AiCenterReportState, fetchDashboard } from '@/brand/ai/ai.api'
import type { Reports } from '@/brand/ai/report/records'
import { type BrandCall, actions, brand, checkScope, productsOf, refuse } from '~sandbox/core'
import { generateGeo, geoState } from './geo/shelf.records'
import { billingData, growthReport, quickLook } from './growth'
import { POLLS, kinds, polled, reportOf, shelvesOf, stateOf } from './reports.records'

/**
 * Has to be tested before kindAsked, which refuses this type because kinds does not hold it.
 */
const isGeo = ({ input }: BrandCall) => input.text('page_type') === 'geo_analysis'

function kindAsked(call: BrandCall) {
  checkScope(call, 'view_ai_center')
  return kinds.find((kind) => kind === call.input.text('page_type')) ?? refuse(1, 'There is no such report')
}

export default actions({
  'ai_center/report': brand<AiCenterReportState | ReturnType<typeof geoState>>((call) => {
    if (isGeo(call)) return geoState(call)
    const kind = kindAsked(call)
    // The shelves are shared records, so the changes made to them here last beyond this call.
    const shelves = shelvesOf(call)
    // A new report calls for a new growth report; the question that opens its page is no poll yet.
    if (polled(shelves[kind])) shelves.growth.pollsLeft = POLLS + 1
    // One failure is enough: once it has shown, the flag is lifted from every kind and the next
    // attempt succeeds.
    if (shelves[kind].hasFailed) for (const each of kinds) shelves[each].willFail = false
    const onSale = () =>
      productsOf(call.world, { brand: call.brand.id }).filter(
        ({ availability, ori_price }) => availability === 'IN_STOCK' && ori_price > 0,
      )
    // Read after the countdown, so the question that ends a generation already gets the new
    // report.
    return {
      ...stateOf(shelves[kind]),
      current_report: reportOf(call, kind) ?? null,
      catalog_on_sale_count: kind === 'product_analysis' ? onSale().length : null,
    }
  }),

  'ai_center/generate_report': brand((call) => {
    if (isGeo(call)) return generateGeo(call)
    const shelf = shelvesOf(call)[kindAsked(call)]
    if (shelf.pollsLeft) refuse(1, 'A report is being written already')
    // The old time and report stay, so the former report is still shown until the new one is done.
    Object.assign(shelf, { pollsLeft: POLLS, hasFailed: false })
  }),

  'ai_center/dashboard': brand<typeof fetchDashboard>((call) => {
    checkScope(call, 'view_ai_center')
    // A kind counts as missing until it has a time, and no growth report is tried before all have
    // one.
    const missing = kinds.filter((kind) => !shelvesOf(call)[kind].time)
    if (missing.length) return { ready: false, missing }

    const { growth } = shelvesOf(call)
    const sub_reports = Object.fromEntries(
      kinds.map((kind) => [kind, reportOf(call, kind)]),
    ) as unknown as Reports
    // Set to 3 by a finished report, the count falls to 2, then 1, and the third dashboard call
    // ends the generation.
    polled(growth)
    // polled clears the report when a generation ends well, so this writes it anew from the
    // current sub-reports; otherwise the kept one is served.
    if (growth.time) growth.report ??= growthReport(call, sub_reports)
    return {
      ...stateOf(growth),
      ready: true,
      missing,
      sub_reports,
      ops_quick_look: quickLook(call),
      billing_data: billingData(call),
      growth_report: growth.report ? { updated_at: growth.time, ai_report: growth.report } : null,
    }
  }),
})
