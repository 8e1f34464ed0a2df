import { type Id, sameId } from '@/core/session/records'

/** A group to tick as a whole or in part; one that holds nothing is ticked itself. */
export interface FilterNode {
  id: Id
  name: string
  children: FilterNode[]
}
export type Ticks = ReadonlySet<Id>

/** Every node at any depth, each before what it holds. */
const nodesOf = (tree: FilterNode[]): FilterNode[] =>
  tree.flatMap((node) => [node, ...nodesOf(node.children)])

export const leavesOf = (group: FilterNode) => nodesOf([group]).filter(({ children }) => !children.length)

export function tickedIn(group: FilterNode, ticks: Ticks) {
  const all = leavesOf(group)
  const leaves = all.filter(({ id }) => ticks.has(id))
  return { leaves, isWhole: leaves.length === all.length }
}

/** The ids as requests name them: a group ticked whole comes before what it holds. */
export const tickedKeys = (tree: FilterNode[], ticks: Ticks) =>
  nodesOf(tree)
    .filter((node) => tickedIn(node, ticks).isWhole)
    .map(({ id }) => id)
    .join(',')

export const fitsSearch = ({ name }: FilterNode, word: string) =>
  name.toLowerCase().includes(word.toLowerCase())

/** What a search leaves in sight: nodes that fit, or hold something that does. */
export const searched = (tree: FilterNode[], word: string) =>
  tree.filter((node) => nodesOf([node]).some((one) => fitsSearch(one, word)))

/** The names that a filter stands for: those of the chosen nodes and of all below them. */
export function collectTreeLabels(tree: FilterNode[], ids: Id[]) {
  const nodes = nodesOf(tree)
  const chosen = ids.flatMap((id) => nodes.find((node) => sameId(node.id, id)) ?? [])
  return new Set(nodesOf(chosen).map(({ name }) => name))
}

/** Filters keep their ids as a list, or as a text with commas. */
export const toIdList = (value: Id | Id[] | null | undefined): Id[] =>
  Array.isArray(value)
    ? value
    : String(value ?? '')
        .split(',')
        .filter(Boolean)
