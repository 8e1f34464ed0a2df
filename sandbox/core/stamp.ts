/*
 * Checks the proof of work that a request carries in its address, and refuses the request without
 * it. The fields t, n and h must first have the right form; then the remaining fields are brought
 * into one canonical text and hashed together with the path, t, n and the salt. One digest equal
 * to h among the six ways of writing the request is enough.
 */
import { createHash } from 'node:crypto'
import { refuse } from './refuse'

/** Leading zeros that a stamp's digest must have. */
export const difficulty = 4

const salt = () => process.env.VITE_POW_SALT || 'quill_and_ink_salt__'
const fieldsOfStamps = ['t', 'n', 'h', 'd', 'timestamp', 'nonce', 'hash', 'difficulty']

/**
 * Keys are trimmed, lowercased and sorted, so their order in the address doesn't matter; list
 * entries keep their letter case. The query B=Yes&ids[]=5&t=1 becomes {"b":"yes","ids":["5"]}, or
 * {"b":"yes","ids":[5]} when typed.
 */
function canonicalText(query: URLSearchParams, typed: boolean) {
  const normal = (value: string) => value.trim().toLowerCase()
  const fields: Record<string, unknown> = {}
  for (const [key, value] of query) {
    if (fieldsOfStamps.includes(key)) continue
    if (key.endsWith('[]')) {
      const name = normal(key.slice(0, -2))
      const entry = typed && value !== '' && !Number.isNaN(Number(value)) ? Number(value) : value
      fields[name] = [...((fields[name] as unknown[]) ?? []), entry]
    } else {
      fields[normal(key)] = typed && /^(true|false)$/.test(value) ? value === 'true' : normal(value)
    }
  }
  return JSON.stringify(Object.fromEntries(Object.entries(fields).sort(([a], [b]) => (a < b ? -1 : 1))))
}

/**
 * Computes the digest anew. The address doesn't tell how the page wrote the request: with or without the host, and
 * whether "true" or "5" in a list was a text; each way counts.
 */
function stampHolds(request: Request, required = difficulty) {
  const { origin, pathname, searchParams } = new URL(request.url)
  const stamp = ['t', 'n', 'h'].map((name) => searchParams.get(name) ?? '')
  const [t, n, h] = stamp as [string, string, string]
  if (!/^\d+$/.test(t) || !/^\d+$/.test(n) || !h.startsWith('0'.repeat(required))) return false

  const query = new URLSearchParams(searchParams)
  // A .php path keeps its a field in the address: /x.php?a=b&c=1 is hashed as /x.php?a=b followed
  // by {"c":"1"}.
  const door = pathname.endsWith('.php') && query.has('a') ? `?a=${query.get('a')}` : ''
  if (door) query.delete('a')
  const addresses = [pathname, pathname.slice(1), origin + pathname].map((address) => address + door)
  return addresses.some((address) =>
    [false, true].some((typed) => {
      const digest = createHash('md5').update(address + canonicalText(query, typed) + t + n + salt())
      return digest.digest('hex') === h
    }),
  )
}

export function checkStamp(request: Request) {
  if (!stampHolds(request)) refuse(31001, 'The proof of work is missing or wrong')
}
