import { once } from 'es-toolkit'
import { brands, type Brand } from './brands.records'
import { DAY_SECONDS, dayNumber, dayText, offsetOf } from './days'
import type { Clicks, LineStatus, Order } from './order'
import { type Sale, detailing } from './order-samples'
import type { Random } from './random'
import { popular, type Relation } from './relations.records'
import { partnerUsers } from './users.records'
import { records } from './world'

const DAYS = 730
const APPROVED_AFTER = 30
const PAID_AFTER = 75
/** So much of a day's clicks and orders is there from its first minute on, since dashboards open on it. */
const EARLY_PART = 0.15

/** Monday to Sunday: people order on Sunday evening, not on Saturday. */
const weekdays = [1.08, 1.04, 1, 0.98, 0.94, 0.82, 1.1]
/** January to December. */
const months = [0.86, 0.8, 0.88, 0.92, 1, 0.94, 0.84, 0.86, 0.98, 1.04, 1.3, 1.42]

/** How busy each day is, 1 on average. The last week of November is for bargains, after 21 December no parcel arrives in time. */
const calendar = records('calendar', () => {
  const last = Math.ceil(Date.now() / 1000 / DAY_SECONDS) + 1
  return new Map(
    Array.from({ length: DAYS + 3 }, (_, back) => {
      const day = last - back
      const date = new Date(day * DAY_SECONDS * 1000)
      const month = date.getUTCMonth()
      const ofMonth = date.getUTCDate()
      const sale = month === 10 && ofMonth > 23 ? 1.9 : month === 11 && ofMonth > 21 ? 0.55 : 1
      return [
        day,
        { text: dayText(day), pace: weekdays[(date.getUTCDay() + 6) % 7]! * months[month]! * sale },
      ]
    }),
  )
})

function statusOf(age: number, random: Random): LineStatus {
  if (age > 4 && random.chance(0.045)) return 'void'
  return age < APPROVED_AFTER ? 'new' : age < PAID_AFTER ? 'effective' : 'paid'
}

/** From the day the brand approved the channel, or to the day it ended; some lose interest before. */
function life({ status, updated }: Relation, brand: Brand, today: number, random: Random) {
  const changed = dayNumber(updated, brand)
  const [from, to] =
    status === 'adopt'
      ? [changed, today]
      : status === 'terminated'
        ? [changed - random.whole(60, 500), changed]
        : [0, -1]
  const first = Math.max(from, today - DAYS + 1)
  return [first, random.chance(0.3) ? first + random.whole(0, Math.max(0, to - first)) : to] as const
}

/** All worlds share it, so a change that forgot `changeOrder` must fail aloud. */
function frozen(order: Order) {
  order.lines.forEach(Object.freeze)
  Object.freeze(order.lines)
  Object.freeze(order.tags)
  return Object.freeze(order)
}

/** Two years of one channel with one brand. Ask the untouched world for it. */
export const resultsOf = (relation: Relation) =>
  records(`results of ${relation.channel} for ${relation.brand}`, (world, random) => {
    const { brand: id, channel, uid } = relation
    const brand = world.get(brands).find((one) => one.id === id)!
    const days = world.get(calendar)
    const now = Date.now() / 1000
    const today = dayNumber(now, brand)
    const offset = offsetOf(brand)
    const basket = 24 + (id % 7) * 11
    // A few channels bring most of the clicks.
    const reach = (id === popular ? 95 : 45) * random.next() ** 4 + 0.4
    const conversion = 0.012 + 0.03 * random.next()
    const clicks: Clicks[] = []
    const sales: Sale[] = []

    // Most brands' day begins hours after that of the partners who sign in here, so these sell something at once.
    const isEarly = offset >= 0 && world.get(partnerUsers).some((user) => user.uid === uid)

    const [first, last] = life(relation, brand, today, random)
    for (let day = first; day <= last; day++) {
      const { text, pace } = days.get(day)!
      const passed = day === today ? ((now + offset) % DAY_SECONDS) / DAY_SECONDS : 1
      const part = Math.max(passed, EARLY_PART)
      const least = isEarly && day === today ? 1 : 0
      const visits = Math.floor(reach * pace * part * (0.6 + 0.8 * random.next()) + random.next())
      const count = Math.max(visits, least * 4)
      if (!count) continue
      clicks.push({ brand: id, channel, uid, day: text, clicks: count })
      const orders = Math.max(Math.floor(count * conversion + random.next()), least)
      for (let sold = orders; sold > 0; sold--) {
        const second = (0.3 + 0.7 * Math.sqrt(random.next())) * passed * DAY_SECONDS
        const amount = Math.round(basket * (0.4 + 1.8 * random.next() ** 2) * 100) / 100
        const status = statusOf(today - day, random)
        sales.push({
          id: (id * 1e5 + (channel % 1e5)) * 1e4 + sales.length,
          uid,
          time: Math.floor(day * DAY_SECONDS + second - offset),
          day: text,
          amount,
          commission: status === 'void' ? 0 : Math.round(amount * brand.commission) / 100,
          status,
          approved: status === 'effective' || status === 'paid' ? days.get(day + APPROVED_AFTER)!.text : '',
          paid: status === 'paid' ? days.get(day + PAID_AFTER)!.text : '',
        })
      }
    }
    // Most of the time goes into the details, and most lists only look at clicks.
    const detailed = once(() => {
      const inDetail = detailing(world, brand, channel)
      return sales.map((sale) => frozen(inDetail(sale)))
    })
    return {
      clicks,
      get orders() {
        return detailed()
      },
    }
  })
