/*
 * Tests the pure helpers behind the developer docs pages: masking, scope selection, form rows,
 * written examples, postback settings and token lists. They work on small literal values, without
 * rendering or requests. Many cases are tables in which each row is one input with its expected
 * result.
 */
import { describe, expect, it } from 'vitest'
import { emptyRow, problemOf, rowsOf } from './credentials/rows'
import { added, chosenTree, dropped } from './credentials/scopes'
import { writeExample } from './partnerApi/example'
import { newSetting, savedFields, settingOf, withStatus } from './postbacks/setting'
import { maskCredential, maskToken } from './reference/masks'
import { findTokens, tokenRows } from './tokens/tokens'

// Covers both sides of the length limits: six characters stay whole in maskToken and seven are
// masked. The number of stars doesn't follow the number of hidden characters: 'abcdefg' hides one
// behind four stars.
it.each([
  [maskToken, 'abcdef', 'abcdef'],
  [maskToken, 'abcdefg', 'abc****efg'],
  [maskCredential, '', ''],
  [maskCredential, '12345678', '12345678'],
  [maskCredential, '1234567890', '1234********7890'],
])('masks a secret (%#)', (mask, value, shown) => expect(mask(value)).toBe(shown))

describe('chosen scopes', () => {
  const node = (scope: string, ...keys: string[]) => ({
    scope,
    title: scope,
    children: keys.map((key) => ({ scope: key, title: key })),
  })
  const tree = [node('a', 'a1', 'a2'), node('b', 'b1'), node('c')]
  // Splitting an empty text gives one empty string, so the filter is needed to turn '' into an
  // empty list.
  const keys = (text: string) => text.split(' ').filter(Boolean)

  // The first case adds nothing, yet the group `a` appears because its scope a1 is already chosen.
  // In the second, `old` is not in the tree and is still kept.
  it.each([
    ['a1', '', 'a1 a'],
    ['old b', 'a2 c', 'old b a2 c a'],
  ])('"%s" with "%s" is "%s"', (chosen, more, result) =>
    expect(added(tree, keys(chosen), keys(more))).toEqual(keys(result)),
  )

  // A group goes with its last scope: dropping a1 leaves 'a a2', dropping both leaves nothing. The
  // last case drops `old`, which has no node in the tree, so dropped() has to make up a node for
  // it.
  it.each([
    ['a a1 a2', 'a1', 'a a2'],
    ['a a1 a2', 'a1 a2', ''],
    ['a a1 b b1', 'a', 'b b1'],
    ['old b a a1', 'a1', 'old b'],
    ['old c', 'old', 'c'],
  ])('"%s" without "%s" is "%s"', (chosen, gone, result) =>
    expect(dropped(tree, keys(chosen), keys(gone))).toEqual(keys(result)),
  )

  it('shows no scopes under a group that is stored without any', () =>
    expect(chosenTree(tree, ['a'])).toEqual([node('a')]))
})

it("makes the form's rows from a credential's grants", () => {
  const credential = { id: 1, token: '', secret: '', is_main: 'N' }
  const grant = { sitename: '', has_full_permission: false, scopes: ['a'] }
  // Objects list integer-like keys in ascending order, so the brands come out as 7, 55, 102
  // whatever order they are written in.
  const rows = rowsOf({ ...credential, scopes: { 102: grant, 7: grant, 55: grant } })
  expect(rows.map(({ merchantId }) => merchantId)).toEqual(['7', '55', '102'])
  // Without the middle row, keys 1 and 3 remain. Counting rows would give 3 again; the highest key
  // plus one gives 4.
  expect(emptyRow(rows.toSpliced(1, 1)).key).toBe(4)
  expect(rowsOf(credential)).toEqual([{ key: 1, scopes: [] }])
  // The first faulty row decides the message: it has a brand but no scopes, so the second row's
  // lack of a brand is not reported.
  expect(problemOf([{ key: 1, merchantId: '7', scopes: [] }, emptyRow()])).toBe(
    'Choose at least one permission',
  )
})

describe('an example', () => {
  const data = {
    list: [
      { site_desc: 'A & B', currency: 'USD' },
      { site_desc: '', currency: 'EUR' },
    ],
  }

  // Leaving out the last field of a record must not leave a comma behind, or JSON.parse would
  // throw.
  it('is JSON also without the last field of its records', () =>
    expect(JSON.parse(writeExample({ msg: 'ok', data }, ['currency']).json)).toEqual({
      status: { code: 0, msg: 'ok' },
      data: { list: [{ site_desc: 'A & B' }, { site_desc: '' }] },
    }))

  // The bare form has no XML declaration and repeats `list` for each record instead of wrapping
  // records in `item`. Line breaks and indentation are stripped before comparing, so only the
  // elements and the escaped ampersand count.
  it.each([
    [
      { hyphenated: ['site_desc'] },
      '<?xml version="1.0" encoding="utf-8"?>',
      '<list><item><site-desc>A &amp; B</site-desc></item><item><site-desc></site-desc></item></list>',
    ],
    [
      { isBare: true },
      '',
      '<list><site_desc>A &amp; B</site_desc></list><list><site_desc></site_desc></list>',
    ],
  ])('is XML in the form %j', (xml, start, list) =>
    expect(writeExample({ msg: 'ok', data, xml }, ['currency']).xml.replace(/\n */g, '')).toBe(
      `${start}<root><status><code>0</code><msg>ok</msg></status><data>${list}</data></root>`,
    ),
  )
})

describe('a postback', () => {
  const stored = { event_type: 'Transaction', delivery_type: 'GET', link_url: 'u', edit_mode: 2, site_id: 70 }

  // toMatchObject checks just the fields named in each row. A stored site_id of 70 is sent as text
  // with site_type 0, while a stored '0' gives site_type 1, like a new setting.
  it.each([
    [
      newSetting(),
      { id: '', site_type: 1, site_id: 0, mids: '', edit_mode: 1, parameters_select: '["All"]' },
    ],
    [
      settingOf('9', { ...stored, mids: [{ m_id: 1 }, { m_id: '2' }] }),
      { id: '9', site_type: 0, site_id: '70', mids: '1,2', edit_mode: 2, parameters_select: '[]', url: 'u' },
    ],
    [settingOf('9', { ...stored, site_id: '0' }), { site_type: 1, site_id: 0 }],
  ])('is saved whole (%#)', (setting, sent) =>
    expect(savedFields(setting, 'code')).toMatchObject({ token: 'code', ...sent }),
  )

  it('has no other status beside "All"', () => expect(withStatus(['Pending'], 'All', true)).toEqual(['All']))
})

it('lists the token for all channels first, and tells "not applied" from "pending"', () => {
  expect(tokenRows({ QX2: 'b', QX1: '', 'All Channels': 'a' }).map(({ token }) => token)).toEqual(['a', 'b'])
  // Status 0 and status null must stay apart: 'none' finds only the null row and '0' only the zero
  // row. The empty record matches neither search, and 'qx' finds QX2 regardless of case.
  const rows = [{ medium_id: 'QX1', status: 0 }, { medium_id: 'QX2', status: null }, {}]
  expect(findTokens(rows, 'qx', 'none')).toEqual([rows[1]])
  expect(findTokens(rows, '', '0')).toEqual([rows[0]])
})
