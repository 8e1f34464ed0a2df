import type { RouteRecordRaw } from 'vue-router'
import RouteLayout from '@/core/router/RouteLayout.vue'
import type { PartnerGroup } from '@/core/router/featureRoutes'
import type { PartnerPage } from '@/core/router/pageNames'

export interface PageFrame {
  path: PartnerGroup
  name?: PartnerPage
  /** What its pages have in common on the screen. */
  component?: RouteRecordRaw['component']
  /** The page that its own address opens; the first one until that exists. */
  leadsTo?: PartnerPage
}

/** Puts pages whose path begins with a frame's inside it; a frame without pages isn't there. */
export function underFrames(pages: RouteRecordRaw[], frames: PageFrame[]): RouteRecordRaw[] {
  const frameOf = (page: RouteRecordRaw) => frames.find(({ path }) => page.path.startsWith(`${path}/`))

  return [
    ...frames.flatMap((frame) => {
      const { path, name, component = RouteLayout, leadsTo } = frame
      const own = pages.filter((page) => frameOf(page) === frame)
      if (!own.length) return []
      const children = own.map((page) => ({ ...page, path: page.path.slice(path.length + 1) }))
      const start = own.find((page) => page.name === leadsTo) ?? own[0]!
      const redirect = leadsTo && { name: start.name }
      return [{ path, name, component, redirect, children } as RouteRecordRaw]
    }),
    ...pages.filter((page) => !frameOf(page)),
  ]
}
