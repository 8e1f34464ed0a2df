import type { Id } from '@/core/session/records'

/** Balances and amounts come with or without separators; NaN where it is no amount. */
export function centsOf(amount: Id | null | undefined) {
  const digits = String(amount ?? '')
    .replaceAll(',', '')
    .trim()
  return /^-?\d+(\.\d+)?$/.test(digits) ? Math.round(Number(digits) * 100) : NaN
}

/** An amount as the server wrote it, after the symbol; a minus stands before both. */
export const withSymbol = (amount: Id | null | undefined, symbol = '') =>
  String(amount ?? '').replace(/^-?/, (sign) => sign + symbol)

/** What people may type as an amount: no sign and no separators. */
export const isPlainAmount = (text: string) => /^\d+(\.\d+)?$/.test(text)
