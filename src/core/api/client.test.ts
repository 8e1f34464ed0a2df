import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { setRunMode, type RunMode } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { usePartnerStore } from '../session/partnerStore'
import { toast } from '../toast'
import { ApiClient, cancelAllRequests } from './client'

vi.mock('../toast', () => ({ toast: { error: vi.fn(), warning: vi.fn(), info: vi.fn(), success: vi.fn() } }))

type Reply = { status?: number; body?: unknown; type?: string }
const json = (code: number, data: unknown = null, message = ''): Reply => ({ body: { code, message, data } })

/** The back end: each request takes the next reply, and waits when there is none yet. */
const sent: { url: URL; init: RequestInit }[] = []
const waiting: ((reply: Reply) => void)[] = []
let replies: Reply[] = []

function answer(reply: Reply) {
  waiting.shift()!(reply)
}

beforeEach(() => {
  sent.length = waiting.length = 0
  replies = []
  localStorage.clear()
  setActivePinia(createPinia())
  location.href = 'http://localhost/partner/dashboard'
  vi.mocked(toast.error).mockClear()
  vi.stubGlobal('fetch', (url: URL, init: RequestInit) => {
    sent.push({ url, init })
    return new Promise<Response>((resolve, reject) => {
      const settle = ({ status = 200, body, type = 'application/json' }: Reply) =>
        resolve(new Response(JSON.stringify(body), { status, headers: { 'content-type': type } }))
      init.signal?.addEventListener('abort', () => reject(init.signal!.reason))
      const reply = replies.shift()
      if (reply) settle(reply)
      else waiting.push(settle)
    })
  })
})

function signInAs(mode: RunMode, token = 'token-1') {
  setRunMode(mode)
  location.href = `http://localhost/${mode}/dashboard`
  if (mode === 'brand') {
    useBrandStore().setToken(token)
    useBrandStore().setBrandId(7)
  } else usePartnerStore().setToken(token)
}

describe('identical requests', () => {
  it('a newer question takes the place of the older one', async () => {
    const older = ApiClient.get('/a/list', { params: { page: 1 } })
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    const newer = ApiClient.get('/a/list', { params: { page: 1 } })
    expect((await older).outcome).toBe('cancelled')
    await vi.waitFor(() => expect(sent).toHaveLength(2))
    waiting.shift()
    answer(json(0, 'new'))
    expect(await newer).toMatchObject({ ok: true, data: 'new' })
  })

  it('a change under way is not sent again, and leaving its page ends a question', async () => {
    const first = ApiClient.post('/a/pay', { amount: 5 })
    const again = ApiClient.post('/a/pay', { amount: 5 })
    const other = ApiClient.get('/a/list')
    await vi.waitFor(() => expect(sent).toHaveLength(2))
    answer(json(0, 'paid'))
    expect(await first).toEqual(await again)
    cancelAllRequests()
    expect((await other).outcome).toBe('cancelled')
  })
})

it.each([
  ['done', json(0, 1), 'done', '', false],
  ['refused', json(40, null, 'No such brand'), 'refused', 'No such brand', false],
  ['too many requests', { status: 429 }, 'refused', 'Too many requests, please try again later', false],
  ['given up by the server', { status: 499 }, 'refused', 'Request cancelled, please try again', false],
  ['broken', { status: 502 }, 'unanswered', 'Network error, please try again later', true],
  ['missing', { status: 404 }, 'unanswered', '', false],
  ['no JSON', { body: undefined }, 'unanswered', '', false],
])('%s', async (_, reply: Reply, outcome, message, isSaid) => {
  replies = [reply]
  expect(await ApiClient.get('/a/x')).toMatchObject({ outcome, message })
  expect(toast.error).toHaveBeenCalledTimes(isSaid ? 1 : 0)
})

