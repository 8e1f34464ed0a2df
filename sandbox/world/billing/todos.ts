/*
 * Builds a brand's money reminders from its account status, its bills and its prepayments.
 */
import { moneyText, type Brand, type World } from '~sandbox/core'
import { accountStatus, billsOf } from './bills.records'
import { prepayments } from './prepayments.records'

/**
 * Gives 0 instead of an entry when nothing is unpaid.
 */
const waiting = (rows: { paid_status: string }[], type: string, thing: string) => {
  const count = rows.filter(({ paid_status }) => paid_status === 'unpaid').length
  return (
    count && {
      type,
      desc: count === 1 ? `1 ${thing} is not paid yet` : `${count} ${thing}s are not paid yet`,
    }
  )
}

/** What the ledger asks of a brand on its dashboard. */
export function moneyTodos(world: World, brand: Brand) {
  // One status means at most one of the first three entries, though an overdue bill is counted
  // among the unpaid ones too. Entries that don't apply stay in the list as false or 0.
  const status = accountStatus(world, brand)
  return [
    status === 2 && { type: 'initial_deposit', desc: 'Make your first deposit, so that partners can apply' },
    status === 3 && {
      type: 'low_balance',
      desc: `Balance is low: ${moneyText(brand.balance, brand.currency)} left for commission`,
    },
    status === 4 && { type: 'overdue', desc: 'A bill is overdue' },
    waiting(billsOf(world, brand), 'unpaid_payments', 'bill'),
    waiting(
      world.get(prepayments).filter((row) => row.brand === brand.id),
      'unpaid_prepayments',
      'prepayment',
    ),
  ]
}
