/*
 * Checks that a lazy part stays hidden until its Chinese texts have come, so that English never
 * shows first.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { $i18n, defineTexts } from './i18n/texts'
import { lazy } from './lazy'

it('draws what comes later in the language of the page from the start', async () => {
  $i18n.setLocale('zh')
  await $i18n.ready()
  // Keeps the promise open until the test itself delivers the table.
  let arrive!: (table: { default: { GREETING: string } }) => void
  const Part = lazy(async () => {
    const t = defineTexts({ GREETING: 'Hello' }, () => new Promise((resolve) => (arrive = resolve)))
    return defineComponent(() => () => h('p', t('GREETING')))
  })
  const page = mount(() => h('main', h(Part)))
  await flushPromises()
  // The component's code is there, but `lazy` still waits for `$i18n.ready()`.
  expect(page.text()).toBe('')
  arrive({ default: { GREETING: '你好' } })
  await flushPromises()
  expect(page.text()).toBe('你好')
})
