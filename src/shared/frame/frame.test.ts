import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { RouterView, createMemoryHistory, createRouter } from 'vue-router'
import KeepAliveRouterView from './KeepAliveRouterView.vue'
import { type PageFrame, underFrames } from './underFrames'

/** A page that counts its clicks. */
const counter = defineComponent(() => {
  const clicks = ref(0)
  return () => h('button', { onClick: () => clicks.value++ }, clicks.value)
})

async function openAt(address: string) {
  const pages = [
    { path: 'brands/featured', name: 'featured_brands', component: counter, meta: { keepAlive: true } },
    { path: 'brands/all', name: 'all_brands', component: counter, meta: { keepAlive: true } },
    { path: 'brands/detail', name: 'detail', component: counter },
    { path: 'chat', name: 'chat', component: counter },
  ]
  const frames: PageFrame[] = [
    { path: 'brands', name: 'brands', component: KeepAliveRouterView, leadsTo: 'featured_brands' },
  ]
  const home = { path: '/', component: RouterView, children: underFrames(pages, frames) }
  const router = createRouter({ history: createMemoryHistory(), routes: [home] })
  await router.push(address)
  return { router, page: mount(RouterView, { global: { plugins: [router] } }) }
}

it('puts pages inside their frame, whose own address leads to its first', async () => {
  const { router } = await openAt('/brands')
  expect(router.currentRoute.value.fullPath).toBe('/brands/featured')
  expect(router.resolve('/chat').matched).toHaveLength(2)
})

it('keeps the pages that ask for it, each for itself', async () => {
  const { router, page } = await openAt('/brands/featured')
  const clicksOn = async (address: string) => {
    await router.push(address)
    await page.find('button').trigger('click')
    return page.text()
  }
  expect(await clicksOn('/brands/featured')).toBe('1')
  expect(await clicksOn('/brands/all')).toBe('1')
  expect(await clicksOn('/brands/detail')).toBe('1')
  expect(await clicksOn('/brands/featured')).toBe('2')
  expect(await clicksOn('/brands/detail')).toBe('1')
})
