import dayjs from 'dayjs'
import { billOf, day, paymentOf, sum, type Brand, type PartnerCall } from '~sandbox/core'
import { type Fact, currencyAsked, factsOf, grouped, sorted } from '~sandbox/world/earnings/facts'
import { payoutsOf } from '~sandbox/world/earnings/payouts.records'

/** Approved money: the orders that one brand settled together, or a bonus. It is not rounded, so that sums agree. */
export interface Entry {
  date: string
  payment_sn: number
  /** 0 while it is available. */
  payment_id: number
  type: 'Order' | 'Bonus'
  brand: Brand
  note: string
  amount: number
}

const earliest = (days: string[], latest = day(0)) =>
  days.reduce((first, one) => (one < first ? one : first), latest)

function entriesOf(facts: Fact[]) {
  const today = day(0)
  const approved = facts.flatMap(({ order, line, status, brand, commission }) => {
    if (!order || status !== 'effective') return []
    const payment_id = (line ?? order).status === 'paid' ? paymentOf(order) : 0
    const type = order.type === 'merchant_bonus' ? ('Bonus' as const) : ('Order' as const)
    return { brand, commission, order, payment_id, type, payment_sn: billOf(order) }
  })
  return grouped(approved, ({ payment_id, payment_sn, type }) => [payment_id, payment_sn, type].join()).map(
    ([, own]): Entry => {
      const { payment_id, payment_sn, type, brand } = own[0]!
      const count = new Set(own.map(({ order }) => order)).size
      return {
        date: earliest(
          own.map(({ order }) => order.approved),
          today,
        ),
        payment_sn,
        payment_id,
        type,
        brand,
        note: count === 1 ? '1 order' : `${count} orders`,
        amount: own.reduce((total, { commission }) => total + commission, 0),
      }
    },
  )
}

/** The platform adds a twentieth to one settlement of every fourth month's payment. */
const bonusesOf = (entries: Entry[]) =>
  grouped(
    entries.filter(({ payment_id }) => payment_id && payment_id % 4 === 0),
    ({ payment_id }) => payment_id,
  ).map(([, [first]]): Entry => ({
    ...first!,
    type: 'Bonus',
    note: 'Partner of the season',
    amount: first!.amount / 20,
  }))

/** A month's orders are gathered on the 10th of the next and paid on the 20th; the latest are always under way. */
function paymentsOf(call: PartnerCall, entries: Entry[]) {
  const payment_currency = currencyAsked(call)
  const accounts = payoutsOf(call).accounts.filter((one) => one.payment_currency === payment_currency)
  const account = accounts.find((one) => one.set_defaut_autowithdraw === '1') ?? accounts[0]
  const gathered = grouped(
    entries.filter(({ payment_id }) => payment_id),
    ({ payment_id }) => payment_id,
  )
  return sorted(gathered, 'desc', ([id]) => id).map(([id, own], place) => {
    const next = dayjs(String(id).replace(/^\d*(\d\d)(\d\d)$/, '20$1-$2-01'))
      .add(1, 'month')
      .format('YYYY-MM')
    const isPaid = place > 0 && `${next}-20` <= day(0)
    return {
      id,
      created_date: earliest([`${next}-10`]),
      updated_date: isPaid ? `${next}-20` : '',
      status: isPaid ? 'successed' : 'processing',
      atype: Number(account?.atype ?? 0),
      accountcard: account?.accountcard ?? '',
      invoice: isPaid && id % 3 ? `/static/docs/invoice-${id}.pdf` : '',
      amount: sum(own, 'amount'),
      payment_currency,
    }
  })
}

/** All of a partner's money, in the currency that was asked for. */
export function ledgerOf(call: PartnerCall) {
  const facts = factsOf(call, {}).filter(({ order }) => order)
  const settled = entriesOf(facts)
  const entries = [...settled, ...bonusesOf(settled)]
  const joined = dayjs.unix(call.partner.joined).format('YYYY-MM-DD')
  return {
    facts,
    entries,
    payments: paymentsOf(call, entries),
    since: earliest([joined, ...facts.map((one) => one.day)]),
  }
}
