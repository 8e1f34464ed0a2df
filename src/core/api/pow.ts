import { md5 } from 'js-md5'
import { POW_SALT } from '../settings'
import { local } from '../storage'
import type { Params } from './address'
import { zeroBitsWith } from './md5Start'

export interface PowStamp {
  n: number
  t: number
  h: string
  d: number
}

const stampFields = ['t', 'n', 'h', 'd', 'timestamp', 'nonce', 'hash', 'difficulty']
const SLICE_TRIES = 1000
const SLICE_MS = 5
const LAST_NONCE = 1_000_000

const normalise = (value: unknown) =>
  typeof value === 'number' ? String(value) : typeof value === 'string' ? value.trim().toLowerCase() : value

/** The parameters as the back end reads them when it checks a stamp. */
export function canonicalPowParams(params?: Params) {
  if (!params) return ''
  const fields = new Map<string, unknown>()
  for (const [key, value] of Object.entries(params)) {
    // What has no value isn't sent, so the back end can't count it.
    if (value !== null && !stampFields.includes(key)) fields.set(key.trim().toLowerCase(), normalise(value))
  }
  const inOrder = [...fields].sort(([a], [b]) => (a < b ? -1 : 1))
  return JSON.stringify(Object.fromEntries(inOrder))
}

export function storedDifficulty() {
  const stored = Math.trunc(Number(local.read('pow_difficulty')))
  return stored > 0 ? stored : 0
}

/** Lets the page do its other work; a message comes back at once where a timer would wait 4 ms. */
const pause = () =>
  new Promise<void>((resume) => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => {
      port1.close()
      resume()
    }
    port2.postMessage(null)
  })

const now = () => Math.floor(Date.now() / 1000)

/** Looks for a nonce whose digest starts with `difficulty` zeros, in slices, until found or no longer wanted. */
export async function solvePowStamp(
  url: string,
  canonical: string,
  difficulty = 4,
  signal?: AbortSignal,
): Promise<PowStamp> {
  const prefix = '0'.repeat(difficulty)
  const bits = 4 * Math.min(difficulty, 8)
  let t = now()
  let n = 0
  let zeroBits = zeroBitsWith(`${url}${canonical}${t}`, POW_SALT)
  for (;;) {
    await pause()
    signal?.throwIfAborted()
    const start = performance.now()
    for (let tries = 0; tries < SLICE_TRIES; tries++) {
      // Asking the clock takes as long as a try.
      if (tries % 50 === 0 && performance.now() - start > SLICE_MS) break
      if (zeroBits(n) >= bits) {
        const h = md5(`${url}${canonical}${t}${n}${POW_SALT}`)
        if (h.startsWith(prefix)) return { n, t, h, d: difficulty }
      }
      if (++n > LAST_NONCE) {
        n = 0
        t = now()
        zeroBits = zeroBitsWith(`${url}${canonical}${t}`, POW_SALT)
      }
    }
  }
}
