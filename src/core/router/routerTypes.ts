import type { AllowedComponentProps, ShallowRef, VNodeProps } from 'vue'
import type {
  RouteLocationNormalizedLoaded,
  RouteLocationResolved,
  RouterLink,
  RouterLinkProps,
  _RouterClassic,
} from 'vue-router'
import type { OpenPage, PageLocation, PageName } from '../pages/pageNames'
import type { Scope } from '../session/rights'

// Makes the router, its link and `useRoute` speak in page names. Its own `RouteNamedMap` won't do: that is a union
// with a member for each page, which is slow to check and refuses a variable that can hold more than 25 names.

interface PageRouter extends _RouterClassic {
  readonly currentRoute: ShallowRef<OpenPage>
  hasRoute(name: PageName): boolean
  push(to: PageLocation): ReturnType<_RouterClassic['push']>
  replace(to: PageLocation): ReturnType<_RouterClassic['replace']>
  resolve(
    to: PageLocation,
    current?: RouteLocationNormalizedLoaded,
  ): RouteLocationResolved & { name: PageName }
}

type PageLink = new () => {
  $props: Omit<RouterLinkProps, 'to'> & { to: PageLocation } & AllowedComponentProps & VNodeProps
  $slots: InstanceType<typeof RouterLink>['$slots']
}

declare module 'vue-router' {
  function useRoute(): OpenPage

  interface TypesConfig {
    Router: PageRouter
    RouterLink: PageLink
    $route: OpenPage
  }

  interface RouteMeta {
    /** The right a brand user needs to open the page. */
    scope?: Scope
    keepAlive?: boolean
    /** The page whose tab is marked while this one is open. */
    name?: PageName
  }
}