describe('an ended session', () => {
  it.each<[RunMode, number, string, string]>([
    ['partner', 10013, 'signedOut', ''],
    ['partner', 10004, 'refused', 'token-1'],
    ['brand', 10014, 'signedOut', ''],
    ['brand', 10004, 'signedOut', ''],
  ])('%s, code %i: %s', async (mode, code, outcome, token) => {
    signInAs(mode)
    replies = [json(code, null, 'Sign in again')]
    expect((await ApiClient.get('/a/x')).outcome).toBe(outcome)
    expect((mode === 'brand' ? useBrandStore() : usePartnerStore()).token).toBe(token)
    expect(toast.error).toHaveBeenCalledTimes(outcome === 'signedOut' ? 1 : 0)
  })

  it('is said once for a burst, and again the next time', async () => {
    for (const token of ['token-1', 'token-2']) {
      signInAs('partner', token)
      replies = [json(10013, null, 'Sign in again'), json(10013, null, 'Sign in again')]
      const answers = await Promise.all([ApiClient.get('/a/x'), ApiClient.get('/a/y')])
      expect(answers.map(({ outcome }) => outcome)).toEqual(['signedOut', 'cancelled'])
    }
    expect(toast.error).toHaveBeenCalledTimes(2)
  })

  it('leaves a page alone on which people sign in', async () => {
    signInAs('partner')
    location.href = 'http://localhost/partner/login'
    replies = [json(10013, null, 'Unknown')]
    expect(await ApiClient.get('/a/x')).toMatchObject({ outcome: 'refused', message: 'Unknown' })
    expect(usePartnerStore().token).toBe('token-1')
  })
})

describe('a late answer', () => {
  it('of a former session neither shows nor signs anybody out', async () => {
    signInAs('partner')
    const late = ApiClient.get('/a/x')
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    signInAs('partner', 'token-2')
    answer(json(10013, null, 'Sign in again'))
    expect((await late).outcome).toBe('cancelled')
    expect(usePartnerStore().token).toBe('token-2')
  })

  it('for a former brand is dropped', async () => {
    signInAs('brand')
    const late = ApiClient.get('/a/x')
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    useBrandStore().setBrandId(8)
    answer(json(0, 'brand 7'))
    expect((await late).outcome).toBe('cancelled')
  })
})

describe('a rejected stamp', () => {
  const rejected = json(31001)
  const difficulty = json(0, { difficulty: 1 })

  it('is made anew with the difficulty asked for', async () => {
    replies = [rejected, difficulty, json(0, 'list')]
    expect(await ApiClient.get('/a/brand/list', { isVerifyPoW: true })).toMatchObject({ data: 'list' })
    expect(sent.map(({ url }) => url.searchParams.get('d'))).toEqual(['0', null, '1'])
    expect(sent[2]!.url.searchParams.get('h')).toMatch(/^0/)
  })

  it('ends after four sendings', async () => {
    replies = [rejected, difficulty, rejected, difficulty, rejected, difficulty, rejected, difficulty]
    expect((await ApiClient.get('/a/brand/list', { isVerifyPoW: true })).outcome).toBe('unanswered')
    expect(sent.filter(({ url }) => url.pathname === '/a/brand/list')).toHaveLength(4)
  })

  it('never concerns the question for the difficulty', async () => {
    replies = [rejected, rejected, json(0, 'list')]
    expect(await ApiClient.get('/a/brand/list', { isVerifyPoW: true })).toMatchObject({ data: 'list' })
  })
})

it('sends the two-factor code only where it is asked for, and once', async () => {
  signInAs('partner')
  usePartnerStore().tfaCode = '123456'
  replies = [json(0), json(31001), json(0, { difficulty: 0 }), json(0), json(0)]
  await ApiClient.get('/a/harmless')
  await ApiClient.post('/a/guarded', { id: 1 }, { needsTfaCode: true })
  await ApiClient.get('/a/guarded', { needsTfaCode: true })
  const guarded = '{"id":1,"tfa_code":"123456"}'
  expect(sent.map(({ url, init }) => init.body ?? url.search)).toEqual(['', guarded, '', guarded, ''])
})

it('takes a file that turns out to be JSON for a refusal', async () => {
  replies = [
    { ...json(0, null, 'Nothing to export'), type: 'text/html' },
    { body: 'a,b', type: 'text/csv' },
  ]
  expect(await ApiClient.getFile('/a/export')).toMatchObject({
    outcome: 'refused',
    message: 'Nothing to export',
  })
  expect((await ApiClient.getFile('/a/export')).ok).toBe(true)
})
