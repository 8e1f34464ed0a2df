import { carrying, readCarried } from '@/core/pages/carried'
import { goTo } from '@/core/pages/current'
import type { Id } from '@/core/session/records'
import type { TransactionQuery } from './transactions.api'

/** What differs from today's transactions of every kind. */
export type HandedQuery = { [Field in keyof TransactionQuery]?: TransactionQuery[Field] | Id }

export const openTransactions = (query: HandedQuery, { replace = false } = {}) =>
  goTo(carrying({ name: 'transactions', replace }, { transactionQuery: JSON.stringify(query) }))

export const readHanded = () => readCarried<string>('transactionQuery')

/** The server writes a row's query as pairs that aren't encoded, at times after a path. */
export function linkedQuery(link = ''): HandedQuery {
  const pairs = link.slice(link.indexOf('?') + 1).split('&')
  return Object.fromEntries(
    pairs.filter(Boolean).map((pair) => {
      const [name, ...value] = pair.split('=')
      return [name, value.join('=')]
    }),
  ) as HandedQuery
}
