export interface CategoryOption {
  id: number | string
  en_title?: string
  en_name?: string
  children?: CategoryOption[]
}

/** What can be ticked below a category: its children, or itself when it has none. */
export const leavesOf = (parent: CategoryOption) => (parent.children?.length ? parent.children : [parent])

export const nameOf = ({ en_title, en_name }: CategoryOption) => en_title || en_name || ''

/** Ids come as numbers or texts; a parent's id stands for all its children. */
export function ticksFrom(categories: CategoryOption[], selectedIds: CategoryOption['id'][]) {
  const given = new Set(selectedIds.map(String))
  const leaves = categories.flatMap((parent) =>
    leavesOf(parent).filter((leaf) => given.has(String(parent.id)) || given.has(String(leaf.id))),
  )
  return new Set(leaves.map(({ id }) => id))
}

export function idsFrom(categories: CategoryOption[], ticks: ReadonlySet<CategoryOption['id']>) {
  return categories.flatMap((parent) => {
    const ticked = leavesOf(parent).filter(({ id }) => ticks.has(id))
    return ticked.length === leavesOf(parent).length ? [parent.id] : ticked.map(({ id }) => id)
  })
}
