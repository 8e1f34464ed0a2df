/*
 * Describes what a commission rule is limited to, one line for each filled list of values. A line
 * names only the kind, the comparison and a label, while the values themselves go into rows for a
 * spreadsheet. The kinds decide the order of the lines and which conditions a guest sees; customer
 * types are added last, written out in full and without a file.
 */
import { formatMDY } from '@/core/format'
import type { CommissionRule, Conditions } from './records'
import { t } from './texts'

/**
 * Customer types are left out because they may be a plain string and are handled on their own.
 */
type Key = Exclude<keyof Conditions, 'customer_type'>

/** The values behind a condition, as a file. */
export interface ConditionFile {
  name: string
  rows: string[][]
}
interface ConditionLine {
  kind: string
  comparison: string
  text: string
  file?: ConditionFile
}

/**
 * A key that is missing here has no wording of its own: a guest then sees "=", a partner nothing.
 */
const comparisons: Partial<Record<Key, Parameters<typeof t>[0]>> = {
  parent_asin: 'MODAL_TOOLS_RULES_KEY210',
  parent_asin_not: 'MODAL_TOOLS_RULES_KEY211',
  skus: 'MODAL_TOOLS_RULES_KEY210',
  skus_not: 'MODAL_TOOLS_RULES_KEY211',
  sku_contains: 'MODAL_TOOLS_RULES_KEY212',
  sku_begin_with: 'MODAL_TOOLS_RULES_KEY213',
  sku_end_with: 'MODAL_TOOLS_RULES_KEY214',
}

/**
 * The order here is the order of the lines. The label goes into the file, and into the line's text
 * too unless a name replaces it, as "Parent SKU" does for "Parent ASIN".
 */
const kinds = (isGuest: boolean): { kind: string; label: string; keys: Key[]; name?: string }[] => [
  { kind: t('COMMISSION_LASTBOX_NAME1'), label: 'Category', keys: ['cates'] },
  {
    kind: t('CREATICE_PRO_FEED_KEY29'),
    label: 'Parent ASIN',
    name: 'Parent SKU',
    keys: isGuest ? [] : ['parent_asin', 'parent_asin_not'],
  },
  {
    kind: t(isGuest ? 'COMMISSION_LASTBOX_NAME2' : 'CREATICE_PRO_FEED_KEY28'),
    label: 'SKU',
    keys: ['skus', 'skus_not', 'sku_contains', 'sku_begin_with', 'sku_end_with'],
  },
  { kind: t('COMMISSION_LASTBOX_NAME3'), label: 'Coupon', keys: ['coupon'] },
  { kind: t('COMMISSION_LASTBOX_NAME4'), label: 'Promotional Method', keys: ['promotional'] },
]

function fileOf(
  { id, updated_timestamp }: CommissionRule,
  label: string,
  values: string[],
  comparison: string,
) {
  // Only SKU files get the extra column. The label is fixed English, so this check doesn't depend
  // on the translated kind.
  const isSku = label === 'SKU'
  const changed = formatMDY(updated_timestamp)
  return {
    name: `${label}_${id}.xlsx`,
    rows: [
      ['Norm ID', 'Last Updated Time', label, ...(isSku ? ['Permission'] : [])],
      ...values.map((value) => [String(id), changed, String(value), ...(isSku ? [comparison] : [])]),
    ],
  }
}

/** What a rule is limited to, a line for each list of values. */
export function conditionLines(rule: CommissionRule, isGuest = false): ConditionLine[] {
  const { conditions = {}, id } = rule
  // A kind with several filled keys gives several lines: a rule with both skus_not and
  // sku_end_with gets two SKU lines, each with its own file.
  const lines = kinds(isGuest).flatMap(({ kind, label, name = label, keys }) =>
    keys
      .filter((key) => conditions[key]?.length)
      .map((key) => {
        const values = conditions[key]!
        const comparison = comparisons[key] ? t(comparisons[key]) : isGuest ? '=' : ''
        // Rule 5012 reads "Category-5012", since the id stands for the whole list; a promotional
        // method shows its first value instead, as in "Promotional Method-Coupons".
        return {
          kind,
          comparison,
          text: `${name}-${key === 'promotional' ? values[0] : id}`,
          file: fileOf(rule, label, values, comparison),
        }
      }),
  )
  // Wrapping and flattening brings a string, a list and a missing value to one list; the missing
  // one ends as empty text and adds no line.
  const customers = [conditions.customer_type ?? []].flat().join(', ')
  return customers
    ? [...lines, { kind: t('COMMISSION_LASTBOX_NAME5'), comparison: isGuest ? '=' : '', text: customers }]
    : lines
}
