import { omit } from 'es-toolkit'
import type { LocationQuery } from 'vue-router'
import { applyStyle } from '@/core/constants'
import type { Id } from '@/core/session/records'

export const Step = { choice: 1, link: 2, apply: 3 } as const

const keys = ['id', 'm_id', 'type', 'step', 'open', 'click', 'ql_platform'] as const

/** The address is a drawer's only input. `open` is the step that it was entered on. */
export type ProductDrawerQuery = Partial<Record<(typeof keys)[number] | 'proposal_id', string>>

export const withoutDrawer = (query: LocationQuery) => omit(query, keys)

/** The id of the product to show. Pages of proposals use the same keys for themselves. */
export function productAsked({ id, m_id, type, proposal_id }: ProductDrawerQuery) {
  const isProposal = type === 'RateCard' || type === 'Campaign' || (id === proposal_id && !m_id)
  return (!isProposal && id) || undefined
}

export function entryStep(apply_style: Id, { type, click }: ProductDrawerQuery) {
  const open = applyStyle[Number(apply_style)] ?? Step.choice
  if (open === Step.apply || type === 'join') return { open, step: Step.apply }
  return click === 'avatar' ? { open: Step.choice, step: Step.link } : { open, step: open }
}
