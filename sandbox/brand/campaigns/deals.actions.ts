/*
 * Serves the deal site placements: the offers a brand can book, and the bookings it has. One list
 * request covers both, with the status new for offers and current or expired for bookings.
 * Bookings pass through bookingRow, which adds the revenue from orders in the reported period. All
 * requests here need the scope that booker checks.
 */
import dayjs from 'dayjs'
import { uniq } from 'es-toolkit'
import type {
  DealSiteBooking,
  getDealOptions,
  listBookings,
  listPlacements,
} from '@/brand/campaigns/deals/deals.api'
import {
  actions,
  now,
  ordersOf,
  page,
  partners,
  sum,
  wholeAddress,
  type BrandCall,
  type Data,
} from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { offers } from '~sandbox/world/campaigns/offers.records'
import { placements, typedOf, type Placement } from '~sandbox/world/catalogue/placements.records'
import { withScope } from '~sandbox/world/creatives/allowed'

const booker = withScope('view_deal_site_campaign')
/**
 * Takes Unix seconds and gives the day in the time zone the process runs in.
 */
const dayOf = (time: number) => dayjs.unix(time).format('YYYY-MM-DD')

function bookingRow(call: BrandCall, placement: Placement): DealSiteBooking {
  const { world, brand } = call
  const { id, uid, report, status } = placement
  // Without a report there is no period to measure, so no orders are counted and the revenue shows
  // as 0.00.
  const orders = report
    ? ordersOf(world, { brand: brand.id, uid, from: dayOf(report.from), to: dayOf(report.to) })
    : []
  const revenue = sum(
    orders.flatMap(({ lines }) => lines),
    'amount',
  )
  // Revenue of 450 on a price of 300 gives a roi of 1.5000. A placement without a site of its own
  // must have a partner with its uid, whose name is used. A pending booking is shown as paid,
  // while content_status depends only on whether there is a report.
  return {
    id,
    site_name: placement.site ?? world.get(partners).find((partner) => partner.uid === uid)!.name,
    proposal: {
      ...typedOf(placement, brand),
      campaign_name: placement.campaign_name,
      coupon_discount: String(placement.coupon_discount || ''),
      aff_ba: placement.aff_ba,
      aff_ba_unit: placement.aff_ba_unit,
      discount_start_time: placement.from,
      discount_end_time: placement.to,
      remark: placement.remarks[1],
      sign: currencyOf(brand.currency).sign,
      ad_start_time: report?.from ?? 0,
      ad_end_time: report?.to ?? 0,
      revenue: revenue.toFixed(2),
      roi: (revenue / Number(placement.price)).toFixed(4),
      status: status === 'pending' ? 'paid' : status,
      content_status: report ? 'uploaded' : 'pending',
      content_url: report?.url,
      content_snapshot: wholeAddress(call, report?.file),
      rejected_reason: placement.reason,
    },
  }
}

export default actions({
  'deal_site_ad/options': booker<typeof getDealOptions>(({ world }) => {
    // The choices come from all offers, whatever filters are set, and each value is listed once.
    const all = world.get(offers)
    return {
      promo_types: uniq(all.map((one) => one.promo_type)).map((promo_type) => ({ promo_type })),
      country_ids: uniq(all.map((one) => one.country_id)).map((country_id) => ({ country_id })),
      site_names: uniq(all.map((one) => one.site_name)).map((site_name) => ({ site_name })),
    }
  }),

  'deal_site_ad/list': booker<Data<typeof listPlacements> | Data<typeof listBookings>>((call) => {
    const { world, brand, input } = call
    // A filter that wasn't sent lets all offers through. Values are compared as text, because
    // input arrives as text while an offer's field may have another type.
    const filters = ['site_name', 'promo_type', 'country_id', 'allow_cps'] as const
    if (input.text('status') === 'new')
      return page(
        world
          .get(offers)
          .filter((one) =>
            filters.every((field) => !input.has(field) || input.text(field) === String(one[field])),
          ),
        input,
      )

    // A rejected booking counts as expired even if its end is still ahead. Otherwise the end
    // decides: one second past is expired, and an end equal to now is still current. Any other
    // status matches neither tab and gives an empty list.
    const tabOf = ({ status, to }: Placement) => (status === 'rejected' || to < now() ? 'expired' : 'current')
    const own = world
      .get(placements)
      .filter((one) => one.brand === brand.id && tabOf(one) === input.text('status'))
    return page(
      own.map((one) => bookingRow(call, one)),
      input,
    )
  }),
})
