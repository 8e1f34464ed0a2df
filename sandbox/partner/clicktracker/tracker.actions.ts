/*
 * Serves the click tracker: limits, statistics, pools, clicks, conversions and product lookup. The
 * handlers are gathered in one table, and the export at the end puts a prefix before their names
 * and an account check before their work. Preview and creation both go through plan, and the
 * conversion list and its export both go through conversions, so each pair follows the same rules.
 * Pools live in the shared world, where the shopper's pages add clicks to them.
 */
import { sumBy } from 'es-toolkit'
import { uidFields } from '@/partner/clicktracker/records'
import type * as api from '@/partner/clicktracker/tracker.api'
import {
  actions,
  csvFile,
  now,
  page,
  partner,
  refuse,
  wholeAddress,
  type Action,
  type PartnerCall,
} from '~sandbox/core'
import { hasTracker, pools } from '~sandbox/world/clicktracker/pools.records'
import { offersIn, type Offer } from '~sandbox/world/offers/products'
import { clickRow, conversionRow, poolDetail, poolRow, productFields } from './rows'

const MOST_AT_ONCE = 500
const MOST_IN_ALL = 5000
const WARMING_SECONDS = 8

function ownPools({ world, partner }: PartnerCall) {
  return world.get(pools).filter(({ uid }) => uid === partner.uid)
}
/**
 * Narrows the partner's pools by the channel filter. The quota in plan uses ownPools instead,
 * because the limit spans the partner's channels.
 */
const listed = (call: PartnerCall) =>
  ownPools(call).filter(({ channel_id }) => call.input.allows('channel_id', channel_id))
const poolAsked = (call: PartnerCall) =>
  ownPools(call).find(({ id }) => id === call.input.number('pool_id')) ??
  refuse(1, 'This pool does not exist')

const isJoined = ({ input }: PartnerCall, { entry }: Offer) =>
  entry.mine.some(({ channel, status }) => channel === input.number('channel_id') && status === 'adopt')

/**
 * Cuts the forecast to what the limits leave. With 4800 clicks already accepted, 200 are left, so
 * a forecast of 300 yields 200 and the bottleneck is publisher_total. With 1000 accepted, 4000 are
 * left, the cap is 500 and the bottleneck is single_request. Disabled pools still count towards
 * the total.
 */
function plan(call: PartnerCall) {
  const offer = offersIn(call, 'amazon').find(({ product }) => product.id === call.input.number('product_id'))
  if (!offer || !isJoined(call, offer)) refuse(1, 'The brand has not approved this channel')
  const left = Math.max(0, MOST_IN_ALL - sumBy(ownPools(call), (pool) => pool.accepted_quantity))
  const max_acceptable = Math.min(left, MOST_AT_ONCE)
  return {
    product: offer.product,
    accepted_quantity: Math.min(max_acceptable, call.input.number('forecast_clicks')),
    quota: { max_acceptable, bottleneck: left < MOST_AT_ONCE ? 'publisher_total' : 'single_request' },
  }
}

function create(call: PartnerCall) {
  const { world, partner, input } = call
  const { product, accepted_quantity } = plan(call)
  // plan can return 0 when the total is used up, or when the forecast itself is 0, and a pool of
  // no clicks would break the rate in poolDetail.
  if (accepted_quantity < 1) refuse(1, 'Your limit is used up')
  world.get(pools).unshift({
    id: world.newId(),
    uid: partner.uid,
    channel_id: input.number('channel_id'),
    product,
    accepted_quantity,
    readyAt: now() + WARMING_SECONDS,
    isOff: false,
    uids: Object.fromEntries(uidFields.map((field) => [field, input.text(field)])),
    clicks: [],
  })
  return {}
}

