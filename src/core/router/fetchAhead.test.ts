import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { fetchAhead } from './fetchAhead'

it('fetches a page once it is pointed at, and again only after a failure', async () => {
  const page = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({})
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/brands', component: page }],
  })
  fetchAhead(router)
  document.body.innerHTML =
    '<a href="/brands?id=1"><b>Brands</b></a> <a href="https://shop.example/brands">Shop</a>'
  const point = async (which: string) => {
    document.querySelector(which)!.dispatchEvent(new Event('pointerover', { bubbles: true }))
    await new Promise((done) => setTimeout(done))
  }
  await point('[href*=shop]')
  expect(page).not.toHaveBeenCalled()
  for (let times = 0; times < 3; times++) await point('b')
  expect(page).toHaveBeenCalledTimes(2)
})
