import { createHmac, randomInt } from 'node:crypto'
import type { PartnerCall } from './actions'
import { refuse } from './refuse'
import type { PartnerUser } from './users.records'

type Tfa = NonNullable<PartnerUser['tfa']>

const BASE32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const STEP_MS = 30_000

export const newSecret = () => Array.from({ length: 32 }, () => BASE32[randomInt(32)]).join('')

/** What an authenticator app shows at that time (RFC 6238). */
export function currentCode(tfa: Tfa, now = Date.now()) {
  if ('code' in tfa) return tfa.code
  const bits = [...tfa.secret].map((letter) => BASE32.indexOf(letter).toString(2).padStart(5, '0')).join('')
  const key = Buffer.from(bits.match(/.{8}/g)!.map((byte) => parseInt(byte, 2)))
  const counter = Buffer.alloc(8)
  counter.writeUInt32BE(Math.floor(now / STEP_MS), 4)
  const digest = createHmac('sha1', key).update(counter).digest()
  return String((digest.readUInt32BE(digest[19]! & 0xf) & 0x7fffffff) % 1_000_000).padStart(6, '0')
}

/** A code is good for two more steps: it was read, typed and perhaps confirmed meanwhile. */
export function checkTfaCode(tfa: Tfa, code: string) {
  const isRight = [-2, -1, 0, 1].some((step) => currentCode(tfa, Date.now() + step * STEP_MS) === code)
  if (!isRight) refuse(2002, 'This code is wrong')
}

/** Refuses without the right `tfa_code`, where two-factor is on. */
export function checkTfa({ me, input }: Pick<PartnerCall, 'me' | 'input'>) {
  if (!me.tfa) return
  if (!input.has('tfa_code')) refuse(2001, 'Enter the code of your authenticator app')
  checkTfaCode(me.tfa, input.text('tfa_code'))
}
