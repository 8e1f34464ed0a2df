/*
 * Tests how a choice of recipients becomes request fields, is read back from a stored letter, is
 * toggled and gives a title, and which names fit a width. Two fixtures, one that names partners
 * and one that takes a whole set, serve several tests, so a change to either shifts expected
 * values in more than one place.
 */
import { expect, it } from 'vitest'
import type { StoredRecipient } from '../newsletters.api'
import { fitNames } from './chips'
import {
  type Choice,
  type RecipientEntry,
  choiceOf,
  describeChoice,
  nobody,
  titleOf,
  toggled,
} from './choice'

const entry = (type: RecipientEntry['type'], id: number | string, recipient_name = `${type} ${id}`) => ({
  type,
  id,
  recipient_name,
})
/**
 * `recipient_id` and `userid` differ for partners, so reading the wrong one fails: `stored('user',
 * 1, 101)` must come back as id 101.
 */
const stored = (
  recipient_type: StoredRecipient['recipient_type'],
  recipient_id: number,
  userid?: number,
) => ({
  recipient_type,
  recipient_id,
  userid,
  recipient_name: `${recipient_type} ${userid ?? recipient_id}`,
})

const named: Choice = {
  user: [entry('user', 101), entry('user', 102)],
  campaign: [entry('campaign', 7)],
  group: [],
}
/**
 * Partner 55 is left out here, because `whole` is present.
 */
const whole: Choice = {
  whole: { tag: 'followed', size: 250 },
  user: [entry('user', 55)],
  campaign: [],
  group: [entry('group', 3)],
}

// The whole set counts 250 - 1 + 1 = 250: partner 55 comes off and the group adds one.
it.each([
  [nobody, 0, { recipient_ids: '', select_all: 0, lack_user_id: [] }],
  [named, 3, { recipient_ids: '101|user,102|user,7|campaign', select_all: 0, lack_user_id: [] }],
  [
    whole,
    250,
    { recipient_ids: 'followed|all,3|group', select_all: 1, lack_user_id: [55], tag_type: 'followed' },
  ],
])('counts and words choice %#', (choice, count, fields) => {
  expect(describeChoice(choice).count).toBe(count)
  expect(describeChoice(choice).fields).toStrictEqual(fields)
})

// The first letter names its partners, so its `send_count` of 9 goes unused; in the second the
// text "250" must become the number 250.
it.each([
  [
    named,
    {
      is_select_all: '0',
      send_count: 9,
      recipients: [stored('campaign', 7), stored('user', 1, 101), stored('user', 2, 102)],
    },
  ],
  [
    whole,
    {
      ...{ is_select_all: '1', tag_type: 'followed' as const, send_count: '250' },
      // A partner named beside a whole set mustn't turn into one that is left out.
      recipients: [stored('user', 1, 101), stored('group', 3)],
      lack_user_list: [stored('user', 2, 55)],
    },
  ],
])('reads stored letter %# back', (choice, letter) => expect(choiceOf(letter)).toEqual(choice))

it('takes away by kind and id, and with a whole set those left out of it', () => {
  // The text "101" must match the number 101 in the choice.
  expect(toggled(named, entry('user', '101')).user).toEqual([entry('user', 102)])
  // Campaign 7 stays although the new group has the same id, as each kind is looked up in its own
  // list.
  expect(toggled(named, entry('group', 7))).toEqual({ ...named, group: [entry('group', 7)] })
  // If `user` were kept when the set goes, partner 55 would turn from left out into addressed.
  expect(describeChoice(toggled(whole, entry('all', 'followed'))).fields.recipient_ids).toBe('3|group')
})

it('names a letter after its partners, never after those left out', () => {
  expect([nobody, named, whole].map(titleOf)).toEqual(['', 'user 101 +1', ''])
})

it('shows the shortest names that fit', () => {
  const [long, short, middle] = [12, 5, 10].map((length) => entry('user', length, 'x'.repeat(length)))
  expect(fitNames([long!, short!, middle!], 200)).toEqual({ shown: [short, middle], more: [long] })
})
