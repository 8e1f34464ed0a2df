/*
 * Makes column definitions for report tables: columnOf fixes how a value is written, and the
 * makers it returns take a field and its label.
 */
import type { Amount } from '@/core/format'
import { type AiText, t } from '../texts'
import { MISSING, formatNumber, money, percent } from './figures'

const columnOf =
  (write: (value: Amount) => string) =>
  <Key extends string>(key: Key, label: AiText) => ({
    key,
    label: t(label),
    kind: 'number' as const,
    text: (row: Partial<Record<Key, Amount>>) => write(row[key]),
  })

export const moneyColumn = columnOf(money)
export const percentColumn = columnOf(percent)
/**
 * Only null and undefined give the dash; 0 is a count.
 */
export const countColumn = columnOf((value) => (value == null ? MISSING : formatNumber(value)))
