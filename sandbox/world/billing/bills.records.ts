import {
  billOf,
  brands,
  day,
  daysAgo,
  now,
  ordersOf,
  records,
  sum,
  sumBy,
  toCents,
  todayOf,
  type Brand,
  type Random,
  type World,
} from '~sandbox/core'
import { linesOfMonth } from '../amazon/acc/lines'
import { PAID_PROPOSAL } from '../proposals/proposals.records'

export interface Bill {
  id: number
  /** Id of the brand's programme; amounts are in its currency. */
  brand: number
  type: string
  /** Id of what is billed. */
  type_id: number
  /** The number that people see; that of a month's commission is `billOf` its orders. */
  payment_id: number
  description: string
  /** Above 0, also for a charge. */
  amount: number
  paid_status: 'unpaid' | 'paid' | 'void'
  paid_type: string
  time: number
  isOverdue?: boolean
  /** Id of the one order that it pays, such as a bonus. */
  order?: number
  /** Of a performance bonus: the channel whose latest orders reached the goal, and how many that took. */
  earnedBy?: { channel: number; orders: number }
  campaign_id?: number
  proposal_id?: number
  /** The partner whom a campaign's payment goes to. */
  uid?: number
  is_expired?: boolean
  /** Of a support fee: the month of the creator-connection lines whose fees it bills. */
  month?: string
}

export const isCredit = ({ type }: Bill) => ['deposit', 'refund'].includes(type)

/** The last year's commission, month by month; the latest isn't paid yet. */
function monthlyBills(world: World, brand: Brand) {
  const thisMonth = todayOf(brand).slice(0, 7)
  const firstMonth = day(365).slice(0, 7)
  const billed = ordersOf(world, { brand: brand.id })
    .filter(({ approved }) => approved > firstMonth && approved < thisMonth)
    .map((order) => ({ number: billOf(order), cost: order.commission + order.fee }))
  const months = [...sumBy(billed, 'number', ({ cost }) => cost)].sort(([one], [other]) => other - one)
  return months.map(([payment_id, amount], place): Sample => {
    const time = Date.UTC(2000 + (Math.floor(payment_id / 100) % 100), payment_id % 100, 1, 6) / 1000
    return { ...monthsBill(payment_id, amount), time, ...(!place && unpaid) }
  })
}

function monthsBill(payment_id: number, amount: number) {
  const [year, month] = [2000 + (Math.floor(payment_id / 100) % 100), payment_id % 100]
  const name = new Date(year, month - 1).toLocaleDateString('en-US', { month: 'long', year: 'numeric' })
  return { type: 'withdraw', description: `Commission, ${name}`, amount, payment_id }
}

type Sample = Pick<Bill, 'type' | 'description' | 'amount'> & Partial<Bill>
const unpaid = { paid_status: 'unpaid' } as const
const sample = (type: string, description: string, amount: number, more?: Partial<Bill>): Sample => ({
  type,
  description,
  amount,
  ...more,
})

const platformFee = sample('fee', 'Platform fee', 99, unpaid)
const samples: Record<number, Sample[]> = {
  11842: [
    platformFee,
    sample('deal_site_fee_admin', 'Front page of Deal Lantern', 1250, unpaid),
    sample('partner_bonus_admin', 'Bonus for Kettle Notes, as agreed by mail', 60, unpaid),
    sample('support_fee', 'Campaign support', 150, unpaid),
    sample('performance_bonus', 'The Slow Kitchen passed 100 orders', 120, {
      ...unpaid,
      earnedBy: { channel: 70001, orders: 100 },
    }),
    sample('refund', 'Returned orders', 12, { paid_type: 'balance' }),
    sample('deal_site_ad_link', 'Link in the spring newsletter', 80, {
      paid_status: 'void',
      is_expired: true,
    }),
    sample('partner_bonus', 'Bonus for Quiet Rooms', 48),
    sample('media_campaign', 'Gift guide placement', 600),
    sample('campaign_proposal_pay', 'Slow breakfasts: two videos', 420, {
      campaign_id: 3102,
      proposal_id: 500_001,
      uid: 51176,
      time: daysAgo(3, '09:05').unix(),
    }),
    sample('campaign_bonus', 'Slow breakfasts: best video', 50, {
      campaign_id: 3102,
      uid: 51176,
      time: daysAgo(2, '09:30').unix(),
    }),
    sample('campaign_proposal_bonus', 'Slow breakfasts: early delivery', 30, {
      campaign_id: 3102,
      proposal_id: 500_001,
      uid: 51176,
      time: daysAgo(3, '09:30').unix(),
    }),
    sample('rate_card_proposal_pay', 'Proposal RC600001 to Marta Oyelaran', 350, {
      proposal_id: PAID_PROPOSAL,
    }),
    sample('deal_site_ad_coupon', 'Coupon of the week', 140),
    sample('deal_site_ad_proposal', 'Weekend feature', 260, { is_expired: true }),
    sample('create_sub_merchant_admin', 'Hollin & Rye Outlet', 199),
    sample('deposit', 'Deposit', 5000, { paid_type: 'transfer' }),
  ],
  11844: [
    sample('fee', 'Platform fee of the outlet', 299, {
      ...unpaid,
      isOverdue: true,
      time: daysAgo(70).unix(),
    }),
  ],
  12960: [platformFee],
}

