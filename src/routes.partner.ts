/*
 * Builds the partner side's route table from the features' `routes.ts` files. Their pages are
 * arranged by `underFrames` within the partner layout, while the outside records and the common
 * end stand beside it.
 */
import type { RouteRecordRaw } from 'vue-router'
import { type FeatureRoutes, routesOfSide } from './core/router/featureRoutes'
import { commonRoutes } from './routes.common'
import { type PageFrame, underFrames } from './shared/frame/underFrames'

/**
 * The patterns must stay literals, as Vite resolves them at build time.
 */
const features = import.meta.glob<FeatureRoutes>(['./*/**/routes.ts', '!./brand/**'], {
  eager: true,
  import: 'default',
})
const { pages, outside, layouts } = routesOfSide('partner', features)

/** Groups of pages, by how their paths begin; a feature's `layouts` gives what stands round one. */
const frames: PageFrame[] = [
  { path: 'brands', name: 'brands', leadsTo: 'featured_brands' },
  { path: 'reports', name: 'reports', leadsTo: 'performance' },
  { path: 'payments', name: 'payments', leadsTo: 'summary' },
  { path: 'link', name: 'link', leadsTo: 'banner' },
  { path: 'tools', name: 'tools', leadsTo: 'transaction_api' },
  { path: 'accounts', name: 'sittings', leadsTo: 'channel' },
  { path: 'campaign', name: 'campaign', leadsTo: 'campaign_list' },
  { path: 'collaboration', leadsTo: 'rate_card' },
]

/**
 * Layouts are looked up by a frame's path, not its name: `accounts`, named `sittings`, takes
 * `layouts.accounts`, and has no component if there is none.
 */
const home: RouteRecordRaw = {
  path: '',
  name: 'home',
  // Fetched on the first visit to a page within it.
  component: () => import('./shared/frame/partner/PartnerWebLayout.vue'),
  redirect: { name: 'dashboard' },
  children: underFrames(
    pages,
    frames.map((frame) => ({ ...frame, component: layouts[frame.path] })),
  ),
}

export const routes: RouteRecordRaw[] = [home, ...outside, ...commonRoutes]
