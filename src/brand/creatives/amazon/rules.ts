/*
 * Turns a stored store rule into a draft with two independent modes, and the draft into the fields
 * to save. `ruleDraft` levels out older type names and lists, `ruleFaults` judges the draft, and
 * `ruleFields` sends only what the chosen modes use.
 */
import type { AsinTag, RuleFields, StoreRule } from './amazon.api'

/**
 * Ten characters in capitals; `splitAsins` has already raised typed text to capitals.
 */
export const isAsin = ({ asin }: AsinTag) => /^B[A-Z0-9]{9}$/.test(asin)
export const isAbnormal = ({ type }: AsinTag) => String(type) === '1'

/**
 * A bare string gets type "0", so it doesn't count as abnormal.
 */
const tagOf = (entry: string | AsinTag): AsinTag =>
  typeof entry === 'string' ? { asin: entry, type: '0' } : entry

export const splitAsins = (text: string) =>
  text
    .toUpperCase()
    .split(/[,，\s]+/)
    .filter(Boolean)
    .map(tagOf)

export interface RuleDraft {
  isPart: boolean
  isAll: boolean
  include: AsinTag[]
  exclude: AsinTag[]
  brands: string
}

/** Older rules have other names for the types, and their ASINs in another list. */
export function ruleDraft(rule: Partial<StoreRule> = {}): RuleDraft {
  // WHITELIST counts as PART and CONFIG_ALL_ASINS as ALL. Any other type, such as BLACKLIST or
  // none, leaves both modes off.
  const type = rule.type ?? ''
  return {
    isPart: ['PART', 'PART_ALL', 'WHITELIST'].includes(type),
    isAll: ['ALL', 'PART_ALL', 'CONFIG_ALL_ASINS'].includes(type),
    include: ((rule.list_include?.length ? rule.list_include : rule.asin_list) ?? []).map(tagOf),
    exclude: (rule.list_exclude ?? []).map(tagOf),
    brands: rule.product_brand_setting ?? '',
  }
}

const joined = (tags: AsinTag[]) => tags.map(({ asin }) => asin).join(',')

/**
 * With neither mode on this would yield PART with an empty list, so `save` in `useStoreRule` turns
 * such a draft away first.
 */
export const ruleFields = ({ isPart, isAll, include, exclude, brands }: RuleDraft): RuleFields => ({
  type: isPart && isAll ? 'PART_ALL' : isAll ? 'ALL' : 'PART',
  list_include: isPart ? joined(include) : '',
  list_exclude: joined(exclude),
  product_brand_setting: isAll ? brands.trim() : '',
})

/** The include list counts only in its mode; exclusions always do. */
export const ruleFaults = ({ isPart, isAll, include, exclude, brands }: RuleDraft) => ({
  brands: isAll && !brands.trim(),
  include: isPart && !include.every(isAsin),
  exclude: !exclude.every(isAsin),
})
