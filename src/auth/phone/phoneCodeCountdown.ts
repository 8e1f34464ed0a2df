import { session } from '@/core/storage'

const WINDOW_MS = 60_000

/** When a code last went to each number. Kept over a reload, which would otherwise allow a second message at once. */
const sentAt = () => session.readJson<Record<string, number>>('phone-codes') ?? {}
const key = (areaCode: string, phone: string) => `${areaCode} ${phone}`

/** Seconds until this number may be sent another code. */
export function remainingSeconds(areaCode: string, phone: string) {
  const passed = Date.now() - (sentAt()[key(areaCode, phone)] ?? 0)
  return Math.max(0, Math.ceil((WINDOW_MS - passed) / 1000))
}

export function markCodeSent(areaCode: string, phone: string) {
  session.write('phone-codes', JSON.stringify({ ...sentAt(), [key(areaCode, phone)]: Date.now() }))
}
