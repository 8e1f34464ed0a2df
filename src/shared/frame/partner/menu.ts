import type { PartnerNavItem } from './menuTree'

/** The menu without entries whose page doesn't exist, and without groups that have none left. */
export function existingMenu(
  tree: PartnerNavItem[],
  exists: (routeName: string) => boolean,
): PartnerNavItem[] {
  return tree.flatMap((item) => {
    const children = item.children && existingMenu(item.children, exists)
    const leadsSomewhere = Boolean(item.external || (item.name && exists(item.name)))
    if (!leadsSomewhere && !children?.length) return []
    return [{ ...item, children: children?.length ? children : undefined }]
  })
}

const holds = ({ name, external, children }: PartnerNavItem, routeName: string): boolean =>
  (name === routeName && !external) || Boolean(children?.some((child) => holds(child, routeName)))

/** The entry that a page belongs to: by the route's name, else by the first part of its address. */
export function activeEntry(menu: PartnerNavItem[], routeName: string, path: string) {
  const [, first = ''] = /\/partner\/([^/]+)/.exec(path) ?? []
  return menu.find((item) => holds(item, routeName)) ?? menu.find(({ paths }) => paths?.includes(first))
}
