/*
 * Checks how categories and regions are read from the several shapes a record may hold them in,
 * and how a long list is cut down to five entries.
 */
import { expect, it } from 'vitest'
import { getDisplayCategories, getRegions, percentOf, topShares } from './shares'

const names = (shares: { name: string }[]) => shares.map(({ name }) => name).join()
const [home, garden, kitchen] = ['家居', '园艺', '厨房'] as const

// The plain list steps in only when no share is in the reader's script. In the second row one of
// two names is Chinese, so the shares stay, sorted with 0.8 before 0.2.
it.each([
  ['en', { category_ratio: [{ name: home, ratio: 1 }], category_list: ['Home'] }, 'Home'],
  [
    'en',
    {
      category_ratio: [
        { name: home, ratio: 0.2 },
        { name: 'Garden', ratio: 0.8 },
      ],
      category_list: ['Home'],
    },
    `Garden,${home}`,
  ],
  [
    'zh',
    { category_ratio: [{ name: 'Home', ratio: 1 }], category_list: [garden, kitchen] },
    `${garden},${kitchen}`,
  ],
  ['zh', { category_ratio: ['Home', 'Garden'], category_list: [] }, 'Home,Garden'],
  ['en', { category_ratio: null, category_list: ['Home'] }, 'Home'],
  ['en', {}, ''],
])('%s readers find categories they can read in %j', (language, record, expected) =>
  expect(names(getDisplayCategories(record, language))).toBe(expected),
)

it('names regions by code or name, whichever the server sent', () => {
  expect(getRegions({ target_region_ratio: ['US', { code: 'GB', name: 'United Kingdom' }] })).toMatchObject([
    { code: 'US', name: 'US' },
    { code: 'GB', name: 'United Kingdom' },
  ])
  // An empty first list counts as none, so the country becomes both code and name, and percent the
  // ratio.
  expect(
    getRegions({ target_region_ratio: [], region_distribution: [{ country: 'US', percent: 0.4 }] }),
  ).toEqual([{ code: 'US', name: 'US', ratio: 0.4 }])
})

// Five shares pass untouched. Of six, the last two are summed: 0.1 + 0.05 gives 15.0 percent,
// though the six add up to 1.35.
it('gathers what is beyond five shares, however much they add up to', () => {
  const shares = [0.5, 0.4, 0.2, 0.1, 0.1, 0.05].map((ratio, place) => ({ name: `${place}`, ratio }))
  expect(topShares(shares.slice(1), 'Other')).toEqual(shares.slice(1))
  const top = topShares(shares, 'Other')
  expect(names(top)).toBe('0,1,2,3,Other')
  expect(percentOf(top[4]!)).toBe('15.0')
})
