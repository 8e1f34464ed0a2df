/*
 * Mounts the sign-up component at an address and checks what it makes of it: for a partner, the
 * invitation sent to the back end and the returned pid handed on to the provider buttons; for a
 * brand with a provider's identity in the query, the link to the connect page. Both tests go
 * through `open`, which sets the run mode and the route before it mounts.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { md5 } from 'js-md5'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { done } from '@/core/answer'
import { type RunMode, setRunMode } from '@/core/runMode'
import { registerWithParams } from '../auth.api'
import TripleForSignUp from './TripleForSignUp.vue'

vi.mock('@/core/toast', () => ({ toast: {} }))
vi.mock('../auth.api', () => ({ registerWithParams: vi.fn() }))

/**
 * Declares `start`, since props() on a found component returns declared props only.
 */
const ProviderButtons = { name: 'ProviderButtons', props: ['start'], template: '<i/>' }

async function open(mode: RunMode, address: string) {
  setRunMode(mode)
  const component = { template: '<i/>' }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/affiliate/:id', name: 'affiliate', component },
      { path: '/signup', name: 'signup', component },
      { path: '/connect', name: 'connect', component },
    ],
  })
  // Awaited before mounting, so that the component finds the params and the query in the route
  // from its setup on.
  await router.push(address)
  const view = mount(TripleForSignUp, { global: { plugins: [router], stubs: { ProviderButtons } } })
  await flushPromises()
  return view
}

// The pid is a number here and is expected at the buttons as the string '77'.
beforeEach(() => void vi.mocked(registerWithParams).mockResolvedValue(done({ pid: 77 })))

it('keeps what an invited partner came with while a provider has the browser', async () => {
  const view = await open('partner', '/affiliate/7?refer_code=ash')
  const sent = vi.mocked(registerWithParams).mock.lastCall![0]
  // The signature is the MD5 of the nonce sent beside it, so it is worked out from the nonce of
  // this very call.
  expect(sent).toMatchObject({ invite_brand_id: '7', refer_code: 'ash', sign: md5(String(sent.nonce)) })
  expect(view.findComponent(ProviderButtons).props('start')).toMatchObject({ pid: '77' })
})

it('offers to connect an identity that it was given', async () => {
  const view = await open('brand', '/signup?third_type=google&third_token=t')
  expect(view.emitted('isTripleOver')).toEqual([[true]])
  // `type=1` is not in the address that was opened; it is added for brands.
  expect(view.get('a').attributes('href')).toBe('/connect?third_type=google&third_token=t&type=1')
})
