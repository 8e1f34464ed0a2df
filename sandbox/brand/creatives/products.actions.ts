/*
 * Manages single products of a brand's feed and makes tracking links to them for partners.
 * Products are found by `owned` or `chosen`, which refuse what is not in the feed, and saving
 * relies on the checks and writers that batch intake uses as well. Partners come from `members`,
 * so just those with an approved channel can be listed or get links.
 */
import type { generatePromoLinks, listRelatedPartners } from '@/brand/creatives/promo/promo.api'
import {
  actions,
  csvFile,
  page,
  pricesOf,
  productsOf,
  refuse,
  startExport,
  wholeAddress,
  type BrandCall,
  type Channel,
  type Partner,
} from '~sandbox/core'
import { matchingProducts } from '~sandbox/world/account/feed'
import { feed } from '~sandbox/world/creatives/allowed'
import { everyone } from '~sandbox/world/partners/partners'
import { add, errorsOf, update, withSku } from './intake'

const owned = ({ world, brand }: BrandCall, id: number) =>
  productsOf(world, { brand: brand.id }).find((one) => one.id === id) ??
  refuse(1, 'This product is not in your feed')

/**
 * With all_page set, the choice is what the current filters match, less except_ids; otherwise each
 * id must belong to the brand. Ids arrive as text and are turned into numbers for the comparison.
 * An empty choice is refused, so callers get at least one product.
 */
function chosen(call: BrandCall) {
  const { input } = call
  const excepted = input.list('except_ids').map(Number)
  const found = input.flag('all_page')
    ? matchingProducts(call).filter(({ id }) => !excepted.includes(id))
    : input.list('ids').map((id) => owned(call, Number(id)))
  return found.length ? found : refuse(1, 'Choose a product first')
}

/** The brand's partners, each with its approved channels. */
function members(call: BrandCall) {
  // Groups by the partner object: two approved channels of one partner give one entry with both.
  // Partners without an approved channel do not appear.
  const all = new Map<Partner, Channel[]>()
  for (const { partner, channel, relation } of everyone(call))
    if (relation?.status === 'adopt') all.set(partner, [...(all.get(partner) ?? []), channel])
  return [...all]
}

const about = (call: BrandCall, { name, avatar, kind }: Partner) => ({
  publisher_name: name,
  avatar: wholeAddress(call, avatar),
  partner_type: kind,
  atype: kind === 'influencer' ? 0 : 1,
})
/**
 * Shortens follower counts, so that 1200 reads 1.2K.
 */
const compact = new Intl.NumberFormat('en', { notation: 'compact' })

export default actions({
  'datafeed/save_product': feed((call) => {
    const { input } = call
    const entry = Object.fromEntries(Object.keys(input.fields).map((name) => [name, input.text(name)]))
    // The first error alone is reported. This check has to precede the writing, which turns prices
    // into numbers without testing them.
    const [error] = errorsOf(entry)
    if (error) refuse(1, `The product is not complete: ${error}`)
    // An id decides which product is changed. The SKU is not among the fields that `update`
    // writes, so it stays as stored.
    if (input.has('id')) update(owned(call, input.number('id')), entry)
    else if (withSku(call, entry.sku)) refuse(1, 'Your feed already has a product with this SKU')
    else add(call, entry)
  }),

  'datafeed/remove': feed((call) => {
    // The product is marked and not removed, so `add` can bring it back under the same SKU.
    for (const product of chosen(call)) product.isWithdrawn = true
  }),

  'datafeed/export': feed((call) => {
    // A name such as =A1 is written with an apostrophe in front; a name with the sign further on
    // stays as it is.
    const rows = chosen(call).map((product) => ({
      sku: product.sku,
      // A spreadsheet would run it as a formula.
      name: product.name.replace(/^[=+@-]/, "'$&"),
      category: product.category_name,
      brand: product.brand_name,
      price: pricesOf(product).price,
      availability: product.availability,
      url: product.url,
    }))
    startExport(call, 'Products', csvFile('products.csv', rows))
  }),

  'datafeed/edit_manual_update': feed((call) => {
    owned(call, call.input.number('id')).manual_update_status = call.input.flag('status') ? 1 : 0
  }),

  'datafeed/related_partners': feed<typeof listRelatedPartners>((call) => {
    // The search looks at the partner's name and uid, not at the channels.
    const rows = members(call)
      .filter(([{ name, uid }]) => call.input.finds('keywords', name, uid))
      .map(([partner, channels]) => ({
        uid: partner.uid,
        ...about(call, partner),
        platforms: channels.map(({ id, c_name, followers }) => ({
          channel_id: id,
          platform: c_name,
          fans_display: followers ? compact.format(followers) : '',
        })),
      }))
    return page(rows, call.input)
  }),

  'datafeed/generate_promo_link': feed<typeof generatePromoLinks>((call) => {
    const { brand, input } = call
    const { id, name, brand_name, image, url } = owned(call, input.number('product_id'))
    // Takes the partner together with the approved channels, which are never empty here, so there
    // is at least one link.
    const [partner, channels] =
      members(call).find(([{ uid }]) => uid === input.number('uid')) ??
      refuse(1, 'This is not one of your partners')
    const links = channels.map((channel) => {
      // The parameters are encoded, which keeps a ? or & inside the product's url from being read
      // as part of the tracking address.
      const query = new URLSearchParams({
        mid: `${brand.id}`,
        pid: `${channel.id}`,
        plugs_id: '1',
        product_id: `${id}`,
        url,
      })
      return {
        channel_id: channel.id,
        channel_name: channel.title,
        platform: channel.c_name,
        tracking_url: wholeAddress(call, `/track?${query}`),
      }
    })
    return { ...about(call, partner), product: { name, brand_name, image: wholeAddress(call, image) }, links }
  }),
})
