/*
 * Checks the profile form: days of a month, the birthday's parts, the body sent back and the texts
 * of file sizes.
 */
import { expect, it } from 'vitest'
import { bodyOf, daysIn, formOf, sizeText } from './profileForm'

// Without a year February keeps 29 days, so a leap day can be chosen first. Without a month there
// are 30.
it.each([
  [2024, 2, 29],
  [2023, 2, 28],
  [null, 2, 29],
  [2023, 12, 31],
  [2023, 4, 30],
  [2023, null, 30],
])('%s-%s has %i days', (year, month, days) => {
  expect(daysIn(year, month)).toBe(days)
})

// A date of zeros counts as no birthday.
it.each([
  ['1988-05-09', [1988, 5, 9]],
  ['0000-00-00', [null, null, null]],
  [null, [null, null, null]],
])('reads the birthday %s', (birthday, parts) => {
  const { birthYear, birthMonth, birthDay } = formOf({ uid: 1, birthday })
  expect([birthYear, birthMonth, birthDay]).toEqual(parts)
})

// A reply setting that is absent counts as on.
it.each([
  [undefined, '1', 'Thanks'],
  ['1', '1', 'Thanks'],
  [0, '0', undefined],
])('sends the reply only while it is on (%s), and fields that it does not know', (auto_reply, sent, text) => {
  const profile = { uid: 1, auto_reply, auto_reply_template: 'Thanks', level: 4 }
  expect(bodyOf(profile, formOf(profile))).toMatchObject({
    auto_reply: sent,
    auto_reply_template: text,
    level: 4,
  })
})

// Sizes may be texts: '1536' / 1024 gives 1.5.
it('writes sizes', () => {
  expect([0, '1536', 1_048_576].map(sizeText)).toEqual(['0Kb', '1.5Kb', '1.0Mb'])
})
