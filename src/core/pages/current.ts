import type { Router } from 'vue-router'
import type { PageName } from './pageNames'

let router: Router | undefined

/** Lets code outside the screens know the page and leave it. */
export function bindRouter(bound: Router) {
  router = bound
}

export const currentRouter = () => router
export const currentRoute = () => router?.currentRoute.value
export const goTo: Router['push'] = async (to) => router?.push(to)

/** Whether a name out of an address or an answer is a page of this side. */
export const isPage = (name: unknown): name is PageName => Boolean(name && router?.hasRoute(name as PageName))
