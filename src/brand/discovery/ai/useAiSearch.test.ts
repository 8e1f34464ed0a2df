/*
 * Runs useAiSearch against a faked fetch that plays prepared event streams, and compares the
 * state, the delivered rows and the error toasts. A second table covers matchPercent. The real
 * stream reader and parser take part, since only fetch, the toast and the client are replaced.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { toast } from '@/core/toast'
import { matchPercent } from './score'
import { t } from './texts'
import { useAiSearch } from './useAiSearch'

vi.mock('@/core/toast', () => ({ toast: { error: vi.fn() } }))
// finish() asks for the history again; a failed answer leaves the list as it is.
vi.mock('@/core/api', () => ({ ApiClient: { get: () => Promise.resolve({ ok: false }) } }))
beforeEach(() => void setActivePinia(createPinia()))
afterEach(() => {
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

const event = (type: string, data: object = {}) => `event: ${type}\ndata: ${JSON.stringify(data)}\n\n`
const thinking = (phase: string, delta: string) => event('thinking', { phase, delta })
const result = event('search_result', { list: ['row'] })

/** Answers each search with the next text, a byte a piece. */
function searching(...bodies: string[]) {
  const fetch = vi.fn((_: string, __: RequestInit) => {
    // Single bytes prove that characters and events survive being split: "家" takes three reads.
    const bytes = [...new TextEncoder().encode(bodies.shift())]
    const read = () =>
      Promise.resolve(bytes.length ? { value: Uint8Array.of(bytes.shift()!) } : { done: true })
    return Promise.resolve({ ok: true, body: { getReader: () => ({ read }) } })
  })
  vi.stubGlobal('fetch', fetch)
  const delivered: unknown[] = []
  // onScopeDispose needs an active scope, which a component would otherwise provide.
  const search = effectScope().run(() => useAiSearch('channel', ({ list = [] }) => delivered.push(list)))!
  return { ...search, delivered, fetch }
}

// After the name come the stream, the reasoning text, the deliveries, thinkingDone and the keys of
// the toasts. In "both phases" the first part ends with one line break, and the change to p2 makes
// it two. In "noise" the broken JSON, the phase p3 and the type ping are passed over, and "done"
// without a result delivers an empty one. In the last case the error delivers an empty list, then
// "done" still delivers the held row.
test.each([
  [
    'both phases',
    thinking('p1', '家\n') + thinking('p2', 'b') + thinking('p2', 'c') + result + event('done'),
    '家\n\nbc',
    [['row']],
    true,
    [],
  ],
  ['a last event without its empty line', result + event('done').trim(), '', [['row']], true, []],
  [
    'noise',
    `event: thinking\ndata: {\n\n${thinking('p3', 'x')}${event('ping')}${event('done')}`,
    '',
    [[]],
    true,
    [],
  ],
  ['no end', result, '', [[]], false, ['AI_SEARCH_FAILED']],
  ['a refusal in place of events', '{"code":1}', '', [[]], false, ['AI_SEARCH_FAILED']],
  ['an error', result + event('error'), '', [[]], false, ['AI_SEARCH_ERROR']],
  [
    'an error, then the end',
    result + event('error') + event('done'),
    '',
    [[], ['row']],
    true,
    ['AI_SEARCH_ERROR'],
  ],
] as const)('a stream with %s', async (_, body, thinkingText, rows, thinkingDone, said) => {
  const { handleAiSearch, state, delivered } = searching(body)
  await handleAiSearch('tents', 20, {})
  expect(state).toMatchObject({ aiSearching: false, thinkingText, thinkingDone })
  expect(delivered).toEqual(rows)
  expect(vi.mocked(toast.error).mock.calls.map(([text]) => text)).toEqual(said.map((key) => t(key)))
})

test('a replaced search leaves no trace, and a skipped one delivers once', async () => {
  const { handleAiSearch, skipThinking, state, delivered, fetch } = searching(
    thinking('p1', 'old') + event('error'),
    thinking('p1', 'new') + result + event('done'),
  )
  // The second call aborts the first before either stream is read. The skip then applies to the
  // second: its result is delivered on arrival, and "done" adds no other.
  const both = [handleAiSearch('one', 20, {}), handleAiSearch('two', 50, { c_id: '1' })]
  skipThinking()
  await Promise.all(both)
  expect([state.thinkingText, delivered]).toEqual(['new', [['row']]])
  expect(toast.error).not.toHaveBeenCalled()
  expect(fetch.mock.calls[1]![1].body).toBe(
    '{"query":"two","lang":"en","page_size":50,"filter":{"c_id":"1"}}',
  )
})

// 8.7 is divided once to 0.87; 10 is divided twice to 0.1 and so gives 10, not 100.
test.each([
  [0.87, 87],
  [8.7, 87],
  ['87', 87],
  ['0.5', 50],
  [0.575, 58],
  [1, 100],
  [100, 100],
  [10, 10],
  [0, 0],
  ['none', 0],
  [undefined, 0],
])('a score of %s is %i percent', (score, percent) => {
  expect(matchPercent(score)).toBe(percent)
})
