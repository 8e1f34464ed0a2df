import type { RouteRecordRaw } from 'vue-router'
import type { PartnerPage } from '@/core/pages/pageNames'
import RouteLayout from '@/core/router/RouteLayout.vue'
import type { PartnerGroup } from '@/core/router/featureRoutes'

export interface PageFrame {
  path: PartnerGroup
  name?: PartnerPage
  /** What its pages have in common on the screen. */
  component?: RouteRecordRaw['component']
  /** The page that its own address opens. */
  leadsTo?: PartnerPage
}

/** Puts pages whose path begins with a frame's inside it. */
export function underFrames(pages: RouteRecordRaw[], frames: PageFrame[]): RouteRecordRaw[] {
  const frameOf = (page: RouteRecordRaw) => frames.find(({ path }) => page.path.startsWith(`${path}/`))

  return [
    ...frames.map((frame) => {
      const { path, name, component = RouteLayout, leadsTo } = frame
      const children = pages
        .filter((page) => frameOf(page) === frame)
        .map((page) => ({ ...page, path: page.path.slice(path.length + 1) }))
      return { path, name, component, redirect: leadsTo && { name: leadsTo }, children } as RouteRecordRaw
    }),
    ...pages.filter((page) => !frameOf(page)),
  ]
}
