import type { Component } from 'vue'
import { type Amount, formatMoney, toThousandsAndFixed2 } from '@/core/format'

export interface MetricCard {
  /** Names the metric, and says whether it is money. */
  key: string
  label: string
  icon?: Component
  tooltip?: string
  value?: Amount
  /** The comparison period's figure; empty where only the change is known. */
  compareValue?: Amount
  /** In percent, with or without its sign. */
  growthRate?: Amount
  /** Both figures are texts, shown as they are. */
  formatted?: boolean
  /** The figures behind such texts where those are short: "$1.2M" is more than "$900K". */
  amounts?: [now: number, before: number]
  selectable?: boolean
}

const isMoney = (key: string) =>
  /sales|commission|network_fee|total_spend|brb|brand_referral_bonus|rewards/i.test(key)
const isCost = (key: string) => /commission|network_fee|support_fee|spend|void_rate/i.test(key)

export function metricText({ key, formatted }: MetricCard, value: Amount, symbol = '') {
  if (formatted) return String(value ?? '')
  return isMoney(key) ? formatMoney(value, symbol) : toThousandsAndFixed2(value, true)
}

export const growthText = (rate: Amount) =>
  rate == null || rate === '' || Number.isNaN(Number(rate)) ? '' : `${Number(rate).toFixed(2)}%`

const numberIn = (value: Amount) => {
  const digits = String(value ?? '').replace(/[^\d.-]/g, '')
  return digits === '' ? NaN : Number(digits)
}

/** The rate may lack its sign, so the two figures say where it went; more money going out is neither good nor bad. */
export function changeOf({ key, value, compareValue, amounts }: MetricCard) {
  const [now, before] = amounts ?? [numberIn(value), numberIn(compareValue)]
  if (now > before) return { arrow: '▲', style: isCost(key) ? '' : 'is-up' }
  if (now < before) return { arrow: '▼', style: isCost(key) ? '' : 'is-down' }
  return { arrow: '', style: '' }
}
