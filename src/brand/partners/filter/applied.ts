import type { Id } from '@/core/session/records'
import type { NamedShare } from '../cells/shares'
import type { PartnerQuery } from '../partners.api'
import type { Choices } from './choices'

/** What a list is narrowed by; plain data, so that the way back to the list finds it. */
export interface AppliedFilter {
  choices: Choices
  query: PartnerQuery
  /** Rows name their categories, and have no ids for them. */
  categoryNames: string[]
}

export const noFilter: AppliedFilter = { choices: {}, query: {}, categoryNames: [] }

/** The shares that a filter names; all of them without one. */
export const matching = (shares: NamedShare[], key: 'name' | 'code', wanted: Id[] = []) =>
  wanted.length ? shares.filter((share) => wanted.includes(share[key] ?? '')) : shares
