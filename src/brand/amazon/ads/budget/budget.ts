/*
 * Prepares budget figures for display and reads typed amounts and chosen files back in.
 * `writeAmount` and `readAmount` form a pair for an input field: one adds the sign and the commas,
 * the other strips them. The remaining helpers flatten channels into table rows, grade spending
 * and describe the sheet that an import expects.
 */
import { type Amount, formatMoney } from '@/core/format'
import type { AdsBudgetChannel, Results } from './budget.api'

export const dollars = (value: Amount) => formatMoney(value, '$')
export const withUnit = (value: Amount, unit: 'x' | '%') => `${(Number(value) || 0).toFixed(2)}${unit}`

export interface ChannelRow extends Results {
  id: string
  name: string
  description?: string
  target_budget?: Amount
  is_ai_suggested?: boolean | number
  isCustom?: boolean
}

/**
 * The order of the spreads matters: the channel's own figures override those of its summary, and
 * the named members come last.
 */
export const flattenChannel = (channel: AdsBudgetChannel): ChannelRow => ({
  ...channel.summary,
  ...channel,
  id: channel.channel_key,
  name: channel.channel_name,
  isCustom: channel.type === 1,
})

/** How much of a budget is spent; nothing where there is no budget. */
export function getUtilization(spent: Amount, budget: Amount) {
  // Written as a negation so that NaN is caught along with zero and negative budgets; `budget <=
  // 0` would let NaN through to the division.
  if (!(Number(budget) > 0)) return
  const share = ((Number(spent) || 0) * 100) / Number(budget)
  return {
    text: `${share.toFixed(1)}%`,
    filled: Math.min(share, 100),
    band: share > 100 ? 'over' : share > 80 ? 'warning' : 'normal',
  }
}

/**
 * Only the leading digits are grouped, so `1234.5678` becomes `$ 1,234.5678` with its decimals
 * untouched. An empty field stays empty and gets no sign.
 */
export const writeAmount = (typed: string) =>
  typed && `$ ${typed.replace(/^\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','))}`
/**
 * Keeps the first number once everything but digits and points is gone, so `1.2.3` gives `1.2`.
 * Every part of the pattern is optional, so it matches even an empty string and `exec` cannot
 * return null here.
 */
export const readAmount = (shown: string) => /^\d*\.?\d*/.exec(shown.replace(/[^\d.]/g, ''))![0]

/**
 * Either sign is enough, as the type can be empty; the ending must close the name, so `a.csv.pdf`
 * is refused.
 */
export const isSheet = ({ name, type }: Pick<File, 'name' | 'type'>) =>
  type === 'text/csv' || /\.(csv|xlsx?)$/i.test(name)

export const requiredColumns = ['Channel Name', 'Date', 'Spend', 'Revenue', 'Clicks']
/**
 * The heading is built from the required columns, so the two cannot drift apart; the sample row
 * must keep the same order and number of fields.
 */
export const template = `${requiredColumns.join()}\nSponsored Products (SP),2026-04-01,1200.00,5400.00,3200`
