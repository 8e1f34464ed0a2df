/*
 * Translates a rule's conditions between the stored fields and the rows of a form. `kinds` is the
 * table behind both directions: `rowsOf` and `summaryOf` read through it, `conditionsOf` writes by
 * it. `typesOf`, `isTaken` and `modesOf` limit what a row may become, and `lackOf` tells whether
 * it is complete.
 */
import type { Id } from '@/core/session/records'
import type { CommissionModel, RuleConditions } from '@/shared/commission/rule'
import { t } from './texts'

export type CommissionConditionType = '0' | '1' | '2' | '4' | '5' | '7' | '8' | '9' | '10' | '11'
/** One of, not one of, contains, begins with, ends with. */
export type Mode = '1' | '2' | '3' | '4' | '5'

type Text = Parameters<typeof t>[0]

interface Kind {
  label: Text
  walmartLabel?: Text
  /** How the summary of a rule calls it. */
  told?: Text
  /** By mode, from "1". */
  fields: (keyof RuleConditions)[]
  needsMode?: boolean
  /** A rule has one condition of a group at most. */
  group?: 'product' | 'partner'
  /** What the ids are called, in their order. */
  names?: (stored: RuleConditions) => Id[] | undefined
}

/**
 * The place in `fields` is the mode less one: for type 0, mode "3" means `sku_contains`.
 * Reordering a list would send conditions under another mode.
 */
export const kinds: Record<CommissionConditionType, Kind> = {
  0: {
    label: 'CREATICE_PRO_FEED_KEY28',
    walmartLabel: 'RULES_WALMART_SKU',
    told: 'TOOLS_RULES_KEY9',
    fields: ['skus', 'skus_not', 'sku_contains', 'sku_begin_with', 'sku_end_with'],
    needsMode: true,
    group: 'product',
  },
  1: { label: 'ACCOUNT_DETAILS_EDIT_KEY17', told: 'TOOLS_RULES_KEY10', fields: ['cates'], group: 'product' },
  2: {
    label: 'PERFORMANCE_FILTER_KEY12',
    walmartLabel: 'RULES_WALMART_CHANNEL',
    told: 'TOOLS_RULES_KEY11_1',
    fields: ['medium', 'medium_not'],
    group: 'partner',
    names: (stored) => stored.medium_name,
  },
  4: { label: 'TRANS_TH_CUS_TYPE', told: 'TOOLS_RULES_KEY12', fields: ['customer_type'] },
  5: { label: 'CAMP_DEALSITE_KEY33', told: 'TOOLS_RULES_KEY13', fields: ['coupon'] },
  7: { label: 'DEVICE', told: 'RULES_DEVICE', fields: ['device'] },
  8: {
    label: 'GROUP',
    told: 'FORGROUP',
    fields: ['partner_group'],
    group: 'partner',
    names: (stored) => stored.partner_group_name,
  },
  9: {
    label: 'CREATICE_PRO_FEED_KEY29',
    fields: ['parent_asin', 'parent_asin_not'],
    needsMode: true,
    group: 'product',
  },
  10: {
    label: 'PROMOCODE_KEY2',
    walmartLabel: 'RULES_WALMART_PUBLISHERS',
    told: 'TOOLS_RULES_KEY11',
    fields: ['publisher', 'publisher_not'],
    group: 'partner',
    names: (stored) => stored.publisher_name,
  },
  11: {
    label: 'TOOLS_RULES_CAMPAIGN',
    fields: ['acc_campaign'],
    group: 'product',
    // Ids are compared as text, so 3 finds "3". An id without a listed campaign serves as its own
    // name.
    names: (stored) =>
      stored.acc_campaign?.acc_campaign?.map(
        (id) =>
          campaignsOf(stored).find((one) => String(one.campaign_id) === String(id))?.campaign_name ?? id,
      ),
  },
}

/**
 * The nested list comes first, even when it is empty.
 */
const campaignsOf = (stored: RuleConditions) => stored.acc_campaign?.list ?? stored.list ?? []

/** The values of a stored field, whichever form it has. */
function valuesOf(stored: RuleConditions, field: keyof RuleConditions) {
  // Parent ASINs and campaigns wrap their list in an object; other fields hold their value
  // directly.
  const value =
    field === 'parent_asin' || field === 'parent_asin_not'
      ? stored[field]?.parent_asin
      : field === 'acc_campaign'
        ? stored[field]?.acc_campaign
        : stored[field]
  // 'new' gives ['new'], [3, 4] gives ['3', '4'], and a missing value gives an empty list.
  return [value || []].flat().map(String)
}

export interface ConditionRow {
  /** Tells rows apart. */
  index: number
  type?: CommissionConditionType
  /**
   * Where this is unset, `conditionsOf` writes to the first field.
   */
  compare?: Mode
  values: string[]
  /** What values are called that no list at hand holds. */
  names: Record<string, string>
}

