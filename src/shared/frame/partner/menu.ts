import type { PageName } from '@/core/pages/pageNames'
import type { PartnerNavItem } from './menuTree'

const holds = ({ name, external, children }: PartnerNavItem, routeName: PageName): boolean =>
  (name === routeName && !external) || Boolean(children?.some((child) => holds(child, routeName)))

/** The entry that a page belongs to: by the route's name, else by the first part of its address. */
export function activeEntry(menu: PartnerNavItem[], routeName: PageName, path: string) {
  const [, first = ''] = /\/partner\/([^/]+)/.exec(path) ?? []
  return menu.find((item) => holds(item, routeName)) ?? menu.find(({ paths }) => paths?.includes(first))
}
