import { House } from '@lucide/vue'
import { omit, without } from 'es-toolkit'
import type { Component } from 'vue'
import type { LocationQueryRaw, RouteLocationNormalizedLoaded } from 'vue-router'
import { type PageName, isAmong } from '@/core/pages/pageNames'

/** An entry of the menu; its title is a text's key. */
export interface MenuEntry {
  title: string
  /** Route that the entry leads to; groups have none. */
  name?: PageName
  query?: LocationQueryRaw
  /** A page of another site, opened instead of the route. */
  external?: string
  icon?: Component
  children?: MenuEntry[]
}

export interface AppTab {
  title: string
  name: PageName
  icon: Component
  /** First parts of the addresses that belong to the tab. */
  paths: string[]
  /** Pages that belong to it wherever their address begins. */
  routeNames?: PageName[]
  /** How much is unread there. */
  count?: () => number
}

export type PageTitles<Text = string> = Partial<Record<PageName, Text>>

export const pagesIn = (titles: PageTitles) => Object.keys(titles) as PageName[]

/** What the phone's frame needs to know of the side, brand or partner, that it stands round. */
export interface AppShellConfig {
  /** Words the titles below, out of the side's own tables. */
  text(key: string): string
  /** Fetches ahead what the tabs' pages need beside their code. */
  prepare?: () => unknown
  tabs: AppTab[]
  /** What people open most from there: its code is fetched ahead as well. */
  nextPages?: Pick<AppTab, 'name'>[]
  /** First parts of the addresses that belong to "More". */
  morePaths: string[]
  moreMenu: MenuEntry[]
  /** Titles of the pages that the menu doesn't name, by route, under the title of what they belong to. */
  titles: Record<string, PageTitles>
  /** Pages that lie over another one: they have a way back instead of the tabs. */
  subPages: PageName[]
  /** Sub-pages that a menu opens: the way back from them leads to the first page. */
  menuSubPages: PageName[]
  /** The page of all conversations; one that is open lies over it. */
  inbox: PageName
  /** Pages that are found as they were left. */
  keptPages: PageName[]
  /** Pages that scroll by themselves, so that pulling them down can't ask for news. */
  withoutPull: PageName[]
}

/** Sub-pages that are lists of what is new. */
export const newsPages: PageName[] = ['appNotifications', 'appDownloads']

type Page = Pick<RouteLocationNormalizedLoaded, 'name' | 'query'>

export const isConversation = ({ inbox }: AppShellConfig, { name, query }: Page) =>
  name === inbox && Boolean(query.chatuid)

export const isSubPage = (config: AppShellConfig, page: Page) =>
  isAmong(page.name, config.subPages) || isConversation(config, page)

/** They make the next message of the open conversation feedback on a campaign's draft. */
export const draftKeys = ['draft_id', 'proposal_id', 'task_id', 'url'] as const

/** The address of the conversations without the one that is open. */
export const inboxQuery = (query: LocationQueryRaw) =>
  omit(query, ['chatuid', 'chatName', 'chatPid', 'modal', ...(query.draft_id ? draftKeys : [])])

const find = (entries: MenuEntry[], name: PageName): MenuEntry | undefined => {
  for (const entry of entries) {
    const found = entry.name === name ? entry : find(entry.children ?? [], name)
    if (found) return found
  }
}

/** The text keys of a page's title and of what it belongs to. */
export function titlesOf({ titles, moreMenu }: AppShellConfig, name: PageName) {
  for (const [group, pages] of Object.entries(titles)) if (pages[name]) return { title: pages[name], group }
  const group = moreMenu.find((entry) => find([entry], name))
  if (!group) return { title: '', group: '' }
  return { title: find([group], name)!.title, group: group.children ? group.title : '' }
}

/** Nothing lies below the page where somebody begins: it has the tabs, whatever it is for others, and stands in the menu. */
export function withFirstPage(config: AppShellConfig, name: PageName): AppShellConfig {
  const { title } = titlesOf(config, name)
  const isMissing = title && !find(config.moreMenu, name)
  return {
    ...config,
    moreMenu: isMissing ? [{ title, name, icon: House }, ...config.moreMenu] : config.moreMenu,
    subPages: without(config.subPages, name),
    menuSubPages: without(config.menuSubPages, name),
  }
}

const groupsIn = (menu: MenuEntry[]): MenuEntry[] =>
  menu.flatMap((entry) => (entry.children ? [entry, ...groupsIn(entry.children)] : []))

/** The entries beside a page's own in the menu. Without one, a page stands under the entry with its title, or just in its group. */
export function siblingsOf(menu: MenuEntry[], name: PageName, own?: ReturnType<typeof titlesOf>) {
  const groups = groupsIn(menu)
  const group = groups.find(({ children }) => children!.some((child) => child.name === name))
  if (group) return group.children!.filter((child) => child.name !== name)
  const entries = groups.find(({ title }) => title === own?.group)?.children ?? []
  return entries.filter(({ title }) => title !== own?.title)
}

/** Which tab a page belongs to: by its route's name, else by the first part of its address; none is "More". */
export function tabOf({ tabs, morePaths }: AppShellConfig, name: PageName, path: string) {
  const [, first = ''] = /\/(?:brand|partner)\/([^/]+)/.exec(path) ?? []
  const tab =
    tabs.find(({ routeNames }) => routeNames?.includes(name)) ??
    tabs.find(({ paths }) => paths.includes(first))
  return tab?.name ?? (morePaths.includes(first) ? 'more' : undefined)
}
