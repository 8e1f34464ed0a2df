import { union } from 'es-toolkit'
import { type PermissionNode, asFilterNode, toggled, withGroups } from '@/shared/selectors/permissions'

export const nodeOf = (tree: PermissionNode[], key: string) =>
  tree.flatMap((node) => [node, ...(node.children ?? [])]).find(({ scope }) => scope === key)

/** What a tick on the node stands for. */
export const leavesOf = ({ scope, children }: PermissionNode): string[] =>
  children?.length ? children.flatMap(leavesOf) : [scope]

/** Chooses further scopes; the key of each group that has a chosen one comes after them. */
export function added(tree: PermissionNode[], chosen: string[], keys: string[] = []) {
  const all = union(chosen, keys)
  return union(all, withGroups(tree, all))
}

/** A group takes its scopes along, and goes with its last one. */
export function dropped(tree: PermissionNode[], chosen: string[], keys: string[]) {
  const nodes = tree.map(asFilterNode)
  return keys.reduce(
    (left, scope) =>
      toggled(nodes, left, asFilterNode(nodeOf(tree, scope) ?? { scope, title: scope }), false),
    chosen,
  )
}

/** The chosen part of the tree. */
export const chosenTree = (tree: PermissionNode[], chosen: string[]): PermissionNode[] =>
  tree
    .filter(({ scope }) => chosen.includes(scope))
    .map((node) => ({ ...node, children: chosenTree(node.children ?? [], chosen) }))
