/*
 * Checks both route tables against the lists of page names, the features' layouts and the phone
 * titles, and the brand frame's dialogs against their areas. The tables are the real ones, so a
 * feature that adds a page is covered without a change here. The last function holds checks for
 * the compiler alone.
 */
import { expect, it } from 'vitest'
import { useRoute, useRouter } from 'vue-router'
import type { GlobalComponents } from 'vue'
import { goTo } from './core/pages/current'
import { brandPages, commonPages, partnerPages } from './core/pages/pageNames'
import { type FeatureRoutes, type PageRoute, defineRoutes } from './core/router/featureRoutes'
import { routes as brand } from './routes.brand'
import { routes as partner } from './routes.partner'
import { brandShell } from './shared/frame/brand/appShell'
import { type BrandModals, modal } from './shared/frame/brand/modals'
import { partnerShell } from './shared/frame/partner/appShell'
import { titlesOf } from './shared/frame/phone/shell'
import { shouldAlert } from './shared/global/brandPages'

/**
 * Unlike the two tables, this takes in the features of both sides; `feature[side]` picks one
 * later.
 */
const features = Object.values(
  import.meta.glob<FeatureRoutes>('./*/**/routes.ts', { eager: true, import: 'default' }),
)
/**
 * Each record comes before its children, at any depth.
 */
const flat = (records: PageRoute[]): PageRoute[] =>
  records.flatMap((record) => [record, ...flat(record.children ?? [])])
/**
 * Records without a name yield an empty list, which `flatMap` drops.
 */
const namesIn = (records: PageRoute[]) => flat(records).flatMap(({ name }) => name ?? [])
/**
 * Keeps the second and later occurrences: a, b, a gives a.
 */
const doubles = (list: unknown[]) => list.filter((each, place) => list.indexOf(each) !== place)

// The router drops the earlier of two pages with one name without a word.
it.each([
  ['brand', brand as PageRoute[], brandPages],
  ['partner', partner as PageRoute[], partnerPages],
] as const)('the %s table holds every page once, and every layout', (side, table, pages) => {
  // Sorted, since only the names count and not their order. A page missing from the table or
  // placed twice makes the lists differ.
  expect(namesIn(table).toSorted()).toEqual([...commonPages, ...pages].toSorted())

  // Two features giving a layout for one group would show up as a double, where otherwise one
  // would silently lose.
  const layouts = features.flatMap((feature) => Object.entries(feature[side]?.layouts ?? {}))
  expect(doubles(layouts.map(([group]) => group))).toEqual([])
  // Asking for children skips a plain page whose path happens to equal a group's. `toBe` wants the
  // very same component, not a similar one.
  for (const [group, component] of layouts)
    expect(flat(table).find(({ path, children }) => children && path === group)?.component).toBe(component)
})

it.each([
  ['brand', brand, brandShell],
  ['partner', partner, partnerShell],
] as const)('on phones every %s page has a title', (_, table, shell) => {
  // Pages outside the frame are not looked at.
  const frame = (table as PageRoute[]).find(({ name }) => name === 'home')!
  // Groups and other redirects are never shown themselves, and `middle` is only a stop on the way.
  const pages = flat(frame.children!).filter(({ name, redirect }) => name && !redirect && name !== 'middle')
  // Compares names rather than a count, so that a failure tells which pages lack a title.
  expect(pages.filter(({ name }) => !titlesOf(shell, name!).title).map(({ name }) => name)).toEqual([])
})

it('every dialog of the brand frame is offered by an area', () => {
  // The `Record` type demands a key for each dialog, so a new one in `BrandModals` doesn't compile
  // until it is added here.
  const dialogs: Record<keyof BrandModals, unknown> = {
    AffiliateProgram: modal('AffiliateProgram'),
    InfluencerCampaign: modal('InfluencerCampaign'),
    ChatModel: modal('ChatModel'),
    BillModal: modal('BillModal'),
    PayWaitModal: modal('PayWaitModal'),
    ShopifyAuthModal: modal('ShopifyAuthModal'),
    MsgDrawer: modal('MsgDrawer'),
  }
  expect(Object.values(dialogs)).not.toContain(undefined)
})

/**
 * The link's props as templates see them.
 */
type LinkProps = InstanceType<GlobalComponents['RouterLink']>['$props']

/** Never run: the type check fails as soon as one of these lines compiles. */
export function misspeltNames() {
  // Serves as the component where a record needs one, as those lines are about names.
  const component = {}
  return [
    // @ts-expect-error no such page
    goTo({ name: 'my_partnrs' }),
    // @ts-expect-error no such page
    useRouter().push({ name: 'my_partnrs' }),
    // @ts-expect-error no such page
    useRoute().name === 'my_partnrs',
    // @ts-expect-error no such page
    { name: 'my_partnrs' } satisfies LinkProps['to'],
    // @ts-expect-error no such right
    shouldAlert('view_paymnts_menu'),
    // @ts-expect-error a page of the other side
    defineRoutes({ partner: { pages: [{ path: 'billing', name: 'billing', component }] } }),
    // @ts-expect-error no such right
    { path: 'billing', meta: { scope: 'view_bills' } } satisfies PageRoute,
    // @ts-expect-error no such page
    defineRoutes({ brand: { outside: [{ path: 'bills', redirect: { name: 'biling' } }] } }),
    // @ts-expect-error no such group
    defineRoutes({ brand: { layouts: { creatives: component } } }),
  ]
}
