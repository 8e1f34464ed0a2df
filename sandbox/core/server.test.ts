// @vitest-environment node
import { expect, it } from 'vitest'
import { solvePowStamp, canonicalPowParams } from '@/core/api/pow'
import server from './server'
import { difficulty } from './stamp'

type Fields = Record<string, string | number>
/**
 * Sent as the world's name with each request; changing it moves all later calls to another world.
 */
let world = 0

async function ask(address: string, headers: Record<string, string> = {}, body?: Fields) {
  // Calls the app directly, without a port. A body makes it a POST.
  const response = await server.request(`http://localhost${address}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'x-sandbox-world': `test ${world}`, 'content-type': 'application/json', ...headers },
    body: body && JSON.stringify(body),
  })
  // Refusals are JSON as well, so the tests compare `code` and not the HTTP status.
  return (await response.json()) as { code: number; message: string; data: Record<string, never> }
}

async function signedIn(mode: 'brand' | 'partner', user: string) {
  const answer = await ask('/sandbox/session', {}, { user })
  // The token stands beside `data` in this answer, not in it, hence the cast.
  return { 'running-mode': mode, authorization: (answer as unknown as { token: string }).token }
}

it('answers an action at both doors and names one it does not have', async () => {
  const nora = await signedIn('brand', 'nora')
  const first = await ask('/api_admin.php?a=user/userInfo', nora)
  expect(first).toMatchObject({ code: 0, data: { merchant: { sitename: 'Hollin & Rye' } } })
  expect(await ask('/a/user/userInfo', nora)).toEqual(first)
  expect(await ask('/a/user/fly', nora)).toMatchObject({
    code: 404001,
    message: expect.stringContaining('user/fly'),
  })
})

it('lets in only who may', async () => {
  const nora = await signedIn('brand', 'nora')
  const asked = (headers: Record<string, string>) => ask('/a/user/userInfo', headers).then(({ code }) => code)
  expect(await asked({ 'running-mode': 'brand' })).toBe(10013)
  expect(await asked({ ...nora, authorization: 'made-up' })).toBe(10013)
  // A good token doesn't count in the other mode.
  expect(await asked({ ...nora, 'running-mode': 'partner' })).toBe(10013)
  expect(await asked({ ...nora, 'bg-target-brand-id': '11093' })).toBe(0)
  // The session holds, but this brand isn't among the user's own, so the code differs from that of
  // a missing session.
  expect(await asked({ ...nora, 'bg-target-brand-id': '13304' })).toBe(10004)
})

it('wants the proof of work that the application computes', async () => {
  const ida = await signedIn('partner', 'ida')
  for (const door of ['/a/brand/list', '/api_admin.php?a=brand/list']) {
    const query = { search_word: ' Hollin ', page_num: 1 }
    // Solved anew for each door, since the address is part of the stamp. The page number is sent
    // as text and the word with its spaces, so both ends must bring the fields to one form.
    const stamp = await solvePowStamp(door, canonicalPowParams(query), difficulty)
    const send = (fields: Fields) => {
      const text = new URLSearchParams(Object.entries(fields).map(([key, value]) => [key, String(value)]))
      return ask(`${door}${door.includes('?') ? '&' : '?'}${text}`, ida)
    }
    expect(await send({ ...query, ...stamp })).toMatchObject({ code: 0, data: { total_size: 2 } })
    // The later `search_word` replaces the stamped one, so a stamp can't be carried over to
    // another query.
    expect(await send({ ...query, ...stamp, search_word: 'Rye' })).toMatchObject({ code: 31001 })
    expect(await send(query)).toMatchObject({ code: 31001 })
  }
})

it('keeps worlds apart', async () => {
  const nora = await signedIn('brand', 'nora')
  await ask(
    '/sandbox/faults/first',
    {},
    { action: 'common/config', mode: 'refuse', message: 'Not now', times: 1 },
  )
  // The token was given out in the first world and means nothing in this one.
  world++
  expect(await ask('/a/user/userInfo', nora)).toMatchObject({ code: 10013 })
  expect(await ask('/a/common/config')).toMatchObject({ code: 0 })
  world--
  // The fault has waited here untouched by the other world's call. Without a code of its own it
  // answers 1, and `times: 1` lets the next call through.
  expect(await ask('/a/common/config')).toMatchObject({ code: 1, message: 'Not now' })
  expect(await ask('/a/common/config')).toMatchObject({ code: 0 })
})
