import type { PageName } from '@/core/pages/pageNames'
import type { MenuEntry } from '../phone/shell'
import type { AppText } from './appTexts'
import type { MenuText } from './menuTexts'
import type { MenuNode } from './menuTree'
import { phoneSettings } from './settingMenus'

const networkPages = [
  { title: 'COMPONENT_SIDE_MENU_KEY6', name: 'platform-transaction' },
  { title: 'COMPONENT_SIDE_MENU_KEY5', name: 'platform-performance' },
  { title: 'COMPONENT_SIDE_MENU_KEY33', name: 'platform-integration' },
] satisfies (MenuEntry & { title: MenuText | AppText })[]

const entryOf = ({ label, name, icon, external }: MenuNode): MenuEntry => ({
  title: label,
  icon,
  external,
  // On wide screens these are tabs.
  ...(name === 'platform-transaction' ? { children: networkPages } : { name }),
})

/** "Settings" opens the first of its pages that the user may open. */
export function withOpenSettings(menu: MenuEntry[], canOpen: (page: PageName) => boolean): MenuEntry[] {
  const open = phoneSettings().find(({ router }) => canOpen(router))
  return menu.map((entry) =>
    open && entry.name === 'program-settings' ? { ...entry, name: open.router } : entry,
  )
}

/** The phone app's menu and, behind it, what else the side menu holds: browsers on phones have no other way there. */
export function withSideMenu(menu: MenuEntry[], sideMenu: MenuNode[]): MenuEntry[] {
  const known = menu.flatMap(({ name, children = [] }) => [name, ...children.map((child) => child.name)])
  const groups = sideMenu
    .filter(({ name }) => !name || !known.includes(name))
    .map((node) => ({
      ...entryOf(node),
      children: node.children?.filter(({ name }) => !known.includes(name)).map(entryOf),
    }))
  const restOf = ({ title }: MenuEntry) => groups.find((group) => group.title === title)?.children ?? []
  return [
    ...menu.map((entry) => ({
      ...entry,
      children: entry.children && [...entry.children, ...restOf(entry)],
    })),
    ...groups.filter(
      ({ title, children }) => children?.length !== 0 && !menu.some((own) => own.title === title),
    ),
  ]
}
