import type { Id } from '@/core/session/records'

/** A group to tick as a whole or in part; one that holds nothing is ticked itself. */
export interface FilterNode {
  id: Id
  name: string
  children: FilterNode[]
}
export type Ticks = ReadonlySet<Id>

export const leavesOf = (group: FilterNode) => (group.children.length ? group.children : [group])

export function tickedIn(group: FilterNode, ticks: Ticks) {
  const leaves = leavesOf(group).filter(({ id }) => ticks.has(id))
  return { leaves, isWhole: leaves.length === leavesOf(group).length }
}

/** The ids as requests name them: a group ticked whole comes before what it holds. */
export const tickedKeys = (tree: FilterNode[], ticks: Ticks) =>
  tree
    .flatMap((group) => {
      const { leaves, isWhole } = tickedIn(group, ticks)
      return [...(isWhole && group.children.length ? [group] : []), ...leaves].map(({ id }) => id)
    })
    .join(',')

/** What a search leaves in sight: groups that fit with all they hold, others with what fits in them. */
export function searched(tree: FilterNode[], search: string) {
  const word = search.trim().toLowerCase()
  const fits = ({ name }: FilterNode) => name.toLowerCase().includes(word)
  return tree
    .map((group) => ({ group, children: fits(group) ? group.children : group.children.filter(fits) }))
    .filter(({ group, children }) => fits(group) || children.length)
}
