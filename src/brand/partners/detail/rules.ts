import { formatTime } from '@/core/format'
import { isSet } from '@/core/session/records'
import type { PartnerRule, PartnerRules, RuleModel } from '../records'

const businessTypes: Record<RuleModel, number[]> = { cps: [0, 1], creator_vantor: [2, 3], cpc: [5] }

/** The commission tab's own answer has the list as `commission_rules`, and is newer than the record's. */
const ofType = (partner: PartnerRules, model: RuleModel) =>
  (partner.commission_rules ?? partner.commission_rule_list ?? []).filter(({ business_type }) =>
    businessTypes[model].includes(Number(business_type ?? 0)),
  )

/** The server's own grouping holds where there is one, even an empty one. */
export function rulesOfModel(partner: PartnerRules, model: RuleModel) {
  const { normal, special } = partner[model] ?? {}
  return normal || special ? [...(normal ?? []), ...(special ?? [])] : ofType(partner, model)
}

export const modelsWithRules = (partner: PartnerRules) =>
  (Object.keys(businessTypes) as RuleModel[]).filter(
    (model) => model === 'cps' || rulesOfModel(partner, model).length || ofType(partner, model).length,
  )

const byBusinessType: Record<string, string> = { 3: 'associate', 4: 'walmart_associate', 5: 'cpc' }
const byRuleType: Record<string, string> = { cpi: 'cpi', cps_associate: 'associate' }

/** The list of the rules page that holds the rule. */
export const rulePage = ({ business_type, rule_type = '', type }: Partial<PartnerRule>) => ({
  name: 'tools_rules' as const,
  query: {
    norm_type: byBusinessType[String(business_type)] ?? byRuleType[rule_type] ?? 'cps',
    ...(type && { listType: type }),
  },
})

export const isDefault = ({ is_default, type }: Partial<PartnerRule>) =>
  isSet(is_default) || type === 'normal'

/** The default counts until it is changed, whatever end it has. */
export function periodOf(rule: Partial<PartnerRule>) {
  const [start, end] = [rule.start_timestamp, rule.end_timestamp].map(
    (time) => Number(time) && formatTime(Number(time), 'YYYY-MM-DD'),
  )
  const isOpen = isDefault(rule) && Number(rule.end_timestamp) * 1000 > Date.now()
  return `${start || '-'}${end ? ` ~ ${isOpen ? '' : end}` : ''}`
}
