/*
 * Plays the shop at the end of a tracking link. The link's query is resolved to a member, a brand
 * and a product; a GET then counts a click, a POST books an order, and both are answered with the
 * same page. The special rule that priced an order is kept in the world beside it, so that reports
 * can find it again.
 */
import { pick } from 'es-toolkit'
import {
  actions,
  addClick,
  addOrder,
  brands,
  convert,
  now,
  open,
  productsOf,
  refuse,
  relations,
  toCents,
  type OrderLine,
  type World,
} from '~sandbox/core'
import { landingAddress } from '~sandbox/world/commission/tools.records'
import { specialRuleFor } from '~sandbox/world/earnings/rates'
import { shortened } from '~sandbox/world/offers/links'
import { pricedBy } from '~sandbox/world/reports/pricing'

/** The channel, brand and product that a link stands for; without a product nothing can be bought through it. */
function offerBehind(world: World, link: URLSearchParams) {
  // An absent parameter gives Number(null), which is 0, so the searches below look for id 0.
  const named = (name: string) => Number(link.get(name))
  const member = world
    .get(relations)
    .find((one) => one.channel === named('pid') && one.brand === named('mid') && one.status === 'adopt')
  const brand = world.get(brands).find(({ id }) => id === named('mid'))
  const product = productsOf(world).find(({ id }) => id === named('product_id'))
  return member && brand && product && { member, brand, product }
}

/** What the shop reports: one piece sold, for the commission that the brand's rules give now. */
function sell(world: World, { member, brand, product }: NonNullable<ReturnType<typeof offerBehind>>) {
  const special = specialRuleFor(world, brand, product, [member])
  // The fallback applies only to a missing aff_ba, so a special rate of 0 still counts.
  const rate = Number(special?.aff_ba ?? brand.commission)
  // The commission is worked out from this converted amount, not from the listed price: an amount
  // of 50 at a rate of 8 passes 50 * 8 / 100 = 4 to toCents.
  const amount = toCents(convert(product.ori_price, product.ori_currency, brand.currency))
  const line: OrderLine = {
    id: world.newId(),
    product: product.id,
    ...pick(product, ['sku', 'name', 'image', 'category_name', 'brand_name']),
    quantity: 1,
    amount,
    commission: toCents((amount * rate) / 100),
    fee: 0,
    status: 'new',
    void_reason: '',
  }
  const told = { rate, clickTime: now(), country: brand.regions[0]!, device: 'pc', lines: [line] }
  const order = addOrder(world, brand, { channel: member.channel, uid: member.uid, ...told })
  // Stored under both ids, so that the rule can be looked up from the order or from its line. A
  // sale at the brand's ordinary commission leaves no entry.
  if (special) for (const { id } of [order, line]) world.get(pricedBy).set(id, special)
  return order
}

/**
 * The ampersand has to go first; otherwise the one in a fresh &lt; would be escaped again.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

export default actions({
  /** Where tracking links lead: plays the shop, and shows what reached it, whole. */
  track: open(({ world, input, request }) => {
    // A known short code gives the stored link; anything else is read from the request's own
    // address.
    const link = new URL(world.get(shortened)[input.text('s')] ?? request.url)
    const offer = offerBehind(world, link.searchParams)
    // Only a GET counts, so pressing the button doesn't add a second click.
    if (request.method === 'GET' && offer) addClick(world, offer.member)
    // On a GET this is false, and the page offers the button in place of the thanks.
    const order = request.method === 'POST' && sell(world, offer ?? refuse(1, 'Nothing can be bought here'))

    const rows = [...link.searchParams].map(
      ([name, value]) => `<tr><th>${escaped(name)}</th><td>${escaped(value)}</td></tr>`,
    )
    const landing = landingAddress(world, link.searchParams)
    const leads = landing ? `<h2>It leads to</h2><p id="landing">${escaped(landing)}</p>` : ''
    // The form names no action, so the browser posts to the address it is on, and the same query
    // finds the offer again.
    const shop = offer
      ? `<h2>${escaped(offer.product.name)}</h2><form method="post"><button>Buy it</button></form>`
      : ''
    const bought = order ? `<p>Thank you for your order <output>${order.number}</output></p>` : shop
    const page = `<!doctype html><title>Tracking link</title><h1>This click brought</h1><table>${rows.join('')}</table>${leads}${bought}`
    return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } })
  }),
})
