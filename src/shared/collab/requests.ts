/*
 * Gives the collaboration requests common shapes: `needing` holds back a send whose required
 * values are empty, `withoutEmpty` drops unset query fields, and `readRows` evens out the two list
 * forms. The first two share `isMissing`, so they agree on what counts as empty.
 */
import { type Answer, failed, reading } from '@/core/answer'
import type { Id } from '@/core/session/records'
import { isGiven } from './records'
import { collabText } from './texts'

export const rateCardAction = (name: string) => `/api_admin.php?a=rate_card/${name}`

const refusals: Record<string, Parameters<typeof collabText>[0]> = {
  collaboration_models: 'COLLAB_MODEL_REQUIRED',
  deliverables: 'COLLAB_DELIVERABLE_REQUIRED',
  link: 'COLLAB_POST_LINK_REQUIRED',
}

const isMissing = (value: unknown) => (Array.isArray(value) ? !value.length : !isGiven(value))

/** Sends only when all that is needed is there; otherwise the first that is missing words a refusal. */
export async function needing<T>(
  needed: Record<string, unknown>,
  send: () => Promise<Answer<T>>,
): Promise<Answer<T>> {
  // Names are tried in the order the caller wrote them, so that order decides which refusal is
  // shown.
  const missing = Object.keys(needed).find((name) => isMissing(needed[name]))
  return missing ? failed('refused', collabText(refusals[missing] ?? 'COLLAB_ACTION_UNAVAILABLE')) : send()
}

export const withoutEmpty = <Query extends object>(query: Query) =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => !isMissing(value))) as Partial<Query>

/** The rows stand in `data` or in `list`. */
export interface RowsPage<Row> {
  data?: Row[]
  list?: Row[]
  total_size?: Id
}

/**
 * `data` wins over `list` even when it is an empty array; a null page becomes no rows with an
 * undefined total.
 */
export const readRows = <From, To>(answer: Answer<RowsPage<From> | null>, read: (row: From) => To) =>
  reading(answer, (page) => ({
    data: (page?.data ?? page?.list ?? []).map(read),
    total_size: page?.total_size,
  }))
