/*
 * Checks how a partner's rules are grouped by payment model, and which query leads to a single
 * rule.
 */
import { expect, test } from 'vitest'
import type { PartnerRules } from '../records'
import { modelsWithRules, rulePage, rulesOfModel } from './rules'

/**
 * The name carries the business type, so the expected lists show which rule landed where.
 */
const rule = (business_type?: string | number) => ({
  name: `of ${business_type}`,
  business_type,
  aff_ba: 1,
  aff_ba_unit: '%',
})

// "cps" is listed even when empty, and a rule without a type belongs to it. Normal rules come
// before special ones, whatever their order in the record.
test.each<[PartnerRules, Record<string, string[]>]>([
  [{ commission_rules: [rule(), rule('5'), rule(4)] }, { cps: ['of undefined'], cpc: ['of 5'] }],
  [{ cpc: { normal: [], special: [] } }, { cps: [] }],
  [
    { commission_rule_list: [rule(5)], cpc: { normal: [] } },
    { cps: [], cpc: [] },
  ],
  [
    { creator_vantor: { special: [rule(4)], normal: [rule(2)] } },
    { cps: [], creator_vantor: ['of 2', 'of 4'] },
  ],
])('rules by model: %j', (partner, expected) => {
  const names = modelsWithRules(partner).map((model) => [
    model,
    rulesOfModel(partner, model).map(({ name }) => name),
  ])
  expect(Object.fromEntries(names)).toEqual(expected)
})

// Without a type or rule_type the model is "cps"; listType appears only where the rule has a type.
test.each([
  [
    { business_type: 4, rule_type: 'basic', type: 'special' },
    { norm_type: 'walmart_associate', listType: 'special' },
  ],
  [{ business_type: 1, rule_type: 'cps_associate' }, { norm_type: 'associate' }],
  [{}, { norm_type: 'cps' }],
])('%j is kept in %j', (one, query) => expect(rulePage(one).query).toEqual(query))
