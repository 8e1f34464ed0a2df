/*
 * Mounts a product card and a list of deals with the router replaced by stubs, and checks what
 * they must hold back: controls and navigation in the one, an unshared code in the other.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import Deals from './amazon/Deals.vue'
import ProductCard from './card/ProductCard.vue'

const push = vi.fn()
// Vitest lifts this call above the declaration of push, so push may be read only inside useRouter,
// once a component calls it. The router's other exports stay real.
vi.mock('vue-router', async (original) => ({
  ...(await original<object>()),
  useRoute: () => ({ query: {} }),
  useRouter: () => ({ push }),
}))

test('a read-only card has no heart and no button, and opens nothing', async () => {
  const card = mount(ProductCard, {
    props: { product: { id: 1, m_id: 2, name: 'Mug' }, readonly: true, small: true },
  })
  await card.get('.picture').trigger('click')
  expect(card.text()).toContain('Mug')
  expect(card.findAll('button')).toEqual([])
  expect(push).not.toHaveBeenCalled()
})

test('a code that is not shared stays unseen, also in German', async () => {
  const period = { start_date: '2026-01-01', start_time: '00:01', end_date: '2026-01-09', end_time: '23:59' }
  const promos = [{ ...period, id: 1, buyer_gets: 20, is_visible: '0', claim_code: 'HIDDEN' }]
  const deals = mount(Deals, { props: { promos, product: {}, isDE: true } })
  await flushPromises()
  expect(deals.text()).toMatch(/Angebote.*Aktionscode.*Code not provided.*20 % Rabatt/s)
  // The markup is searched as well as the text, since a code left in an attribute would not show
  // up in text().
  expect(deals.html()).not.toContain('HIDDEN')
})
