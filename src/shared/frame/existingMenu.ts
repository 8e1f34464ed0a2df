import type { PageName } from '@/core/router/pageNames'

interface Entry<Self> {
  name?: PageName
  external?: string
  children?: Self[]
}

/** The menu without entries whose page isn't there, and without groups that have none left. */
export function existingMenu<Item extends Entry<Item>>(
  tree: Item[],
  exists: (routeName: PageName) => boolean,
): Item[] {
  return tree.flatMap((item) => {
    const children = item.children && existingMenu(item.children, exists)
    const leadsSomewhere = Boolean(item.external || (item.name && exists(item.name)))
    if (!leadsSomewhere && !children?.length) return []
    return [{ ...item, children: children?.length ? children : undefined }]
  })
}
