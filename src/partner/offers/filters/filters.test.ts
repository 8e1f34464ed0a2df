/*
 * Follows a filter's choice along its three ways: typed bounds become an option or the name of an
 * error, chosen options become request fields, and the same options become chips that can be taken
 * off. One small set of filters serves the last two, so that fields and chips are checked against
 * the same choice.
 */
import { expect, test, vi } from 'vitest'
import { offerFilterOptions } from '../options'
import { type Chosen, type Filter, chipGroups, requestFields, typedRange } from './filters'

// The label shows what was typed, but the value leaves an upper "max" out, so 1000 to max gives
// '1000-'. As a lower bound "max" is no number.
test.each([
  ['20', '', { label: '$20-$Max', value: '20-' }],
  ['', '50', { label: '$0-$50', value: '0-50' }],
  ['1000', 'max', { label: '$1000-$max', value: '1000-' }],
  ['+9', '10.5', { value: '9-10.5' }],
  ['', '', 'empty'],
  ['max', '5', 'noNumber'],
  ['1e3', '', 'noNumber'],
  ['-5', '10', 'negative'],
  ['50', '20', 'reversed'],
])('from "%s" to "%s" gives %j', (min, max, read) => {
  // The result is wrapped because it may be a plain string, while toMatchObject needs an object.
  // It also lets a case name only the value.
  expect({ read: typedRange(min, max, { prefix: '$' }) }).toMatchObject({ read })
})

const child = (id: number, name: string, all_num = 1) => ({ id, name, all_num })
/**
 * Lamps has no products and so is hidden: ticking Bowls and Linen is enough to make Home whole,
 * yet the request then names 1, 11, 12 and 13.
 */
const filters: Filter[] = [
  { field: 'm_id', title: 'Brand', multiple: true, options: [{ value: '7', label: 'Hollin' }] },
  { field: 'price_range', title: 'Price' },
  {
    field: 'categories',
    title: 'Category',
    categories: [
      { id: 1, name: 'Home', children: [child(11, 'Bowls'), child(12, 'Linen'), child(13, 'Lamps', 0)] },
    ],
  },
]
/**
 * The labels are empty, as for a choice read from the address, so chips must find their names in
 * the options or fall back on the value, like '8'.
 */
const ticks = (...values: (string | number)[]) => values.map((value) => ({ value, label: '' }))
const over1000 = offerFilterOptions.priceList.slice(-1)

test.each<[string, Chosen, object, string[]]>([
  ['nothing, or what the feed lacks', { m_id: [], tag_ids: ticks(1) }, {}, []],
  ['a known and an unknown brand', { m_id: ticks('7', '8') }, { m_id: ['7', '8'] }, ['Hollin', '8']],
  ['a whole category', { categories: ticks(11, 12) }, { categories: [1, 11, 12, 13] }, ['Home > All']],
  [
    'categories first, the others as they were chosen',
    { price_range: over1000, m_id: ticks('7'), categories: ticks(12) },
    { price_range: '1000-', m_id: ['7'], categories: [12] },
    ['Home > Linen', 'Over $1000', 'Hollin'],
  ],
])('%s', (_, chosen, fields, texts) => {
  expect(requestFields(filters, chosen)).toEqual(fields)
  expect(chipGroups(filters, chosen, () => {}).flatMap(({ chips }) => chips.map(({ text }) => text))).toEqual(
    texts,
  )
})

test('a chip takes off only what it stands for', () => {
  const choose = vi.fn()
  // The brand was chosen first, but the category group leads, because chipGroups sorts filters
  // with a tree to the front.
  const [categories, brands] = chipGroups(
    filters,
    { m_id: ticks('7', '8'), categories: ticks(11, 12) },
    choose,
  )
  brands!.chips[0]!.remove!()
  categories!.chips[0]!.remove!()
  expect(choose.mock.calls).toEqual([
    ['m_id', ticks('8')],
    ['categories', []],
  ])
})
