import { describe, expect, it } from 'vitest'
import type { PartnerUserInfo } from '@/core/session/records'
import { commissionText, isRestricted, signOfCode } from './partnerRules'

const currencies = [
  { id: 1, simple_name: 'USD', sign: '$' },
  { id: 2, simple_name: 'EUR', sign: '€' },
]

it.each([
  [['percent', 12.5], '12.5%'],
  [['percent', '12.50', 1, true], '12%'],
  [['fixed', '7.90'], '$7.90'],
  [['fixed', '7.90', 2, true], '€7'],
  [['fixed', 5, 99], ''],
] as const)('a commission of %o reads %s', ([unit, value, id, isWhole], expected) => {
  expect(commissionText(currencies, unit, value, id, isWhole)).toBe(expected)
})

it('shows the code of a currency whose sign is not known', () => {
  expect(['EUR', 'SEK'].map((code) => signOfCode(currencies, code))).toEqual(['€', 'SEK'])
})

describe('a restricted account', () => {
  const account = {
    is_feature_restricted: 1,
    feature_restricted_whitelist_mids: { 11842: '61842' },
  } as unknown as PartnerUserInfo

  it.each([
    ['mid', 61842, false],
    ['mid', '11842', true],
    ['brandId', 11842, false],
    ['brandId', 61842, true],
  ] as const)('by %s %s: %s', (by, id, expected) => {
    expect(isRestricted(account, by, id)).toBe(expected)
    expect(isRestricted({ ...account, is_feature_restricted: '0' }, by, id)).toBe(false)
  })
})
