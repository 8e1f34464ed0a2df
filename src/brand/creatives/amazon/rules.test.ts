/*
 * Follows store rules from stored form to draft and back to the fields that are saved, and checks
 * the splitting of typed ASINs and the faults of a draft.
 */
import { expect, it } from 'vitest'
import { ruleDraft, ruleFaults, ruleFields, splitAsins } from './rules'

it('splits at commas of both widths, blanks and lines, and keeps what repeats', () => {
  // The last comma leaves an empty piece, which is dropped.
  expect(splitAsins(' b01, b02，B03\r\nb01\t,').map(({ asin }) => asin)).toEqual(['B01', 'B02', 'B03', 'B01'])
})

it.each([
  ['WHITELIST', 'PART', 'B0OLD00001', ''],
  ['PART', 'PART', 'B0OLD00001', ''],
  ['CONFIG_ALL_ASINS', 'ALL', '', 'Fennick'],
  ['PART_ALL', 'PART_ALL', 'B0OLD00001', 'Fennick'],
])('saves a rule of type %s as %s', (stored, type, list_include, product_brand_setting) => {
  // `list_include` is empty, so the ASINs must come from `asin_list`. Each case has both ASINs and
  // a brand, which shows what its mode leaves out.
  const draft = ruleDraft({
    type: stored,
    list_include: [],
    asin_list: ['B0OLD00001'],
    list_exclude: [{ asin: 'B0OUT00001', type: '1' }],
    product_brand_setting: ' Fennick ',
  })
  expect(ruleFields(draft)).toEqual({ type, list_include, list_exclude: 'B0OUT00001', product_brand_setting })
})

it('gives a blacklist no mode, and checks the ASINs to promote only in theirs', () => {
  expect(ruleDraft({ type: 'BLACKLIST' })).toMatchObject({ isPart: false, isAll: false })
  // The first has only seven characters; the second has ten but doesn't begin with B.
  const lists = { list_include: ['B0SHORT'], list_exclude: ['A012345678'] }
  expect(ruleFaults(ruleDraft({ type: 'ALL', ...lists }))).toEqual({
    brands: true,
    include: false,
    exclude: true,
  })
  expect(ruleFaults(ruleDraft({ type: 'PART', ...lists }))).toEqual({
    brands: false,
    include: true,
    exclude: true,
  })
})
