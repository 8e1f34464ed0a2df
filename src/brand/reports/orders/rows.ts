import type { Id } from '@/core/session/records'
import { t } from '../texts'
import type { BrandTransaction as Row } from './orders.api'

/** What carries a status: an order's SKU rows, or the row itself where it has none. */
export const partsOf = (row: Row) => (row.sku_list?.length ? row.sku_list : [row])

export const canOrderAct = ({ status, sku_list }: Row) =>
  status === 'new' || (status === 'mixed' && Boolean(sku_list?.some((sku) => sku.status === 'new')))

/** The one pending row that an edit of this row means. */
export function editedBy(row: Row) {
  const [part, ...others] = partsOf(row)
  return !others.length && part!.status === 'new' ? part : undefined
}

/** The server keeps "[reason] remark", or the reason alone. */
export const reasonIn = (kept = '') => (kept.includes(']') ? kept.split(']')[0]!.replace('[', '') : kept)

/** The whole text is a decimal, since it is sent as it was typed. */
export const isDecimal = (text: string) => /^-?(\d+\.?\d*|\.\d+)$/.test(text)
export const isSaleAmount = (text: string) => isDecimal(text) && Number(text) !== 0

export const accSuffix = ({ norm_type }: Row) => (norm_type === 'associate_acc' ? ' ACC' : '')

function rateText(rate?: Id, unit = '') {
  if (rate == null || rate === '') return '-'
  return unit === '$' ? `$${Number(rate)}` : `${Number(rate)}${unit}`
}

/** What priced a row; with `rule`, its text leads to that rule. */
export function commissionCell(row: Row): { text: string; rule?: Id; notes?: string[] } {
  const { tracking_coupon_id, sku_list, norm_display, norm_id } = row
  if (Number(tracking_coupon_id)) return { text: `C${tracking_coupon_id}` }

  const change = row.comm_adj ?? (sku_list?.length === 1 ? sku_list[0]!.comm_adj : undefined)
  // For no adjustment the server may send an empty list.
  if (change?.original_norm_id) {
    const before = rateText(change.original_aff_ba, change.original_aff_ba_unit)
    const percent = Number(change.discount_percent ?? 0)
    return {
      text: String(change.original_norm_id),
      rule: change.original_norm_id,
      notes: [
        `${before} → ${rateText(change.aff_ba, change.aff_ba_unit)}`,
        t('AMAZON_PROMO_V2_KEY_COMM_ADJ_DECREASE', { percent }),
      ],
    }
  }
  if (norm_display === 'Mix') return { text: norm_display }
  if (norm_display) return { text: `${norm_id} (${norm_display})${accSuffix(row)}`, rule: norm_id }
  return norm_id ? { text: String(norm_id), rule: norm_id } : { text: '-' }
}
