/*
 * Answers the page of featured brands in two ways. A request that names a kind gets one page of
 * that kind's brands; any other gets the front view with banners, the first brands of both kinds
 * and a few campaigns. Both ways build their brand rows through brandsOf, so they apply the same
 * rules.
 */
import type { RawFeature } from '@/partner/catalogue/featured/featured.api'
import { actions, page, partner, type PartnerCall } from '~sandbox/core'
import { brandFields, catalogue, isFree, sites, type Entry } from '~sandbox/world/catalogue/catalogue'
import { offersOf } from './programme-offers'

/** Enough of the first kind for several pages. */
const kinds: Record<string, (entry: Entry) => boolean> = {
  premium_brand: ({ programme }) => Number(programme.acceptance) > 68,
  // The two kinds never overlap, as they split at an acceptance of 68. With a commission of 20, an
  // acceptance of 68 falls here and 69 goes to premium_brand.
  high_brand: ({ brand, programme }) => brand.commission > 16 && Number(programme.acceptance) <= 68,
}
const IN_SIGHT = 12
const CAMPAIGNS = 4

function brandsOf(call: PartnerCall, kind: string) {
  const entries = catalogue(call).filter(({ brand }) => !brand.isNew)
  // kind must be a key of kinds, which the handler checks before it passes on a name from the
  // request.
  return entries.filter(kinds[kind]!).map((entry) => {
    // One free channel without an apply_status is enough for '1'.
    const channels = sites(call, entry, isFree)
    return { ...brandFields(entry), is_apply: channels.some(({ apply_status }) => !apply_status) ? '1' : '0' }
  })
}

export default actions({
  'brand/feature': partner<{ data: RawFeature }>((call) => {
    const { input, request } = call
    const { origin } = new URL(request.url)
    const type = input.text('type')
    if (type in kinds) {
      // The rows go under the name of the kind, while the page's counts stand beside data and not
      // in it.
      const { data, ...counts } = page(brandsOf(call, type), input)
      return { data: { [type]: data }, ...counts }
    }
    // New brands are left out only in brandsOf, so their campaigns can still appear here.
    const campaigns = catalogue(call).flatMap((entry) => offersOf(call.world, entry, origin).campaign_list)
    return {
      data: {
        feature_banner: [
          {
            m_id: 61842,
            picurl: 'sandbox/files/banner-home.png',
            jumpurl: `${origin}/partner/brands/detail?id=11842`,
          },
          {
            m_id: 63304,
            picurl: 'sandbox/files/banner-audio.png',
            jumpurl: 'https://www.fennickaudio.example/news',
          },
          {
            m_id: 59821,
            picurl: 'sandbox/files/banner-coffee.png',
            jumpurl: `${origin}/partner/brands/detail?id=9821`,
          },
        ],
        high_brand: brandsOf(call, 'high_brand').slice(0, IN_SIGHT),
        premium_brand: brandsOf(call, 'premium_brand').slice(0, IN_SIGHT),
        hot_campaign: campaigns.slice(0, CAMPAIGNS),
      },
    }
  }),
})
