import type { PageName } from '@/core/pages/pageNames'

/** The menu without pages that are closed to the user, and without groups that have none left. */
export function openMenu<Item extends { name?: PageName; children?: Item[] }>(
  tree: Item[],
  canOpen: (page: PageName) => boolean,
): Item[] {
  return tree.flatMap((item) => {
    const children = item.children && openMenu(item.children, canOpen)
    const isOpen = item.name ? canOpen(item.name) : children?.length
    return isOpen ? [{ ...item, children: children?.length ? children : undefined }] : []
  })
}
