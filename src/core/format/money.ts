import { useBrandStore } from '../session/brandStore'

/** Amounts come as numbers or as texts, with or without separators; what isn't there counts as 0. */
export type Amount = number | string | null | undefined
/** "true": at least two, never rounded; "auto": those the value has. Without either the decimals are cut off. */
export type Decimals = 'true' | 'auto'

/** What an amount is worth, for comparisons and sums. */
export const toNumber = (value: Amount) => Number(String(value ?? '').replaceAll(',', '')) || 0

const ALL_DECIMALS = 20
const groupings = {
  true: new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: ALL_DECIMALS }),
  auto: new Intl.NumberFormat('en-US', { maximumFractionDigits: ALL_DECIMALS }),
  none: new Intl.NumberFormat('en-US', { maximumFractionDigits: 0, roundingMode: 'trunc' }),
}

/** The sign stands before the symbol; what reads as zero has none. */
function withSign(amount: number, symbol: string, digits: string, showPlus = false) {
  const isZero = !/[1-9]/.test(digits)
  const plus = showPlus ? '+' : ''
  return (isZero ? '' : amount < 0 ? '-' : plus) + symbol + digits
}

/** `signed` marks amounts above 0 with a "+"; the minus is always there. */
export function toThousandsWithCurrency(value: Amount, symbol = '', signed = false, decimals?: Decimals) {
  const amount = toNumber(value)
  return withSign(amount, symbol, groupings[decimals ?? 'none'].format(Math.abs(amount)), signed)
}

/** In the account's base currency; partners have none, and see the figure alone. */
export function toThousands(value: Amount, noSymbol = false, signed = false, decimals: Decimals = 'auto') {
  const symbol = noSymbol ? '' : useBrandStore().accountDetails.base_currency?.symbol
  return toThousandsWithCurrency(value, symbol, signed, decimals)
}

const upToThree = new Intl.NumberFormat('en-US', { maximumFractionDigits: 3 })
const twoOrThree = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 3 })

/** Rounded to three decimals, which mends sums such as 19.989999999, then cut to two. */
const twoDecimals = (amount: number) => twoOrThree.format(Math.abs(amount)).replace(/(\.\d\d)\d$/, '$1')

/** A figure with exactly two decimals; `keepDecimals` leaves those it has, as counts need. */
export function toThousandsAndFixed2(value: Amount, keepDecimals = false) {
  const amount = toNumber(value)
  return withSign(amount, '', keepDecimals ? upToThree.format(Math.abs(amount)) : twoDecimals(amount))
}

/** An amount of money with two decimals: "$1,234.50", "-$5.00". */
export function formatMoney(value: Amount, symbol: string) {
  const amount = toNumber(value)
  return withSign(amount, symbol, twoDecimals(amount))
}