function conversions(call: PartnerCall) {
  const { input } = call
  // The date range applies to this field, but the result is sorted by click time in both cases.
  const field = input.text('time_type') === 'transaction' ? 'order_time' : 'click_time'
  return listed(call)
    .filter(({ id }) => input.allows('pool_id', id))
    .flatMap((pool) =>
      pool.clicks.filter(({ order }) => order).map((click) => conversionRow(call, pool, click)),
    )
    .filter((row) => {
      // The first ten characters are the date as YYYY-MM-DD, which sorts as text in the order of
      // time. Without an end date the row's own day stands in, so that test passes.
      const day = row[field]!.slice(0, 10)
      return (
        input.allows('match_status', row.match_status!) &&
        day >= input.text('start_date') &&
        day <= input.text('end_date', day)
      )
    })
    .sort((one, other) => other.click_time.localeCompare(one.click_time))
}

/** Answers without the product and the UIDs. */
const turn = (isOff: boolean) =>
  partner<typeof api.enablePool>((call) => poolRow(call, Object.assign(poolAsked(call), { isOff })))

/**
 * Names here lack their prefix, and these handlers do not check for a tracker themselves;
 * forTrackerAccounts adds that.
 */
const tracker: Record<string, Action> = {
  config: partner<typeof api.getConfig>(() => ({
    single_request: MOST_AT_ONCE,
    publisher_total: MOST_IN_ALL,
  })),

  stats: partner<typeof api.getStats>((call) => {
    const rows = listed(call).map((pool) => poolRow(call, pool))
    // Disabled pools count in pool_count but add no links. An available pool of 500 adds 450 ready
    // and 50 warming links.
    const running = rows.filter(({ status }) => status !== 'disabled')
    return {
      pool_count: rows.length,
      available_pools: rows.filter(({ status }) => status === 'available').length,
      ready_links: sumBy(running, (row) => row.ready_count),
      warming_links: sumBy(running, (row) => row.accepted_quantity - row.ready_count),
    }
  }),

  pools: partner<typeof api.listPools>((call) =>
    call.request.method === 'POST'
      ? create(call)
      : page(
          listed(call).map((pool) => poolRow(call, pool)),
          call.input,
        ),
  ),
  pool_detail: partner<typeof api.getPool>((call) => poolDetail(call, poolAsked(call))),
  pool_disable: turn(true),
  pool_enable: turn(false),

  pool_clicks: partner<typeof api.listClicks>((call) => {
    const pool = poolAsked(call)
    return page(
      pool.clicks.map((click) => clickRow(pool, click)),
      call.input,
    )
  }),

  conversions: partner<typeof api.listConversions>((call) => page(conversions(call), call.input)),
  conversions_export: partner((call) =>
    csvFile(
      'conversions.csv',
      conversions(call).map((row) => ({ ...row })),
    ),
  ),

  product_lookup: partner<typeof api.lookUpProduct>((call) => ({
    list: offersIn(call, 'amazon')
      .filter(({ product }) => product.sku === call.input.text('asin'))
      .map((offer) => ({
        ...productFields(call, offer.product),
        m_id: offer.entry.brand.m_id,
        joined: isJoined(call, offer),
        name: offer.product.name,
        image: wholeAddress(call, offer.product.image),
      })),
  })),

  pools_preview: partner<typeof api.previewPool>((call) => {
    // The same calculation as in create, but nothing is stored, so the preview takes nothing from
    // the limit.
    const { accepted_quantity, quota } = plan(call)
    return { accepted_quantity, quota }
  }),
}

/**
 * Tests the account first and then runs the wrapped action with the same call. The refusal has its
 * own code, 1003, where the handlers use 1.
 */
const forTrackerAccounts = (action: Action) =>
  partner<unknown>((call) =>
    hasTracker(call.partner) ? action.run(call) : refuse(1003, 'Your account has no click tracker'),
  )

export default actions(
  Object.fromEntries(
    Object.entries(tracker).map(([name, action]) => [`clicktracker/${name}`, forTrackerAccounts(action)]),
  ),
)
