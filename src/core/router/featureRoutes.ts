import type { RouteLocation, RouteRecordRaw, RouteRecordSingleView } from 'vue-router'
import type { BrandPage, PageLocation, PageName, PartnerPage } from '../pages/pageNames'
import type { RunMode } from '../runMode'

/** A route record that can only bear a page's name. */
export interface PageRoute<Name extends PageName = PageName> extends Pick<
  RouteRecordSingleView,
  'path' | 'alias' | 'meta' | 'props' | 'beforeEnter'
> {
  component?: RouteRecordRaw['component']
  name?: Name
  redirect?: PageLocation | ((to: RouteLocation) => PageLocation)
  children?: PageRoute<Name>[]
}

/** Groups of pages inside the brand's frame, by their paths in `routes.brand.ts`. */
// prettier-ignore
export type BrandGroup =
  | 'ai-center' | 'program' | 'partners' | 'publisher' | 'campaign' | 'campaign/creatives' | 'campaign/detail'
  | 'campaign/acc' | 'campaign/amazon' | 'reports' | 'payments' | 'tools' | 'newsLetters' | 'help'
  | 'account/details'

/** The same for `routes.partner.ts`. */
export type PartnerGroup =
  'brands' | 'reports' | 'payments' | 'link' | 'tools' | 'accounts' | 'campaign' | 'collaboration'

interface SideRoutes<Name extends PageName, Group extends string> {
  /** Inside the side's frame, each with its whole path after "/brand/" or "/partner/". */
  pages?: (PageRoute<Name> & { name: Name })[]
  /** Without the frame. Which of them need no sign-in is listed in `publicRoutes.ts`. */
  outside?: PageRoute<Name>[]
  /** What stands round all pages of a group, whichever feature they come from; it holds a `<RouterView>`. */
  layouts?: Partial<Record<Group, RouteRecordRaw['component']>>
}

export interface FeatureRoutes {
  brand?: SideRoutes<BrandPage, BrandGroup>
  partner?: SideRoutes<PartnerPage, PartnerGroup>
}

/** The default export of a feature's `routes.ts`, where the route tables find it. */
export const defineRoutes = (routes: FeatureRoutes) => routes

/** What all features together give one side. */
export function routesOfSide(side: RunMode, features: Record<string, FeatureRoutes>) {
  const given = Object.values(features).flatMap<SideRoutes<PageName, string>>((each) => each[side] ?? [])
  return {
    pages: given.flatMap(({ pages = [] }) => pages as RouteRecordRaw[]),
    outside: given.flatMap(({ outside = [] }) => outside as RouteRecordRaw[]),
    layouts: Object.fromEntries(given.flatMap(({ layouts = {} }) => Object.entries(layouts))),
  }
}
