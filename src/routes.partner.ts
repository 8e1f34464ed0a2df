import type { RouteRecordRaw } from 'vue-router'
import { partnerRoutes as auth } from './auth/routes'
import RouteLayout from './core/router/RouteLayout.vue'
import { routes as dashboard } from './partner/dashboard/routes'
import { widgetRoutes } from './shared/widgets/routes'

/** The areas' pages inside the partner's frame, with their paths after "/partner/". */
const pages: RouteRecordRaw[] = [...dashboard]

interface Frame {
  path: string
  name?: string
  /** What its pages have in common on the screen. */
  component?: RouteRecordRaw['component']
  /** The page that its own address opens. */
  leadsTo?: string
}

/** Pages whose path begins with one of these stand inside it. */
const frames: Frame[] = [
  { path: 'brands', name: 'brands', leadsTo: 'featured_brands' },
  { path: 'reports', name: 'reports', leadsTo: 'performance' },
  { path: 'payments', name: 'payments', leadsTo: 'summary' },
  { path: 'link', name: 'link' },
  { path: 'tools', name: 'tools', leadsTo: 'transaction_api' },
  { path: 'accounts', name: 'sittings', leadsTo: 'channel' },
  { path: 'campaign', name: 'campaign', leadsTo: 'campaign_list' },
  { path: 'collaboration' },
]

const isWithin = ({ path }: Frame, page: RouteRecordRaw) => page.path.startsWith(`${path}/`)

function frameRecord(frame: Frame): RouteRecordRaw[] {
  const { path, name, component = RouteLayout, leadsTo } = frame
  const own = pages.filter((page) => isWithin(frame, page))
  if (!own.length) return []
  const start = own.find((page) => page.name === leadsTo)
  return [
    {
      path,
      name,
      component,
      redirect: start && { name: start.name },
      children: own.map((page) => ({ ...page, path: page.path.slice(path.length + 1) })),
    } as RouteRecordRaw,
  ]
}

const home: RouteRecordRaw = {
  path: '',
  name: 'home',
  component: () => import('./shared/frame/partner/PartnerWebLayout.vue'),
  redirect: { name: 'dashboard' },
  children: [
    ...frames.flatMap(frameRecord),
    ...pages.filter((page) => !frames.some((frame) => isWithin(frame, page))),
  ],
}

export const routes: RouteRecordRaw[] = [...auth, home, ...widgetRoutes]
