/*
 * Checks how metric cards are put into text: figures with or without a currency, the arrow of a
 * comparison, and growth rates.
 */
import { describe, expect, it } from 'vitest'
import { type MetricCard, changeOf, growthText, metricText } from './metrics'

/**
 * The key doubles as label; `more` is spread last and can replace either.
 */
const card = (key: string, more: Partial<MetricCard> = {}): MetricCard => ({ key, label: key, ...more })

it.each([
  ['gross_sales', 1234.5, '$1,234.50'],
  ['Creator_Commission_Total', undefined, '$0.00'],
  ['orders', 12000, '12,000'],
  ['orders', null, '0'],
  ['sales', -5, '-$5.00'],
])('%s of %s reads %s', (key, value, text) => {
  // A missing figure reads as zero in the form its key calls for, and a minus goes before the
  // currency sign.
  expect(metricText(card(key), value, '$')).toBe(text)
})

describe('the arrow', () => {
  it.each([
    ['rises', card('clicks', { value: 120, compareValue: 100 }), '▲ is-up'],
    ['falls', card('clicks', { value: '80', compareValue: '100' }), '▼ is-down'],
    ['is missing for equal figures', card('clicks', { value: 100, compareValue: 100 }), ' '],
    ['is missing without a figure to compare with', card('clicks', { value: 100, compareValue: '-' }), ' '],
    ['stays grey for what is paid', card('commissions', { value: 2, compareValue: 1 }), '▲ '],
    [
      'comes from the digits of texts',
      card('roi', { value: '$1,200', compareValue: '$900', formatted: true }),
      '▲ is-up',
    ],
    [
      'comes from the amounts behind short texts',
      card('roi', { value: '$1.2M', compareValue: '$900K', formatted: true, amounts: [1.2e6, 9e5] }),
      '▲ is-up',
    ],
  ])('%s', (_, metric, expected) => {
    const { arrow, style } = changeOf(metric)
    // Arrow and style are joined by a blank, so a lone blank means that both are empty, and "▲ "
    // is an arrow without a style.
    expect(`${arrow} ${style}`).toBe(expected)
  })
})

it('writes a rate with two decimals, and nothing for what is none', () => {
  // Numbers written as text count too: '4.333' is rounded to 4.33%, while 'n/a' and null give an
  // empty text.
  expect([12.5, -3, '4.333', 'n/a', null].map(growthText)).toEqual(['12.50%', '-3.00%', '4.33%', '', ''])
})
