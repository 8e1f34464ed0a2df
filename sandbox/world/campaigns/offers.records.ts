/*
 * Builds the sample offers by crossing each kind of promotion with each seller. The two positions
 * in those lists decide the id, price, country, remark and whether a commission is allowed, so
 * reordering either list changes the offers.
 */
import type { DealSitePlacement } from '@/brand/campaigns/deals/deals.api'
import { channels, records } from '~sandbox/core'

/** A place that a partner sells on its site. */
export type Offer = DealSitePlacement & { uid: number }

/**
 * The order matters: a seller's place here picks its entry in `prices` and in the country list.
 */
const SELLERS = [18224, 40318, 20984, 48213, 30951]

/** Two are priced at Hollin & Rye's balance and a cent above it. */
const kinds = [
  { promo_type: 'Front page', prices: [120, 412.6, 412.61, 1250, 640] },
  { promo_type: 'Newsletter', prices: [80, 150, 300, 95, 520] },
  { promo_type: 'Category page', prices: [60, 75, 210, 45, 180] },
  { promo_type: 'Social post', prices: [140, 90, 260, 70, 330] },
  { promo_type: 'Coupon of the week', prices: [200, 110, 480, 55, 900] },
]
const LONG_REMARK = 'Runs for seven days from a Monday. We write the text ourselves and show it to you first.'

export const offers = records('deal-site-offers', (world): Offer[] =>
  kinds.flatMap(({ promo_type, prices }, kind) =>
    SELLERS.flatMap((uid, seller) => {
      const site = world.get(channels).find((channel) => channel.uid === uid)
      // A seller without a channel has no site to show and is left out. The other ids do not
      // shift, as they come from the positions.
      if (!site) return []
      // Alternates like a chessboard: the first kind allows it for sellers 0, 2 and 4, the second
      // for 1 and 3.
      const hasCps = (kind + seller) % 2 === 0
      return {
        id: 64_001 + kind * 10 + seller,
        uid,
        site_name: site.title,
        site_url: site.host,
        media_kit: seller % 2 ? '' : '/sandbox/files/banner-home.png',
        promo_type,
        country_id: [1, 1, 3, 4, 6][seller]!,
        price: prices[seller]!.toFixed(2),
        allow_cps: hasCps ? '1' : '0',
        cps_mode: hasCps ? 'coupon_and_link' : 'link',
        aff_ba: hasCps ? '8' : '',
        aff_ba_unit: hasCps ? '%' : '',
        remark: ['', LONG_REMARK, 'Home and kitchen only'][(kind + seller) % 3],
      } satisfies Offer
    }),
  ),
)
