import type { Router } from 'vue-router'

let router: Router | undefined

/** Lets code outside the screens know the page and leave it. */
export function bindRouter(bound: Router) {
  router = bound
}

export const currentRouter = () => router
export const currentRoute = () => router?.currentRoute.value
export const goTo: Router['push'] = async (to) => router?.push(to)
export const hasRoute = (name: string) => Boolean(router?.hasRoute(name))
