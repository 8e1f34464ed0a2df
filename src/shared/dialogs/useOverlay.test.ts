import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { KeepAlive, defineComponent, h, nextTick, ref } from 'vue'
import { useOverlay } from './useOverlay'

it('lets go of the page while its own page is away, and for good when it ends', async () => {
  const isAway = ref(false)
  const isOpen = ref(false)
  const Overlay = defineComponent(() => {
    const isShown = useOverlay(() => isOpen.value)
    return () => h('i', isShown.value ? 'shown' : 'hidden')
  })
  const page = mount({ render: () => h(KeepAlive, () => (isAway.value ? h('b') : h(Overlay))) })
  const isHeld = () => document.documentElement.style.overflow === 'hidden'
  expect(isHeld()).toBe(false)

  isOpen.value = true
  await nextTick()
  expect(isHeld()).toBe(true)
  isAway.value = true
  await nextTick()
  expect(isHeld()).toBe(false)
  isAway.value = false
  await nextTick()
  expect(page.text()).toBe('shown')
  expect(isHeld()).toBe(true)
  page.unmount()
  expect(isHeld()).toBe(false)
})
