/*
 * Converts between a recruitment page and its addresses. publicPage and publicAddress lead to the
 * published page, the first as a route and the second as a full link; previewPage puts the whole
 * record into the query as JSON, and readPreview takes it out again field by field.
 */
import type { Id } from '@/core/session/records'
import { APP_CONFIG } from '@/core/settings'
import type { RecruitmentPageRecord } from './recruitment.api'

/** Stands for the brand's id in the address of a preview. */
export const PREVIEW = 'tools'

/** Browsers resolve "." and ".." also when they are encoded. */
export const isSoundFlag = (flag: string) => !flag.split('/').some((segment) => /^\.\.?$/.test(segment))
/**
 * An unsound flag gives no segments, just like a missing one, so the address ends at the
 * recruitment root.
 */
const segmentsOf = (flag = '') => (flag && isSoundFlag(flag) ? flag.split('/') : [])

/**
 * The router gives a repeated parameter as a list: ["spring", "a b"] becomes "spring/a b".
 */
export const flagIn = (pathMatch: string | string[] = '') => [pathMatch].flat().join('/')

export const publicPage = (id: Id, flag?: string) => ({
  name: 'Recruitment' as const,
  params: { id, pathMatch: segmentsOf(flag) },
})

/**
 * Encoding goes segment by segment, since encoding the whole flag would turn its slashes into %2F.
 */
export const publicAddress = (id: Id, flag?: string) =>
  `${APP_CONFIG.AFF_HOST}/brand/${id}/recruitment/${segmentsOf(flag).map(encodeURIComponent).join('/')}`

export const previewPage = (record: RecruitmentPageRecord) => ({
  ...publicPage(PREVIEW, record.url_flag),
  query: { createData: JSON.stringify(record) },
})

/**
 * Objects, lists, null and booleans become empty text instead of "[object Object]" or "null".
 */
const text = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')
const texts = (value: unknown) => (Array.isArray(value) ? value.map(text).filter(Boolean) : [])

// prettier-ignore
const textFields = [
  'company_name', 'company_logo', 'brief', 'aff_ba_unit', 'ppc', 'email', 'invitation_link_switch', 'category',
  'lock_date', 'mpk',
]

function parse(json: unknown): unknown {
  try {
    return JSON.parse(text(json))
  } catch {
    return undefined
  }
}

/** Anybody can write such an address: only what the page shows is taken from it, each in its own form. */
export function readPreview(createData: unknown): RecruitmentPageRecord | undefined {
  const parsed = parse(createData)
  // "null" and "[]" are valid JSON and both of type object, so each needs its own check.
  if (!parsed || typeof parsed !== 'object' || Array.isArray(parsed)) return
  const given = parsed as Record<string, unknown> & { currency?: { sign?: unknown } }
  return {
    ...Object.fromEntries(textFields.map((field) => [field, text(given[field])])),
    aff_ba: Number(text(given.aff_ba)) || 0,
    pics: texts(given.pics),
    highlights: texts(given.highlights),
    offers: texts(given.offers),
    currency: { sign: text(given.currency?.sign) },
  }
}
