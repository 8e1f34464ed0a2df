/*
 * Converts a profile record into form values and back. `formOf` gives absent texts and lists an
 * empty value, and `bodyOf` lays the form's values over the original record, so a field both name
 * takes the form's value.
 */
import type { Id } from '@/core/session/records'
import { MEGABYTE } from '@/shared/upload/sizes'
import type { Profile } from './profile.api'

export function formOf(profile: Profile) {
  // '1990-05-00' gives 1990, 5 and null, since a part that is zero or no number becomes null; a
  // missing birthday gives three nulls.
  const [birthYear = null, birthMonth = null, birthDay = null] = (profile.birthday ?? '')
    .split('-')
    .map((part) => parseInt(part, 10) || null)
  // A missing `auto_reply` counts as 1, so it starts switched on.
  return {
    avatar: profile.avatar ?? '',
    bio: profile.bio ?? '',
    language: profile.language ?? [],
    customer_reach: profile.customer_reach ?? [],
    firstName: profile.first_name ?? '',
    lastName: profile.last_name ?? '',
    displayName: profile.nickname ?? '',
    gender: profile.gender ?? '',
    birthYear,
    birthMonth,
    birthDay,
    country: profile.country ?? '',
    city: profile.city ?? '',
    address1: profile.addr ?? '',
    address2: profile.addr2 ?? '',
    zip: profile.zip ?? '',
    file_list: profile.media_file_list ?? [],
    file_list_null: profile.file_list_null,
    auto_reply: Number(profile.auto_reply ?? 1) === 1,
    auto_reply_template: profile.auto_reply_template ?? '',
  }
}

/** The whole record goes back, with what the page doesn't edit. */
export const bodyOf = (profile: Profile, values: ReturnType<typeof formOf>) => ({
  ...profile,
  ...values,
  auto_reply: values.auto_reply ? '1' : '0',
  auto_reply_template: values.auto_reply ? values.auto_reply_template : undefined,
})

/** Without a year February may have 29 days; without a month there are 30. */
export const daysIn = (year: number | null, month: number | null) =>
  month ? new Date(year ?? 2000, month, 0).getDate() : 30

/**
 * Sizes below a megabyte are told in Kb with one decimal, so 1536 becomes '1.5Kb'.
 */
export function sizeText(size: Id) {
  const bytes = Number(size)
  // Zero, empty and unreadable sizes all end here, as NaN is falsy too.
  if (!bytes) return '0Kb'
  return bytes < MEGABYTE ? `${(bytes / 1024).toFixed(1)}Kb` : `${(bytes / MEGABYTE).toFixed(1)}Mb`
}
