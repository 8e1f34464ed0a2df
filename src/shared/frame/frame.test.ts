/*
 * Routes through a small router in memory to check how underFrames nests pages by their path.
 */
import { expect, it } from 'vitest'
import { RouterView, createMemoryHistory, createRouter } from 'vue-router'
import { underFrames } from './underFrames'

it('puts pages inside their frame, whose own address leads to its first', async () => {
  const page = { template: '<i/>' }
  const pages = [
    { path: 'brands/featured', name: 'featured_brands', component: page },
    { path: 'chat', name: 'chat', component: page },
  ]
  const frames = [{ path: 'brands', name: 'brands', leadsTo: 'featured_brands' } as const]
  const home = { path: '/', component: RouterView, children: underFrames(pages, frames) }
  const router = createRouter({ history: createMemoryHistory(), routes: [home] })
  await router.push('/brands')
  expect(router.currentRoute.value.fullPath).toBe('/brands/featured')
  // Matched are the home route, the frame and the page. The chat path begins with no frame's path,
  // so there it is only home and page.
  expect(router.resolve('/brands/featured').matched).toHaveLength(3)
  expect(router.resolve('/chat').matched).toHaveLength(2)
})
