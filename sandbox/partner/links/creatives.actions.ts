/*
 * Lets a partner search the creatives that brands offer and turn one of them into a tracking link.
 * The search joins each creative to its catalogue entry, filters the pairs, cuts out one page and
 * then describes only the brands on that page. Brands are looked up by m_id in side tables, so
 * their details are not repeated in each row. Both the search and the link rely on the same
 * function for what a brand offers this partner.
 */
import { pick } from 'es-toolkit'
import type { getCreativeLink, LinkBrands, LinkListAnswer } from '@/partner/links/creatives/creatives.api'
import {
  actions,
  creativesFor,
  Input,
  page,
  partner,
  refuse,
  wholeAddress,
  type PartnerCall,
} from '~sandbox/core'
import { categories } from '~sandbox/core/lists'
import { catalogue, sites, type Entry } from '~sandbox/world/catalogue/catalogue'
import { trackingLink } from '~sandbox/world/offers/links'

/**
 * Translates the request's op into the creative's type; an op that is not listed here finds
 * nothing.
 */
const types: Record<string, string> = { search_image: 'IMAGE', search_text: 'TEXT', search_coupon: 'COUPON' }
/** Marks a link as taken from the creatives. */
const PLACE = 8

const isJoined = ({ lists }: Entry) => lists.has('my_brand')
/**
 * Only channels that the brand has adopted are passed on, so for a brand not yet joined the list
 * of channels is empty.
 */
const offeredBy = ({ world }: PartnerCall, { brand, mine }: Entry) =>
  creativesFor(
    world,
    brand.id,
    mine.flatMap(({ channel, status }) => (status === 'adopt' ? [channel] : [])),
  )

export default actions({
  'link/search_link_list': partner<LinkListAnswer>((call) => {
    const { input } = call
    // Brands are filtered before their creatives are unfolded. The entry travels with each
    // creative because the keyword and the answer need both.
    const found = catalogue(call)
      .filter(
        (entry) =>
          input.allows('mids', entry.brand.m_id) && (input.text('mode') !== 'mine' || isJoined(entry)),
      )
      .flatMap((entry) => offeredBy(call, entry).map((creative) => ({ entry, creative })))
      .filter(({ creative: { type } }) => type === types[input.text('op')])
      // Coupons have no choice of type.
      .filter(({ creative }) => creative.type === 'COUPON' || input.allows('brand_type', creative.brand_type))
      .filter(({ entry, creative }) => input.finds('keyword', creative.title, entry.brand.sitename))
    const { data, total_size } = page(found, input, 28)
    // Creatives of one brand share the same entry object, so the Set leaves each brand on the page
    // once.
    const entries = [...new Set(data.map(({ entry }) => entry))]
    // Keyed by m_id, the value that each row carries as mid, so the two can be matched.
    const byMid = <T>(list: Entry[], value: (entry: Entry) => T) =>
      Object.fromEntries(list.map((entry) => [entry.brand.m_id, value(entry)]))
    const whole = (path?: string) => wholeAddress(call, path)
    // total counts all matches and not just this page. A coupon's code stays empty until the brand
    // is joined. Categories are rounded down to their hundred to find the main one, so 1203 takes
    // its name from 1200.
    return {
      total: total_size,
      list: data.map(({ entry, creative }) => ({
        ...pick(creative, ['id', 'title', 'category', 'start_time', 'end_time']),
        mid: entry.brand.m_id,
        // Old ones are stored as they were typed.
        link: creative.link.includes('%') ? creative.link : encodeURIComponent(creative.link),
        images: creative.images.map((one) => ({ ...one, image_url: whole(one.image_url) })),
        texts: creative.texts.map(({ text }) => ({ text: text.replace(/<\/?url>/g, '') })),
        coupons: creative.coupons.map((one) => ({
          ...one,
          coupon_code: isJoined(entry) ? one.coupon_code : '',
          image_url_1: whole(one.image_url_1),
          image_url_2: whole(one.image_url_2),
        })),
      })),
      merchants: byMid(entries, ({ brand }) => ({
        ...pick(brand, ['id', 'sitename', 'site_url']),
        cname: categories.find(({ id }) => id === Math.floor(brand.category / 100) * 100)?.en_title ?? '',
        logo: whole(brand.logo),
      })),
      adoptMap: byMid(entries.filter(isJoined), () => 1 as const),
      applySiteList: byMid(entries.filter(isJoined), (entry) =>
        sites(call, entry).filter(({ apply_status }) => apply_status === 'adopt'),
      ),
    }
  }),

  'link/link_brands': partner<LinkBrands>((call) =>
    catalogue(call)
      .filter(({ brand }) => call.input.finds('keywords', brand.sitename, brand.id))
      .slice(0, call.input.number('limit', 25))
      .map(({ brand }) => pick(brand, ['m_id', 'id', 'sitename'])),
  ),

  'creatives/creatives_link': partner<typeof getCreativeLink>((call) => {
    const { input } = call
    const entry = catalogue(call).find(({ brand }) => brand.m_id === input.number('m_id'))
    // The id must be among this brand's creatives for this partner; otherwise the request ends
    // before a link is made.
    if (!entry || !offeredBy(call, entry).some(({ id }) => id === input.number('id')))
      refuse(1, 'This creative is no longer on offer')
    // trackingLink takes its settings from a call's input, and this request uses other names for
    // them: siteid, id and tag become site_id, banner_id and u_tag.
    const asked = new Input({
      site_id: input.text('siteid'),
      plug_id: PLACE,
      banner_id: input.text('id'),
      u_tag: input.text('tag'),
    })
    // The spread makes a new call with the renamed input and leaves the original call as it was.
    return { track_url: trackingLink({ ...call, input: asked }, entry, input.text('url')) }
  }),
})
