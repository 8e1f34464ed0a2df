/*
 * Turns codes into words for the order dialogs and reads the brand's currencies from the store.
 * The label tables hold text keys, not texts, and `choices` or `wordFor` translates them when
 * called. The currency helpers read the store on the call too, so they need it to be ready by
 * then. `retold` rewrites the message of a failed answer and hands a good one back untouched.
 */
import type { Answer } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { currenciesToPick } from '@/shared/global/commonLists'
import { type ReportText, t } from '../texts'

/** The options of a form's select, from their text keys by value. */
export const choices = (keys: Record<string, ReportText>) =>
  Object.entries(keys).map(([value, key]) => ({ value, label: t(key) }))

/**
 * An unknown or absent code gives an empty string. `Object.hasOwn` keeps a code such as "toString"
 * from matching what objects inherit.
 */
export const wordFor = (keys: Record<string, ReportText>, code = '') =>
  Object.hasOwn(keys, code) ? t(keys[code]!) : ''

/**
 * The keys are the values the form holds, and `voidProblems` compares with "Other" literally, so
 * renaming that key would stop it asking for `why`.
 */
export const voidReasons = () =>
  choices({
    'Returned Merchandise': 'TRANS_MODAL_RESON1',
    'Violation of Brand Publisher Policy': 'TRANS_MODAL_RESON2',
    'Fraudulent Order': 'TRANS_MODAL_RESON3',
    'Repeat Order': 'TRANS_MODAL_RESON4',
    'Test Order': 'TRANS_MODAL_RESON5',
    'Cancelled Order': 'TRANS_MODAL_RESON6',
    Other: 'TRANS_MODAL_RESON7',
  })

export const editStatuses = {
  new: 'TRANS_EIDT_NEW',
  effective: 'TRANS_EIDT_LOCKED',
  void: 'TRANS_EIDT_VOID',
} as const

export const typeLabels = {
  bonus: 'TRANS_KEY6',
  partner_bonus: 'TRANS_KEY6',
  performance_bonus: 'PERFORMANCE_BONUS',
  trans: 'TRANS_KEY7',
  manual_trans: 'TRANS_KEY8',
  campaign_bonus: 'TRANS_KEY9',
  campaign_proposal_bonus: 'TRANS_KEY9',
  campaign_proposal_pay: 'TRANS_KEY11',
} as const

export const currencyChoices = () =>
  currenciesToPick(useBrandStore().currencies).map(({ simple_name }) => ({
    value: simple_name,
    label: simple_name,
  }))

/** The brand's one currency; none where it works in several. */
export function ownCurrency() {
  // "MIX" stands in the store for several currencies and is no currency name, so it becomes an
  // empty string.
  const name = useBrandStore().currentCurrency.simple_name
  return name === 'MIX' ? '' : name
}

/** Puts a dialog's own words before a refusal, or in place of a missing answer. */
export function retold<T>(answer: Answer<T>, words: { refused?: string; unanswered?: string }): Answer<T> {
  if (answer.ok) return answer
  // With `refused` as "Not saved: ", a refusal "No access" reads "Not saved: No access". Other
  // failures take `unanswered`, or keep their own message where that is not given.
  const message = answer.outcome === 'refused' ? (words.refused ?? '') + answer.message : words.unanswered
  return { ...answer, message: message ?? answer.message }
}
