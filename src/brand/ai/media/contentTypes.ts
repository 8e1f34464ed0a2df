/*
 * Keeps the known content types in one table, finds an entry by either of its two identifiers and
 * gives its translated text. Matching is exact, so "Review" and "single_brand_review" find the
 * same entry, while "review" finds none.
 */
import { t } from './texts'

/** Lists and filters name a type by `name`, an article's detail by `code`. */
export const contentTypes = [
  { name: 'Listicle', code: 'listicle_best_of', text: 'MI_TYPE_LISTICLE', colour: 'chart-1', tint: 'info' },
  { name: 'Review', code: 'single_brand_review', text: 'MI_TYPE_REVIEW', colour: 'chart-5', tint: 'good' },
  { name: 'Comparison', code: 'comparison', text: 'MI_TYPE_COMPARISON', colour: 'chart-2', tint: 't2' },
  { name: 'Deal', code: 'deal_roundup', text: 'MI_TYPE_DEAL', colour: 'chart-4', tint: 't4' },
  { name: 'How-to', code: 'how_to_guide', text: 'MI_TYPE_HOW_TO', colour: 'accent-300', tint: 't1' },
  { name: 'News', code: 'news_announcement', text: 'MI_TYPE_NEWS', colour: 'chart-6', tint: 't6' },
  { name: 'Other', code: 'unknown', text: 'MI_TYPE_OTHER', colour: 'chart-3', tint: 't3' },
] as const

export const contentType = (type?: string) =>
  contentTypes.find(({ name, code }) => type === name || type === code)

/**
 * An unknown type is shown as it came, and an absent one as an empty text.
 */
export function formatContentType(type = '') {
  const known = contentType(type)
  return known ? t(known.text) : type
}
