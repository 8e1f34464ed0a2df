/*
 * Checks how the differing spellings of programme tags end up as text names by family, and which
 * badges are recognised.
 */
import { expect, it } from 'vitest'
import type { PartnerChannelRecord } from '../records'
import { getBadgeList, programmeTags } from './tags'

// Without anyCase only "dtc" and "cc" match in any letter case, so "associates" finds nothing
// while "Associates" does. Unknown and empty names drop out.
it.each<[PartnerChannelRecord['tag_name'], string[], string[], boolean]>([
  ['dtc, Walmart Attribution,, something new', [], ['PARTNER_TAG_WMT_ATTRIBUTION'], true],
  [[{ tag_name: 'Creator Connections Comm Adj' }, { tag_name: '' }], ['PARTNER_TAG_CC'], [], false],
  [
    ['Associates', 'cc', ' Attribution '],
    ['ASSOCIATES', 'CC', 'ATTRIBUTION'].map((tag) => `PARTNER_TAG_${tag}`),
    [],
    false,
  ],
  ['associates', [], [], false],
  ['wmt_affiliate_vantor', [], ['PARTNER_TAG_WMT_AFFILIATE_VANTOR'], false],
  [null, [], [], false],
])('reads the programmes in %j', (tag_name, Amazon, Walmart, isDtc) =>
  expect(programmeTags({ tag_name })).toEqual({ Amazon, Walmart, isDtc }),
)

// badges count only while hot_tags is empty. "toString" must not pass as a key that objects
// inherit.
it.each([
  [{ hot_tags: ['new', 'hot'] }, ['PARTNER_PUBLISHER_BADGE_NEW']],
  [{ hot_tags: [], badges: ['popular', 'toString'] }, ['PARTNER_PUBLISHER_BADGE_POPULAR']],
  [{ hot_tags: ['top_performer'], badges: ['new'] }, ['PARTNER_PUBLISHER_BADGE_TOP_PERFORMER']],
  [{}, []],
])('knows the badges of %j', (record, badges) => expect(getBadgeList(record)).toEqual(badges))
