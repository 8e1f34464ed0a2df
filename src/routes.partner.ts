import type { RouteRecordRaw } from 'vue-router'
import { routes as app } from './app/routes'
import { partnerRoutes as auth } from './auth/routes'
import { publicRoutes as invitations, routes as catalogue } from './partner/catalogue/routes'
import { routes as dashboard } from './partner/dashboard/routes'
import { type PageFrame, underFrames } from './shared/frame/underFrames'
import { commonRoutes } from './routes.common'
import { widgetRoutes } from './shared/widgets/routes'

/** The areas' pages inside the partner's frame, with their paths after "/partner/". */
const pages: RouteRecordRaw[] = [...dashboard, ...catalogue]

/** What several of them have round them within it. */
const frames: PageFrame[] = [
  {
    path: 'brands',
    name: 'brands',
    component: () => import('./partner/catalogue/shell/BrandsShell.vue'),
    leadsTo: 'featured_brands',
  },
  { path: 'reports', name: 'reports', leadsTo: 'performance' },
  { path: 'payments', name: 'payments', leadsTo: 'summary' },
  { path: 'link', name: 'link' },
  { path: 'tools', name: 'tools', leadsTo: 'transaction_api' },
  { path: 'accounts', name: 'sittings', leadsTo: 'channel' },
  { path: 'campaign', name: 'campaign', leadsTo: 'campaign_list' },
  { path: 'collaboration' },
]

const home: RouteRecordRaw = {
  path: '',
  name: 'home',
  component: () => import('./shared/frame/partner/PartnerWebLayout.vue'),
  redirect: { name: 'dashboard' },
  children: underFrames(pages, frames),
}

export const routes: RouteRecordRaw[] = [
  ...auth,
  ...app,
  ...invitations,
  home,
  ...widgetRoutes,
  ...commonRoutes,
]
