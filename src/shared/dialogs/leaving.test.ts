import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { type Component, defineComponent, h, ref } from 'vue'
import { RouterView, createMemoryHistory, createRouter } from 'vue-router'
import { bindRouter } from '@/core/pages/current'
import { freePage, guardPage } from '../forms/leavePage'
import { askBeforeClosing, useLeaving } from './leaving'

const answer = vi.hoisted(() => vi.fn())
vi.mock('./ask', () => ({ askDiscard: async (isAtRisk: () => unknown) => !isAtRisk() || answer() }))
beforeEach(() => answer.mockReset().mockReturnValue(false))

it('stays open while it or a part of it holds input', async () => {
  const typed = ref({ frame: '', part: '' })
  const hasPart = ref(true)
  const close = vi.fn()
  let leave!: () => Promise<void>
  const Part = defineComponent(() => (askBeforeClosing(() => typed.value.part), () => h('i')))
  const Frame = defineComponent(() => {
    leave = useLeaving(ref(true), () => typed.value.frame, close)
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

interface Case {
  typed?: string
  isOpen?: boolean
  isOfFrame?: boolean
  isOwnWay?: boolean
  isFree?: boolean
  to?: string
}

it.each<[string, Case, number]>([
  ['asks once for a dialog and another within it', {}, 1],
  ['asks nothing where nothing was typed', { typed: '' }, 0],
  ['asks nothing for the kept fields of a closed dialog', { isOpen: false }, 0],
  ['asks nothing for a dialog that stays, as a frame’s does', { isOfFrame: true }, 0],
  ['asks nothing where Messages alone open over the page', { to: '/form?modal=chat&chatuid=1' }, 0],
  ['asks nothing where the application leads on', { isOwnWay: true }, 0],
  ['asks nothing after a yes to the page’s question', { isFree: true }, 0],
])(
  'the browser’s Back %s',
  async (
    _,
    { typed = 'a', isOpen = true, isOfFrame = false, isOwnWay = false, isFree = false, to = '/list' },
    times,
  ) => {
    const dialog = (inner?: Component) =>
      defineComponent(() => {
        useLeaving(ref(isOpen), () => typed, vi.fn())
        return () => inner && h(inner)
      })
    const dialogs = dialog(dialog())
    const blank = defineComponent(() => () => h('i'))
    const frame = defineComponent(() => () => [h(RouterView), isOfFrame && h(dialogs)])
    const children = [
      { path: 'form', component: isOfFrame ? blank : dialogs },
      { path: 'list', component: blank },
    ]
    const router = createRouter({
      history: createMemoryHistory(),
      routes: [{ path: '/', component: frame, children }],
    })
    bindRouter(router)
    await router.push('/form')
    const app = mount(RouterView, { global: { plugins: [router] } })

    // The browser is there before the router is.
    history.replaceState(null, '', isOwnWay ? '/form' : to)
    if (isFree) freePage()
    for (const isYes of [false, true]) {
      answer.mockReset().mockReturnValue(isYes)
      await router.push(to)
      expect(router.currentRoute.value.fullPath).toBe(isYes || !times ? to : '/form')
      expect(answer).toHaveBeenCalledTimes(times)
    }
    app.unmount()
    guardPage()
  },
)
