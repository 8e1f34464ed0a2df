import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { askBeforeClosing, useLeaving } from './leaving'

// Whoever is asked says no.
vi.mock('./ask', () => ({ askDiscard: async (isAtRisk: () => unknown) => !isAtRisk() }))

it('stays open while it or a part of it holds input', async () => {
  const typed = ref({ frame: '', part: '' })
  const hasPart = ref(true)
  const close = vi.fn()
  let leave!: () => Promise<void>
  const Part = defineComponent(() => (askBeforeClosing(() => typed.value.part), () => h('i')))
  const Frame = defineComponent(() => {
    leave = useLeaving(() => typed.value.frame, close)
    return () => hasPart.value && h('p', h(Part))
  })
  const frame = mount(Frame)

  for (const input of [
    { frame: 'a', part: '' },
    { frame: '', part: 'b' },
  ]) {
    typed.value = input
    await leave()
    expect(close).not.toHaveBeenCalled()
  }
  hasPart.value = false
  await frame.vm.$nextTick()
  await leave()
  expect(close).toHaveBeenCalledOnce()
})
