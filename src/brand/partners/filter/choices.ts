import { inZone } from '@/core/dates'
import type { useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { type FilterNode, tickedIn, tickedKeys, toIdList } from '@/shared/selectors/tree'
import type { PartnerQuery } from '../partners.api'

export interface FilterSection {
  /** The request's field. */
  field: string
  title: string
  /**
   * How it is chosen and sent. `whole`: all that is ticked, with the groups ticked whole; `topmost`: such a group in
   * place of what it holds; `leaves`: never a group; `one`: a single value; `days`: a range of them;
   * `range`: two numbers, sent as `bounds`.
   */
  kind: 'whole' | 'topmost' | 'leaves' | 'one' | 'days' | 'range'
  bounds?: [low: string, high: string]
  options: FilterNode[]
  /** The placeholder of its search box, if it has one. */
  search?: string
  canSelectAll?: boolean
  /** Where the options come from, if they have to be asked for. */
  source?: Pick<ReturnType<typeof useLoad<unknown, unknown[]>>, 'data' | 'busy' | 'failure' | 'reload'>
}

/** Its options aren't known yet: what is chosen can be neither shown nor sent. */
export const isWaiting = ({ source }: FilterSection) => Boolean(source && !source.data.value)

/** By field: the ticked leaves, the one value, the first and last day, or two bounds ('' for an open end). */
export type Choices = Record<string, Id[]>

const topmost = (tree: FilterNode[], ticks: Set<Id>): Id[] =>
  tree.flatMap((node) => (tickedIn(node, ticks).isWhole ? node.id : topmost(node.children, ticks)))

function fieldsOf({ field, kind, options, bounds }: FilterSection, chosen: Id[]): PartnerQuery {
  if (bounds)
    return Object.fromEntries(
      bounds.flatMap((name, end) => (chosen[end] === '' ? [] : [[name, chosen[end]]])),
    )
  if (kind === 'days')
    return { start_time: inZone(chosen[0]).unix(), end_time: inZone(`${chosen[1]} 23:59:59`).unix() }
  if (kind === 'topmost') return { [field]: topmost(options, new Set(chosen)) }
  if (kind === 'whole') return { [field]: toIdList(tickedKeys(options, new Set(chosen))) }
  return { [field]: kind === 'one' ? chosen[0] : [...chosen] }
}

export const activeSections = (sections: FilterSection[], choices: Choices) =>
  sections.filter(({ field }) => choices[field]?.length)

export const toQuery = (sections: FilterSection[], choices: Choices): PartnerQuery =>
  Object.fromEntries(
    activeSections(sections, choices).flatMap((section) =>
      Object.entries(fieldsOf(section, choices[section.field]!)),
    ),
  )
