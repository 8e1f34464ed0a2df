/*
 * Answers what the networks' portals ask about Amazon offers, from country lists to tracking
 * links. Each route goes through one wrapper, which checks the request's source and then acts on
 * behalf of one fixed partner, so that the networks share that partner's view of the offers. Whom
 * a link credits is a separate matter: it is read from the request, in fields or headers that
 * differ by network.
 */
import { pick, uniq } from 'es-toolkit'
import type {
  Country,
  exportOffers,
  getTrackLinks,
  listBrands,
  listCategories,
  listFeatured,
  PortalDetail,
  PortalProduct,
} from '@/portals/portal.api'
import {
  actions,
  csvFile,
  keepFile,
  now,
  onBehalfOf,
  open,
  page,
  refuse,
  wholeAddress,
  type Call,
  type Data,
  type PartnerCall,
} from '~sandbox/core'
import { amazonTree } from '~sandbox/world/catalogue/filters'
import { amazonDetail, marketplaces, promoCodesAnswer, storefrontOf } from '~sandbox/world/offers/amazon'
import { offersIn } from '~sandbox/world/offers/products'
import { networks, ULMORA_AIDS } from '~sandbox/world/portals/settings'
import { portalOffers, portalRow } from './offers'

/** The networks carry what this partner is shown. */
const SHOWN_TO = 18224
/**
 * Keyed by marketplace code and added to the country list for brindleway alone.
 */
const signs: Record<string, string> = { US: '$', UK: '£', DE: '€', CA: 'C$' }

/**
 * A missing header reads as an empty string, which the checks below treat as not given.
 */
const header = ({ request }: Call, name: string) => request.headers.get(name) ?? ''
const sourceOf = (call: Call) => header(call, 'request-source')

function checkUlmoraLink({ input }: Call) {
  // The value joins the aid and the time of issue with an underscore: 12_1000 splits into aid 12
  // and time 1000.
  const [aid = '', issued] = input.text('awc').split('_')
  const isOwn = aid === input.text('aid') && Object.values(ULMORA_AIDS).includes(aid)
  // The comparison is negated so that a missing or unreadable time is refused too: it becomes NaN,
  // and NaN <= 43_200 is false. At 100000, a link issued at 60000 has an age of 40000 and passes;
  // one issued at 50000 does not.
  if (!isOwn || !(now() - Number(issued) <= 43_200)) refuse(1, 'The publisher link is not valid')
}

/**
 * NoInfer keeps the answer's type from being inferred from the handler, so that each route names
 * it and the handler is checked against it.
 */
const service = <Of>(run: (call: PartnerCall) => NoInfer<Data<Of>>) =>
  open<unknown>((call) => {
    // This comes first, because the handlers choose by source further on.
    if (!networks.includes(sourceOf(call))) refuse(1, 'Unknown request source')
    if (sourceOf(call) === 'ulmora') checkUlmoraLink(call)
    return run(onBehalfOf(call, SHOWN_TO))
  })

/** Whom a link credits; all but the tag is needed. */
function publisherOf(call: Call) {
  const field = (name: string) => call.input.text(name)
  // All five entries are built on every call, and the source picks one. The tag is split off so
  // that the check below covers only the required ids.
  const { tag, ...ids } = {
    zelto: { publisher: field('pid'), tag: field('sid') },
    tessaly: { publisher: header(call, 'tessaly-site-id'), tag: field('u_tag') },
    morvique: { publisher: header(call, 'morvique-camref'), tag: field('u_tag') },
    brindleway: { publisher: field('bw_affid'), programme: field('bw_programid'), tag: '' },
    ulmora: { publisher: field('pid'), tag: '' },
  }[sourceOf(call)]!
  if (!Object.values(ids).every(Boolean)) refuse(1, 'The publisher is not named')
  // An empty tag spreads to nothing, so the link carries no tag parameter at all, rather than an
  // empty one.
  return { ...ids, ...(tag && { tag }) } as Record<string, string>
}

/**
 * Compared as text, since the id comes from a field or from the path.
 */
const offerWith = (call: PartnerCall, id: string) =>
  offersIn(call, 'amazon').find(({ product }) => String(product.id) === id) ??
  refuse(1, 'This product is no longer on offer')

function targetOf(call: PartnerCall) {
  const { input } = call
  // A product takes precedence: when product_id is given, track_setup_id is not looked at.
  if (input.has('product_id')) return offerWith(call, input.text('product_id')).product.url
  const entry = offersIn(call, 'amazon').find(
    ({ entry }) => storefrontOf(entry.brand) === input.number('track_setup_id'),
  )?.entry
  // A shop_brand_type of 2 is answered as if the storefront did not exist.
  if (!entry || Number(entry.programme.shop_brand_type) === 2) refuse(1, 'There is no such storefront')
  return entry.brand.site_url
}

/** The Amazon data service, as the networks' portals ask it. */
export default actions({
  '/datafeed/country_list': service<Country[]>((call) =>
    marketplaces.map((one) => (sourceOf(call) === 'brindleway' ? { ...one, symbol: signs[one.code] } : one)),
  ),

  '/datafeed/category_list': service<typeof listCategories>(({ input }) =>
    amazonTree(input.text('country_code', 'US')),
  ),

  '/datafeed/brand_list': service<typeof listBrands>((call) => {
    // Brands are gathered from the offers, so one without an offer in the chosen countries is not
    // listed.
    const offers = offersIn(call, 'amazon').filter(({ product }) =>
      call.input.allows('country_code', product.marketplace),
    )
    // uniq compares objects by identity, so this relies on the offers of one brand sharing the
    // same brand object.
    return uniq(offers.map(({ entry }) => entry.brand)).map((brand) => pick(brand, ['m_id', 'sitename']))
  }),

  '/datafeed': service<{ data: PortalProduct[] }>((call) => ({
    data: page(portalOffers(call), call.input, 50).data.map((offer) => portalRow(call, offer)),
  })),

  '/datafeed/feature_products': service<typeof listFeatured>((call) => ({
    list: offersIn(call, 'amazon')
      .filter((_, nth) => nth % 22 === 0)
      .slice(0, 12)
      .map((offer) => portalRow(call, offer)),
  })),

  '/datafeed/detail/*': service<PortalDetail>((call) => {
    const offer = offerWith(call, new URL(call.request.url).pathname.split('/').at(-1)!)
    return {
      product: { ...portalRow(call, offer), ...amazonDetail(offer), description: offer.product.description },
      promo_code: promoCodesAnswer(call, offer.product),
    }
  }),

  '/datafeed/track_link': service<typeof getTrackLinks>((call) => {
    // URLSearchParams encodes the target, so that a query inside it stays part of url.
    const query = new URLSearchParams({ network: sourceOf(call), ...publisherOf(call), url: targetOf(call) })
    return { tracking_link: wholeAddress(call, `/track?${query}`) }
  }),

  '/datafeed/export': service<typeof exportOffers>((call) => {
    // Without this header the answer names no download, and no file is kept.
    if (!header(call, 'morvique-camref')) return {}
    const rows = offersIn(call, 'amazon').map(({ product }) =>
      pick(product, ['sku', 'name', 'marketplace', 'ori_price', 'url']),
    )
    return { download_url: wholeAddress(call, keepFile(csvFile('offers.csv', rows))) }
  }),
})
