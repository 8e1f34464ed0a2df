/*
 * Gives partners what they need to link to a brand: the places where links may lead, and the
 * finished tracking link in a long and a short form. Making a link also changes the world, since
 * the short key is stored and the link is noted. The product and the destination are checked
 * before either write, so a refused request leaves no trace there. The category tree is answered
 * without looking at a brand.
 */
import type { listAmazonCategories } from '@/partner/catalogue/filters/filters.api'
import type { getTrackingLinks, getTrackSetups } from '@/partner/catalogue/links/links.api'
import { actions, partner, refuse, type PartnerCall, type World } from '~sandbox/core'
import { catalogue, type Entry } from '~sandbox/world/catalogue/catalogue'
import { amazonTree } from '~sandbox/world/catalogue/filters'
import { noteLink } from '~sandbox/world/earnings/links.records'
import { trackingOf } from '~sandbox/world/integration/setups.records'
import { linkable, shortened, trackingLink } from '~sandbox/world/offers/links'

/**
 * The field is a parameter because one request sends the brand's id as bid and the other as id.
 */
const programmeAsked = (call: PartnerCall, field: string) =>
  catalogue(call).find(({ brand }) => brand.id === call.input.number(field)) ??
  refuse(1, 'This brand does not exist, or has left')

/** Where a brand lets links lead, by the kind of campaign. */
function setupsOf(world: World, { brand }: Entry) {
  // The status is text here, so a comparison with the number 1 would match nothing.
  const online = trackingOf(world, brand).setups.filter(({ status }) => status === '1')
  // Boolean() treats a missing and an empty app_id alike, so each online setup falls into exactly
  // one of the two lists.
  const options = (isOfApp: boolean) =>
    online
      .filter(({ app_id }) => Boolean(app_id) === isOfApp)
      .map(({ id, show_name, jump_url, from_type }) => ({ id, show_name, jump_url, from_type }))
  return { cps: options(false), app: options(true) }
}

export default actions({
  'amazon_datafeed/product_category': partner<typeof listAmazonCategories>(({ input }) =>
    amazonTree(input.text('country_code', 'US')),
  ),

  // Nobody reads the answer; what was clicked stands in the world's log.
  'amazon_datafeed/click_log': partner(() => {}),

  'brand/brand_track_setup': partner<typeof getTrackSetups>((call) =>
    setupsOf(call.world, programmeAsked(call, 'bid')),
  ),

  'brand/track_code': partner<typeof getTrackingLinks>((call) => {
    const { world, input, request } = call
    const entry = programmeAsked(call, 'id')
    // Without a product_id this stays undefined, and the link then leads to a setup's page.
    const product = input.has('product_id') ? linkable(call, input.number('product_id')) : undefined
    if (product && product.brand !== entry.brand.id) refuse(1, 'This product belongs to another brand')
    // Looks through both kinds at once, but only through online setups, so the id of any other
    // finds nothing.
    const setup = Object.values(setupsOf(world, entry))
      .flat()
      .find(({ id }) => id === input.number('track_setup_id'))
    // A product's page comes before a setup's. The refusal comes even when site_url is given,
    // because this line runs before that field is read.
    const page = product?.url ?? setup?.jump_url ?? refuse(1, 'Choose where the link leads')
    // A filled site_url replaces the destination chosen above.
    const smart_link = trackingLink(call, entry, input.text('site_url') || page, product)
    const { origin } = new URL(request.url)
    // Base 36 keeps the key short: an id of 1000 becomes "rs".
    const key = world.newId().toString(36)
    // Must use the same key as the short links below, which carry nothing else to find the long
    // address by.
    world.get(shortened)[key] = smart_link
    noteLink(call, entry.brand, product, { smart_link, short_link: `${origin}/track?s=${key}` })
    // allow_sml follows the parity of the brand's id: 9821 gives 'N' and 11842 gives 'Y'.
    return {
      smart_link,
      short_link: `${origin}/track?s=${key}`,
      track_url: smart_link,
      allow_sml: entry.brand.id % 2 ? 'N' : 'Y',
      // Amazon's text still has lines from the time before promotions.
      copy_text:
        product?.feed === 'amazon'
          ? `${product.name}\nCoupon : none\nPromo Code : none\nShort Link : ${origin}/track?s=${key}\nSmart Link : ${smart_link}`
          : smart_link,
    }
  }),
})
