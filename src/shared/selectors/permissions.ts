import type { FilterNode } from './tree'

export interface PermissionNode {
  scope: string
  title: string
  children?: PermissionNode[]
}

export const asFilterNode = ({ scope, title, children }: PermissionNode): FilterNode => ({
  id: scope,
  name: title,
  children: (children ?? []).map(asFilterNode),
})

/** Each node before what it holds. */
export const keysOf = ({ id, children }: FilterNode): string[] => [String(id), ...children.flatMap(keysOf)]

/** Ticks or clears a node with all below it. A group's own key goes with its last child; keys unknown to the tree stay. */
export function toggled(tree: FilterNode[], chosen: string[], node: FilterNode, isOn: boolean) {
  const keys = keysOf(node)
  if (isOn) return [...new Set([...chosen, ...keys])]
  const left = new Set(chosen.filter((key) => !keys.includes(key)))
  function dropEmptied(group: FilterNode) {
    if (!keysOf(group).includes(String(node.id))) return
    group.children.forEach(dropEmptied)
    if (!group.children.flatMap(keysOf).some((key) => left.has(key))) left.delete(String(group.id))
  }
  tree.forEach(dropEmptied)
  return [...left]
}

/** A child is reached only through its group, so the groups of chosen children come first. */
export function withGroups(tree: PermissionNode[], chosen: string[]) {
  const groups = tree.filter(({ children }) => children?.some(({ scope }) => chosen.includes(scope)))
  return [...new Set([...groups.map(({ scope }) => scope), ...chosen])]
}
