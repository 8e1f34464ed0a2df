/*
 * Drives `useAgent` through a fake WebSocket and fake timers, so that drops, silence and
 * reconnections happen on command. Each connection made is pushed to `lines`, and the helpers
 * speak for the newest one. The tests then look at the chat, the texts sent and the addresses
 * connected to. The fakes must be in place before `begin`, since connecting starts there.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { Platform } from './search.api'
import { useAgent } from './useAgent'

let lines: Line[]
class Line {
  /**
   * The class replaces the global WebSocket, so code that compares `readyState` with its constants
   * finds them here.
   */
  static CONNECTING = 0
  static OPEN = 1
  readyState = 0
  sent: string[] = []
  onopen?: () => void
  onclose?: () => void
  onmessage?: (event: { data: string }) => void
  constructor(readonly url: string) {
    lines.push(this)
  }
  send = (text: string) => this.sent.push(text)
  open() {
    this.readyState = 1
    this.onopen?.()
  }
  /**
   * Serves both ends: tests call it as a dropped connection, and the agent's own closing arrives
   * here too. `onclose` runs at once, unlike in a browser, where it follows later.
   */
  close() {
    this.readyState = 3
    this.onclose?.()
  }
  say = (type: string, data?: unknown) => this.onmessage?.({ data: JSON.stringify({ type, data }) })
}
const line = () => lines.at(-1)!
const query = () => line().url.split('?')[1]

/**
 * The scope stands in for a mounted page; stopping it is like leaving the page.
 */
function begin() {
  const scope = effectScope()
  const platform = ref<Platform>('amazon')
  return { scope, platform, ...scope.run(() => useAgent(() => platform.value))! }
}

beforeEach(() => {
  lines = []
  setActivePinia(createPinia())
  usePartnerStore().token = 'one'
  vi.useFakeTimers()
  vi.stubGlobal('WebSocket', Line)
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const NOTICE = 'Search criteria received, currently querying...'
/**
 * Gives back a step instead of speaking at once, because `line()` must be looked up when the step
 * runs.
 */
const piece = (text: string) => () => line().say('recommend_reason', text)
const thinking = () => line().say('thinking')
const over = () => line().say('over')
const drop = () => line().close()

// Name, steps after the question, text of the reply, and the part of the state to compare. In the
// last case the first line speaks once more after the silence, and its late frame must neither
// grow the reply nor make the chat busy again.
it.each<[string, (() => unknown)[], string, object]>([
  [
    'pieces replace the notice',
    [thinking, piece('A'), piece('B'), over, drop],
    'AB',
    { busy: false, trouble: undefined },
  ],
  ['two notices stay', [thinking, thinking, piece('A')], `${NOTICE}${NOTICE}A`, { busy: true }],
  [
    'what is no frame is dropped',
    [piece('A'), () => line().onmessage!({ data: 'null' })],
    'A',
    { busy: true },
  ],
  [
    'products come',
    [() => line().say('product_list', { product_list: [{ productId: 7 }] })],
    '',
    { idList: [7], share_url: '' },
  ],
  ['the connection drops', [thinking, thinking, piece('A'), drop], 'A', { busy: false, trouble: 'dropped' }],
  [
    'it falls silent',
    [piece('A'), () => vi.advanceTimersByTime(120_000), () => lines[0]!.say('thinking')],
    'A',
    { busy: false, trouble: 'silent' },
  ],
])('follows a reply: %s', (_, steps, content, state) => {
  const { chat, ask } = begin()
  line().open()
  // A piece before the first question must leave no message, which the exact list below confirms.
  line().say('recommend_reason', 'Nobody asked')
  ask('mugs')
  for (const step of steps) step()
  expect(chat.messages.map((one) => one.content)).toEqual(['[AMZ] mugs', content])
  expect(chat).toMatchObject(state)
})

// The first line drops before the question, so asking opens a second one at once. That one stays
// unopened for 15 seconds, and the question counts as unsent. After the retry it goes out a single
// time, counted over all lines, and isn't added to the messages again.
it('keeps a question that finds no connection, and sends it once', () => {
  const { chat, ask, retry } = begin()
  drop()
  ask('mugs')
  expect(lines).toHaveLength(2)
  vi.advanceTimersByTime(15_000)
  expect(chat).toMatchObject({ busy: false, trouble: 'unsent' })
  retry()
  line().open()
  expect(lines.flatMap(({ sent }) => sent)).toEqual(['{"content":"mugs","extend":[{"type":"","data":""}]}'])
  expect(chat.messages).toHaveLength(1)
})

it('connects again with the session and the token of the moment, until the page is left', async () => {
  const { chat, ask, platform, scope } = begin()
  expect(query()).toBe('tk=one&xaid=4')
  line().say('session_id', { session_id: 'S' })
  usePartnerStore().token = 'two'
  drop()
  // Long enough for the agent to connect again by itself, now with the new token and the session
  // it was told.
  vi.advanceTimersByTime(50_000)
  expect(query()).toBe('tk=two&xaid=4&s=S')

  ask('mugs')
  platform.value = 'dtc'
  // The platform is watched, and the watcher runs after this tick. The change connects anew with
  // another `xaid` and ends the open question.
  await nextTick()
  expect([query(), chat.busy]).toEqual(['tk=two&xaid=5&s=S', false])
  scope.stop()
  vi.advanceTimersByTime(500_000)
  // The first line was dropped, the second gave way to the new platform, and the third closed with
  // the scope. A fourth entry would mean that a reconnection outlived the page.
  expect(lines.map(({ readyState }) => readyState)).toEqual([3, 3, 3])
})
