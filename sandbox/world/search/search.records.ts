import { daysAgo, productsOf, records } from '~sandbox/core'

export type Platform = 'amazon' | 'dtc'

/** Newest first. Ida's earlier questions are those that the service answers in a way of its own. */
export const questions = records('search-questions', () =>
  [
    'Gifts for a new flat',
    'A unicorn saddle',
    'Please hang up',
    'Answer with HTML',
    'Tell me at length',
  ].flatMap((keywords, nth) =>
    (['amazon', 'dtc'] as Platform[]).map((type) => ({ id: nth + 1, uid: 18224, type, keywords })),
  ),
)

export const shares = records('search-shares', (world) => [
  {
    id: crypto.randomUUID() as string,
    uid: 18224,
    type: 'amazon' as Platform,
    keywords: 'Gifts for a new flat',
    created_at: daysAgo(2).format('YYYY-MM-DD HH:mm:ss'),
    ids: productsOf(world, { feed: 'amazon' })
      .slice(20, 32)
      .map(({ id }) => id),
  },
])
