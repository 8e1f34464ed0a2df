/*
 * Words and reads the terms of a collaboration: payment models, content rights, deliverables,
 * money and addresses. Tables from server values to text keys feed `worded`, which makes the
 * lookup functions. Rights go through a form in three steps that all depend on `enabled`:
 * `rightsValuesOf` fills it, `rightsProblems` checks it and `rightsPayload` makes what is sent.
 */
import { type Amount, toThousandsAndFixed2 } from '@/core/format'
import {
  type CollabTask,
  type ContentRights,
  type Deliverable,
  type PostalAddress,
  numberOf,
} from './records'
import { collabText } from './texts'

export type CollabKey = Parameters<typeof collabText>[0]

/** Words a value by its key; one that the table lacks is shown as it came. */
const worded =
  (keys: Record<string, CollabKey>) =>
  (value = '') =>
    Object.hasOwn(keys, value) ? collabText(keys[value]!) : value

const modelI18n = {
  'Flat Fee': 'COLLAB_MODEL_FLAT_FEE',
  'Free Sample': 'COLLAB_MODEL_FREE_SAMPLE',
  CPAi: 'COLLAB_MODEL_CPAI',
} as const
/**
 * The order of the table is also the order in which models are sorted, so moving an entry moves it
 * on screens.
 */
export const collabModels = Object.keys(modelI18n)
export const collabModelText = worded(modelI18n)

/**
 * Models outside the table rank 99, behind the known ones; the sort is stable, so they keep their
 * order among themselves.
 */
const rankOf = (model: string) => (collabModels.includes(model) ? collabModels.indexOf(model) : 99)
/**
 * Sorts a copy, since `sort` would reorder the caller's array. ['CPAi', 'Other', 'Flat Fee']
 * becomes ['Flat Fee', 'CPAi', 'Other'].
 */
export const sortCollabModels = (models: readonly string[] | null | undefined): string[] =>
  Array.isArray(models) ? [...models].sort((one, other) => rankOf(one) - rankOf(other)) : []

export const modelTexts = (models?: string[]) =>
  sortCollabModels(models).map((model) => collabModelText(model))

export const collabTypeText = worded({ Campaign: 'COLLAB_TYPE_CAMPAIGN', RateCard: 'COLLAB_TYPE_RATE_CARD' })

const rightsI18n = {
  'Paid ads': 'COLLAB_RIGHTS_PAID_ADS',
  Website: 'COLLAB_RIGHTS_WEBSITE',
  'Email Marketing': 'COLLAB_RIGHTS_EMAIL',
  'Social Media': 'COLLAB_RIGHTS_SOCIAL',
  Print: 'COLLAB_RIGHTS_PRINT',
} as const
export const contentRightsChannels = Object.keys(rightsI18n)
/**
 * Both spellings of paid ads are worded alike, but only `Paid ads` is in `contentRightsChannels`,
 * so a list of choices has it once.
 */
export const rightsChannelText = worded({ ...rightsI18n, 'Paid Ads': rightsI18n['Paid ads'] })

export const dollars = (amount: Amount) => `$${toThousandsAndFixed2(amount, true)}`

/**
 * A 0 turns into "0" before `||` sees it and is shown; null, undefined and '' give the dash.
 */
export const orDash = (text: Amount) => String(text ?? '') || collabText('COLLAB_DASH')

export const deliverableDisplayName = ({ custom_name, deliverable }: Deliverable) =>
  custom_name || deliverable || ''

/**
 * `place` counts from 0, so the first task without a `display_id` is number 1.
 */
export const taskTitle = ({ display_id }: CollabTask, place: number) =>
  collabText('COLLAB_TASK_ID', { n: display_id || place + 1 })

/**
 * A price or duration of "0" counts as none, and so does text that is no number, since NaN is
 * falsy.
 */
export const hasRights = (rights?: ContentRights | null) =>
  Boolean(Number(rights?.price) || Number(rights?.duration) || rights?.channels?.length)

/** Such as "$1,200 (30 Days)". */
export const rightsText = ({ price, duration }: ContentRights) =>
  dollars(price) + (Number(duration) ? ` (${duration} ${collabText('COLLAB_DAYS')})` : '')

/**
 * The channels are copied so that changes in a form don't reach the record they came from.
 */
export const rightsValuesOf = (rights: ContentRights | null | undefined, enabled: boolean) => ({
  enabled,
  price: numberOf(rights?.price),
  duration: numberOf(rights?.duration),
  channels: [...(rights?.channels ?? [])],
})
export type RightsValues = ReturnType<typeof rightsValuesOf>

/**
 * Gives false while rights are off, otherwise a text or false for each field. A price of 0 passes,
 * as only null and undefined are lacking.
 */
export function rightsProblems({ enabled, price, duration, channels }: RightsValues) {
  const lacks = (isLacking: boolean) => isLacking && collabText('COLLAB_RIGHTS_REQUIRED')
  return (
    enabled && {
      price: lacks(price == null),
      duration: lacks(duration == null),
      channels: lacks(!channels.length),
    }
  )
}

export const rightsPayload = ({ enabled, ...rights }: RightsValues) => (enabled ? rights : undefined)

/** The one form of an address that answers write in several. */
export const readAddress = (place: PostalAddress) => ({
  full_name: place.full_name || place.name || '',
  address1: place.address1 || place.address_1 || place.address || '',
  address2: place.address2 || place.address_2 || '',
  city: place.city || '',
  state: place.state || place.province || '',
  zip_code: place.zip_code || place.zip || place.postal_code || '',
  country_name: place.country_name || place.country || '',
})

/** Name and address in one line. */
export const addressText = (place: PostalAddress | string | null | undefined) =>
  !place || typeof place === 'string'
    ? (place ?? '')
    : Object.values(readAddress(place)).filter(Boolean).join(', ')
