import type { ListQuery } from '../campaigns.api'

type Order = Pick<ListQuery, 'sort' | 'sort_by'>

/** Falling first, then rising and falling in turn; "recommended" has no direction. */
export function orderAfter(current: Order, sort: string): Order {
  if (sort === 'recommended') return { sort, sort_by: '' }
  return { sort, sort_by: current.sort === sort && current.sort_by === 'desc' ? 'asc' : 'desc' }
}
