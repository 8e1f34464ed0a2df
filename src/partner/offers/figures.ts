/*
 * Turns prices and commissions, which may arrive as text, into strings and flags for display. The
 * functions keep no state, and the currencies are handed in by the caller.
 */
import { type CurrencyRecord, type Id, sameId } from '@/core/session/records'
import type { Commission, SentProduct } from './records'

/**
 * Compared as numbers, so '10.00' equals 10. A missing old price becomes NaN and '0.00' becomes 0,
 * and both count as none.
 */
export const hasOldPrice = ({ price, old_price }: Pick<SentProduct, 'price' | 'old_price'>) =>
  Boolean(Number(old_price)) && Number(old_price) !== Number(price)

/**
 * Cuts towards zero, so '4.7' gives 4; what isn't a number gives 0.
 */
export const wholePart = (value: Id | undefined) => Math.trunc(Number(value)) || 0

export function commissionFigure(
  { norm, currency, currency_id }: Pick<SentProduct, 'norm' | 'currency' | 'currency_id'>,
  currencies: Pick<CurrencyRecord, 'id' | 'sign'>[],
) {
  if (!norm) return '-'
  const figure = Number(norm.aff_ba) || 0
  // Only ORIC goes on to look for a currency sign. COMM becomes a percent sign, and other units
  // are appended as they are, with their own spacing.
  if (norm.aff_ba_unit !== 'ORIC') return `${figure}${norm.aff_ba_unit === 'COMM' ? '%' : norm.aff_ba_unit}`
  const sign = currency === 'MIX' ? 'MIX$' : currencies.find(({ id }) => sameId(id, currency_id))?.sign
  return `${sign ?? ''}${figure}`
}

/** Walmart's second commission. */
export const vantorFigure = ({ aff_ba, aff_ba_unit }: Commission) =>
  aff_ba_unit === '%' ? `${Number(aff_ba)}%` : `$${Number(aff_ba)}`

export const exactPayout = (commission?: Commission | null) =>
  commission ? `$${commission.aff_commission}` : '-'

/**
 * Unlike exactPayout, which keeps the text as sent, this always has one decimal: '2' gives $2.0.
 */
export const roundedPayout = (commission?: Commission | null) =>
  commission ? `$${(Math.round(Number(commission.aff_commission) * 10) / 10).toFixed(1)}` : '-'
