/*
 * Checks that a reset withdraws the proof already given and resets the widget too. The outside
 * script is a stub, so the test itself calls the callback that would deliver a proof.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import BotCheck from './BotCheck.vue'

vi.mock('@/core/settings', async (original) => ({
  ...(await original<object>()),
  BOT_CHECK: { script: 'https://check.example/api.js', siteKey: 'k' },
}))
afterEach(() => void vi.unstubAllGlobals())

it('asks for another proof when the first one did not lead on', () => {
  // `render` returns 0 as the widget's id, so the last expectation also shows that a falsy id
  // still reaches `reset`.
  const script = { render: vi.fn((_box, _options: { callback(proof: string): void }) => 0), reset: vi.fn() }
  vi.stubGlobal('grecaptcha', script)
  const check = mount(BotCheck, { props: { modelValue: '' } })
  script.render.mock.lastCall![1].callback('proof')
  check.vm.reset()
  expect(check.emitted('update:modelValue')).toEqual([['proof'], ['']])
  expect(script.reset).toHaveBeenCalledWith(0)
})
