import type { JSHandle, Page } from '@playwright/test'
import type { Router } from 'vue-router'

/** The application's router, once it has started. */
export function routerOf(page: Page) {
  type Root = Element & { __vue_app__?: { config: { globalProperties: { $router: Router } } } }
  return page.waitForFunction(
    () => document.querySelector<Root>('#app')?.__vue_app__?.config.globalProperties.$router,
  ) as Promise<JSHandle<Router>>
}
