import { memoize } from 'es-toolkit'
import {
  type Brand,
  type BrandCall,
  type Channel,
  type Order,
  type OrderLine,
  type Partner,
  type World,
  brands,
  channels,
  clicksOf,
  convert,
  ordersOf,
  partners,
  partsOf,
  refuse,
  toCents,
} from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { groupOf } from '../account/groups.records'
import { type Tally, filterOf } from './tally'

/** Who brought something. */
export interface Source {
  channel: Channel
  partner: Partner
  country: (typeof countries)[number]
  group: ReturnType<typeof groupOf>
  /** Reports know the default group as 0. */
  groupId: number
}

/** A channel's clicks of one day, or one SKU row of an order. */
export interface Fact extends Tally {
  brand: Brand
  source: Source
  day: string
  device: string
  order?: Order
  line?: OrderLine
}

export interface Days {
  from?: string
  to?: string
}

export const sourcesIn = (world: World, brand: Brand) =>
  memoize((id: number): Source => {
    const channel = world.get(channels).find((one) => one.id === id)!
    const partner = world.get(partners).find(({ uid }) => uid === channel.uid)!
    const country = countries.find(({ code }) => code === partner.country) ?? countries[0]!
    const group = groupOf(world, brand.id, id)
    return { channel, partner, country, group, groupId: group.is_default ? 0 : group.id }
  })

/** Clicks are kept by the day, so all of a channel's day count for one device. */
const devices = ['pc', 'iphone', 'pc', 'android', 'iphone']

/** All that a brand's partners brought, in the currency of the brand acted for. */
export function factsOf(call: BrandCall, brand: Brand, days: Days): Fact[] {
  const asked = { brand: brand.id, ...days }
  const sourceOf = sourcesIn(call.world, brand)
  const money = (amount: number) => toCents(convert(amount, brand.currency, call.brand.currency))

  // Both kinds name the same fields in the same order: mixed or spread, a hundred thousand take several times as long.
  const facts = clicksOf(call.world, asked).map(({ channel, day, clicks }): Fact => ({
    brand,
    source: sourceOf(channel),
    day,
    device: devices[(channel + Number(day.slice(-2))) % devices.length]!,
    order: undefined,
    line: undefined,
    clicks,
    orders: 0,
    quantity: 0,
    sales: 0,
    voided: 0,
    commission: 0,
    fee: 0,
    bonus: 0,
  }))
  for (const order of ordersOf(call.world, asked)) {
    partsOf(order).forEach((part, place) =>
      facts.push({
        brand,
        source: sourceOf(order.channel),
        day: order.day,
        device: order.device,
        order,
        line: order.lines[place],
        clicks: 0,
        // An order counts once, with its first row.
        orders: place ? 0 : 1,
        quantity: part.quantity,
        sales: money(part.amount),
        voided: part.status === 'void' ? money(part.amount) : 0,
        commission: money(part.commission),
        fee: money(part.fee),
        bonus: order.type === 'merchant_bonus' ? money(part.commission) : 0,
      }),
    )
  }
  return facts
}

/** The brands named by `m_id`; without any, all of the user's. */
export function brandsAsked({ world, me, input }: BrandCall) {
  const own = world.get(brands).filter(({ id }) => me.brands.includes(id))
  const named = input.list('m_id')
  if (named.some((id) => !own.some(({ m_id }) => String(m_id) === id)))
    refuse(10004, 'This brand does not belong to your account')
  return own.filter(({ m_id }) => input.allows('m_id', m_id))
}

export const categoryOf = ({ type }: Order) =>
  type === 'merchant_bonus' ? 'bonus' : type === 'placement_fee' ? 'collaboration_payout' : 'standard_order'

const facets: Record<string, (fact: Fact) => string | number | undefined> = {
  status: ({ order }) => order?.status,
  transaction_category: ({ order }) => order && categoryOf(order),
  partner_group: ({ source }) => source.groupId,
  partner_type: ({ source }) => Number(source.partner.kind !== 'influencer'),
  partner_id: ({ source }) => source.partner.uid,
  channel_id: ({ source }) => source.channel.id,
  channel_type: ({ source }) => source.channel.property_type,
  publisher_location: ({ source }) => source.country.id,
  device: ({ device }) => (['iphone', 'android'].includes(device) ? 'mobile' : 'pc'),
}

/** What the performance report's filters leave. A filter that only orders have lets the clicks pass. */
export function filteredFacts(call: BrandCall, days: Days) {
  let facts = ([] as Fact[]).concat(...brandsAsked(call).map((brand) => factsOf(call, brand, days)))
  for (const [name, valueOf] of Object.entries(facets)) {
    if (!call.input.has(name)) continue
    const allows = filterOf(call.input, name)
    facts = facts.filter((fact) => {
      const value = valueOf(fact)
      return value === undefined || allows(value)
    })
  }
  return facts
}