function supportBills(world: World, brand: Brand): Sample[] {
  const month = day(100).slice(0, 7)
  const amount = sum(linesOfMonth(world, brand, month), 'fee')
  const time = daysAgo(65).unix()
  return amount ? [sample('support_fee', `Creator Connections, ${month}`, amount, { month, time })] : []
}

function sampleBills(world: World, brand: Brand, random: Random) {
  const usual =
    brand.currency === 'USD' ? ['balance', 'stripe', 'paypal', 'stripe_alipay'] : ['balance', 'paypal']
  return [...(samples[brand.id] ?? []), ...monthlyBills(world, brand), ...supportBills(world, brand)].map(
    (told, place): Bill => ({
      id: brand.id * 100 + place,
      brand: brand.id,
      type_id: brand.id * 1000 + place,
      payment_id: brand.id * 10_000 + 5000 + place,
      paid_status: 'paid',
      paid_type: told.paid_status ? '' : brand.platform === 'shopify' ? 'shopify' : random.pick(usual),
      time: daysAgo(1 + place * (told.paid_status ? 1 : 6), '09:30').unix(),
      ...told,
    }),
  )
}

/** One brand's bills, to be changed in place. */
export const billsOf = (world: World, brand: Brand) =>
  world.get(records(`bills ${brand.id}`, (_, random) => sampleBills(world, brand, random)))

/** The bills of several brands, the newest first. */
export const groupBills = (world: World, ids: number[]) =>
  world
    .get(brands)
    .filter(({ id }) => ids.includes(id))
    .flatMap((brand) => billsOf(world, brand))
    .sort((one, other) => other.time - one.time)

/** The orders that a bill is for. */
export const ordersOfBill = (world: World, bill: Bill) =>
  ordersOf(world, { brand: bill.brand }).filter(
    (order) => order.id === bill.order || billOf(order) === bill.payment_id,
  )

/** The orders by which a performance bonus was earned. Their commission is on other bills. */
export const ordersOfBonus = (world: World, { brand, earnedBy, time }: Bill) =>
  earnedBy
    ? ordersOf(world, { brand })
        .filter((order) => order.channel === earnedBy.channel && order.time <= time)
        .sort((one, other) => other.time - one.time)
        .slice(0, earnedBy.orders)
    : []

const LOW_BALANCE = 500

/** 1 in order, 2 before the first deposit, 3 low on funds, 4 overdue. */
export function accountStatus(world: World, brand: Brand) {
  if (billsOf(world, brand).some(({ isOverdue, paid_status }) => isOverdue && paid_status === 'unpaid'))
    return 4
  if (brand.isNew && !billsOf(world, brand).some(isCredit)) return 2
  return brand.balance < LOW_BALANCE ? 3 : 1
}

/** Bills at once what a brand approved in the running month, which otherwise waits for the next. */
export function endMonth(world: World, brand: Brand) {
  const payment_id = billOf({ brand: brand.id, approved: todayOf(brand) })
  const orders = ordersOf(world, { brand: brand.id }).filter((order) => billOf(order) === payment_id)
  const amount = toCents(sum(orders, 'commission') + sum(orders, 'fee'))
  const numbers = { id: world.newId(), type_id: world.newId(), brand: brand.id, time: now() }
  billsOf(world, brand).unshift({ ...numbers, ...monthsBill(payment_id, amount), ...unpaid, paid_type: '' })
}