/**
 * The place in this list is also the row's `index`, so numbers can have gaps: a rule with channels
 * and SKUs gets rows 1 and 6.
 */
const readingOrder: CommissionConditionType[] = ['1', '2', '4', '5', '7', '8', '0', '9', '10', '11']

export const rowsOf = (stored: RuleConditions = {}) =>
  readingOrder.flatMap((type, index): ConditionRow[] => {
    const { fields, names } = kinds[type]
    // The first field with values decides the mode, so a type yields one row at most.
    const place = fields.findIndex((field) => valuesOf(stored, field).length)
    if (place < 0) return []
    const values = valuesOf(stored, fields[place]!)
    // Names belong to values by position: [1, 2] with ['One', 'Two'] calls 2 "Two". A value
    // without a name is called by itself.
    const called = values.map((value, nth) => [value, String(names?.(stored)?.[nth] ?? value)])
    const compare = fields.length > 1 ? (String(place + 1) as Mode) : undefined
    return [{ index, type, compare, values, names: Object.fromEntries(called) }]
  })

/** The first thing that a condition lacks. */
export function lackOf({ type, compare, values }: ConditionRow): 'compare' | 'values' | undefined {
  // Comes before the values, so an untouched row of SKUs is told to lack its mode first.
  if (type && kinds[type].needsMode && !compare) return 'compare'
  if (type && !values.length) return 'values'
}

/** As a new rule sends them. */
export const conditionsOf = (rows: ConditionRow[]): Record<string, string> =>
  Object.fromEntries(
    rows.flatMap(({ type, compare = '1', values }) =>
      type ? [[kinds[type].fields[Number(compare) - 1], values.join(',')]] : [],
    ),
  )

/**
 * Types are offered in this order, since `typesOf` only filters.
 */
const offered: Record<CommissionModel, CommissionConditionType[]> = {
  cps: ['9', '0', '1', '2', '4', '5', '8'],
  cpi: ['2', '7', '8'],
  cpc: ['9', '0', '2'],
  associate: ['9', '0', '2', '10', '11'],
  walmart_associate: ['0', '2', '10'],
}
export const typesOf = (model: CommissionModel, hasCampaigns: boolean) =>
  offered[model].filter((type) => type !== '11' || hasCampaigns)

/**
 * A type without a group stands for itself: a channel rules out publishers and partner groups, a
 * customer type only another customer type. Rows without a type block nothing.
 */
export const isTaken = (type: CommissionConditionType, rows: ConditionRow[]) =>
  rows.some((row) => row.type && (kinds[row.type].group ?? row.type) === (kinds[type].group ?? type))

/** The modes that a new row may choose from. */
export function modesOf(type: CommissionConditionType, model: CommissionModel, isWalmart: boolean): Mode[] {
  // An empty list means that there is no mode to choose.
  if (kinds[type].fields.length < 2 || (type === '2' && (model === 'cps' || model === 'cpi'))) return []
  if (model === 'cpc' || type === '10') return ['1']
  // Only SKUs outside Walmart have all five modes; what else gets this far can be included or
  // excluded.
  return type === '0' && model !== 'walmart_associate' && !isWalmart ? ['1', '2', '3', '4', '5'] : ['1', '2']
}

/**
 * In the order of the modes, and the endings of the text keys below.
 */
const comparisons = ['EQUALS_TO', 'NOT_EQUALS_TO', 'CONTAINS', 'BEGIN_WITH', 'END_WITH'] as const

/** A line for each condition but the parent ASINs, which `ParentDetail` draws. */
export function summaryOf(stored: RuleConditions) {
  const line = (label: string, values: Id[] = []) =>
    values.length ? [{ label, values: values.join(', ') }] : []
  // Fit only for types with a `told` text, which 9 and 11 don't have; campaigns get their own line
  // below.
  const linesOf = (type: CommissionConditionType) => {
    const { told, fields, names } = kinds[type]
    return fields.flatMap((field, place) => {
      const values = valuesOf(stored, field)
      const how = fields.length > 1 ? ` ${t(`TOOLS_RULES_KEY9_${comparisons[place]!}`)}` : ''
      // Partner groups pass even without ids, because their names alone can fill the line; without
      // names either, `line` drops it.
      const isThere = values.length || type === '8'
      return isThere ? line(t(told!) + how, names?.(stored) ?? values) : []
    })
  }
  // This is the order on show. `promotional` has no kind of its own, so its line is added by hand.
  return [
    ...(['0', '1', '2', '10', '4', '5'] as const).flatMap(linesOf),
    ...line(t('TOOLS_RULES_KEY14'), stored.promotional),
    ...(['8', '7'] as const).flatMap(linesOf),
    ...line(
      `${t('TOOLS_RULES_CAMPAIGN_LABEL')} ${t('TOOLS_RULES_KEY9_EQUALS_TO')}`,
      campaignsOf(stored).map(({ campaign_id, campaign_name }) => `${campaign_name}(${campaign_id})`),
    ),
  ]
}
