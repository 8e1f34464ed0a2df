import { expect, test } from 'vitest'
import { findingsOf } from './findings'
import type { ProductQuickResult } from './quick.api'

const mug = { id: 1, m_id: 7, name: 'Mug' }

test.each<[ProductQuickResult, object]>([
  [{ platform: 'dtc' }, { isNothing: true, platform: '' }],
  [
    { match_type: 'fuzzy', product: [mug] },
    { isNothing: false, items: [{ isSuggested: false, isPartnered: true }] },
  ],
  [
    { match_type: 'exact', product: mug, suggestions: [mug] },
    { isOnlySimilar: false, items: [{}, { isSuggested: true }] },
  ],
  [
    { suggestions: [mug], extendData: { applyStatus: { notJoin: [7] } } },
    { isOnlySimilar: true, items: [{ isPartnered: false }] },
  ],
])('what %j shows', (answer, shown) => expect(findingsOf(answer)).toMatchObject(shown))
