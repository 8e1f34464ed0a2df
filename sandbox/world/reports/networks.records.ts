import type { NetworkAuthRecord } from '@/brand/reports'
import { type LineStatus, feeOn, now, popular, records, toCents } from '~sandbox/core'
import { DAY_SECONDS, dayText } from '~sandbox/core/days'

const network = (id: number, name: string) => ({
  id,
  name,
  logo: '',
  doc_path: id === 1 ? undefined : `/static/docs/${name}-integration.pdf`,
  doc_name: `How to connect ${name}`,
})

/** The affiliate networks that a brand can connect; the first is the platform's own. */
export const networks = [
  'Quillanderix',
  'Partnerloom',
  'Referwell',
  'Impact',
  'ShareASale',
  'Linkharbour',
].map((name, place) => network(place + 1, name))

const auth_detail = { token: 'sample-token', secret: 'sample-secret' }

export const connections = records(
  'network-connections',
  (): (NetworkAuthRecord & { brand: number; network_id: number })[] => [
    { id: 1, brand: popular, network_id: 1, origin_merchant_id: '61842', auth_detail },
    { id: 2, brand: popular, network_id: 2, origin_merchant_id: 'hollin-rye', auth_detail },
    { id: 3, brand: popular, network_id: 1, origin_merchant_id: '61843', auth_detail },
  ],
)

const names = [
  'Amber Pantry',
  'Bargain Beacon',
  'Cosy Corner Notes',
  'Daily Crumb',
  'Everyday Linen',
  'Frugal Fork',
  'Gift Compass',
  'Hearth Journal',
  'Island Suppers',
  'Jam & Jar',
  'Kitchen Almanac',
  'Larder Letters',
  'Morning Table',
  'Northern Nest',
]

/** They are the networks' own, and none of the brand's partners here. Every fourth works in both. */
export const networkPublishers = names.map((name, place) => ({
  id: 9001 + place,
  name,
  /** Id in `countries`. */
  country: [1, 1, 3, 4, 6][place % 5]!,
  networks: place % 4 ? [1 + (place % 2)] : [1, 2],
}))

interface Reported {
  brand: number
  network: number
  publisher: number
  /** A day of UTC. */
  day: string
}

export interface NetworkOrder extends Reported {
  id: number
  number: string
  /** Unix seconds. */
  time: number
  quantity: number
  amount: number
  commission: number
  fee: number
  status: LineStatus
  void_reason?: string
}

const DAYS = 400

/** What the connected networks report. It is kept apart from the brand's own orders, and changed in place. */
export const networkResults = records('network-results', (_, random) => {
  const clicks: (Reported & { clicks: number })[] = []
  const orders: NetworkOrder[] = []
  const today = Math.floor(now() / DAY_SECONDS)

  for (const { id: publisher, networks: ids } of networkPublishers) {
    for (const network of ids) {
      const reach = random.whole(4, 40)
      for (let age = DAYS - 1; age >= 0; age--) {
        const reported = { brand: popular, network, publisher, day: dayText(today - age) }
        const count = random.whole(Math.ceil(reach / 2), reach)
        clicks.push({ ...reported, clicks: count })
        if (!random.chance(count * 0.02)) continue
        // Some come just before midnight, where a wrong zone would move them to another day.
        const second = random.chance(0.15)
          ? DAY_SECONDS - random.whole(1, 120)
          : random.whole(0, DAY_SECONDS - 1)
        const amount = random.amount(18, 160)
        const status = random.chance(0.05) ? 'void' : age < 30 ? 'new' : age < 75 ? 'effective' : 'paid'
        const commission = status === 'void' ? 0 : toCents(amount * 0.07)
        const id = 700_000 + orders.length
        const time = Math.min(now(), (today - age) * DAY_SECONDS + second)
        const quantity = random.whole(1, 3)
        orders.push({
          ...reported,
          id,
          number: `HR-${id}`,
          time,
          quantity,
          amount,
          commission,
          fee: feeOn(commission),
          status,
        })
      }
    }
  }
  return { clicks, orders }
})
