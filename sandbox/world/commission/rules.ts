/*
 * Finds the commission rules that a brand's requests ask for, checks rules before they are stored
 * and shapes them for display. `problemOf` returns the first problem as a text, or undefined, and
 * leaves refusing to its caller. `ruleRow` translates the stored form, with `conditionsOf` adding
 * names to the bare ids. `forRules` runs the scope check before the wrapped action.
 */
import {
  type CommissionModel,
  type CommissionRule,
  type RuleConditions,
  models,
  rateFault,
} from '@/shared/commission/rule'
import { channels, checkScope, partners, productsOf, refuse, type BrandCall } from '~sandbox/core'
import { groupsOf } from '../account/groups.records'
import { everyone } from '../partners/partners'
import { campaignsOf } from './rule-samples'
import { rulesOf, statusOf, type Rule } from './rules.records'

/** Wraps an action that only those may call who may see the rules. */
export const forRules =
  <Result>(run: (call: BrandCall) => Result) =>
  (call: BrandCall) => {
    checkScope(call, 'view_commission_rules')
    return run(call)
  }

/**
 * All fields of a model must match the request, compared as text. The first match in the order of
 * `models` wins.
 */
export const modelAsked = ({ input }: BrandCall) =>
  (Object.keys(models) as CommissionModel[]).find((model) =>
    Object.entries(models[model].field).every(([name, value]) => input.text(name) === String(value)),
  ) ?? refuse(1, 'There is no such commission model')

/**
 * The search stays within the signed-in brand's rules, so the id of another brand's rule is
 * refused too.
 */
export const ruleAsked = ({ world, brand, input }: BrandCall, field = 'id') =>
  rulesOf(world, brand).find(({ id }) => id === input.number(field)) ?? refuse(1, 'This rule does not exist')

export const membersOf = (call: BrandCall) =>
  everyone(call).filter(({ relation }) => relation?.status === 'adopt')

/**
 * Lists each parent once with its SKUs: R and S under P, and T under Q, give P with two variants
 * and Q with one.
 */
export function parentsOf({ world, brand }: BrandCall) {
  const products = productsOf(world, { brand: brand.id, feed: 'amazon' })
  return [...new Set(products.map(({ parent_asin }) => parent_asin))].map((parent_asin) => ({
    parent_asin,
    variants: products.filter((one) => one.parent_asin === parent_asin).map(({ sku }) => sku),
  }))
}

/** Why a rule can't be stored. A rate that is in force already isn't held to the floor. */
export function problemOf(call: BrandCall, rule: Rule, before?: Rule) {
  // A floor of 0 switches the check off. With a floor of 5, a rule stored at '3' can be saved
  // again with '3', but a change to '4' is turned down. The rates are compared as texts, so '3.0'
  // already counts as a change.
  const floor = rule.model === 'cps' && rule.aff_ba !== before?.aff_ba ? call.brand.floor : 0
  if (!rule.name) return 'A rule needs a name'
  if (rateFault(rule.aff_ba, rule.aff_ba_unit)) return 'This is no valid commission'
  if (floor && (rule.aff_ba_unit !== '%' || Number(rule.aff_ba) < floor))
    return `The commission must be at least ${floor}%`
  // Written as a negated comparison so that NaN fails as well; `start <= 0` would let it through.
  if (!(rule.start > 0 && rule.end > 0)) return 'A rule needs a start and an end'
  if (rule.end < rule.start) return 'The end lies before the start'

  const members = membersOf(call)
  // Only these four conditions, and their `_not` forms, are held against the programme. Other
  // fields, such as SKUs or coupons, are just checked for being empty.
  const own: Record<string, unknown[]> = {
    medium: members.map(({ channel }) => channel.id),
    publisher: members.map(({ partner }) => partner.uid),
    partner_group: groupsOf(call.world, call.brand.id).map(({ id }) => id),
    acc_campaign: campaignsOf(call.brand).map(({ campaign_id }) => campaign_id),
  }
  for (const [field, values] of Object.entries(rule.conditions)) {
    // `medium_not` is looked up as `medium`, and so on. Values that the rule had before are
    // allowed too, so a rule that names a channel which has since left can still be edited.
    const known = own[field.replace('_not', '')]?.map(String).concat(before?.conditions[field] ?? [])
    const stranger = known && values.find((value) => !known.includes(value))
    if (stranger) return `${stranger} does not belong to your programme`
    if (!values.length) return `The condition ${field} is empty`
  }
}

function conditionsOf(call: BrandCall, { conditions }: Rule): RuleConditions {
  const { customer_type, parent_asin, parent_asin_not, acc_campaign, ...lists } = conditions
  const { world, brand } = call
  // A missing condition stays undefined. An ASIN without products of its own keeps its place in
  // the list, but has no variants.
  const parents = (asins?: string[]) =>
    asins && {
      parent_asin: asins,
      variants: asins.map(
        (asin) => parentsOf(call).find((one) => one.parent_asin === asin) ?? { parent_asin: asin },
      ),
    }
  // Names stand beside the ids in the same order, and an id that is not found is shown in place of
  // its name. The client gets a single customer type, the first.
  return {
    ...lists,
    customer_type: customer_type?.[0],
    parent_asin: parents(parent_asin),
    parent_asin_not: parents(parent_asin_not),
    acc_campaign: acc_campaign && {
      acc_campaign,
      list: campaignsOf(brand).filter(({ campaign_id }) => acc_campaign.includes(campaign_id)),
    },
    medium_name: (lists.medium ?? lists.medium_not)?.map(
      (id) => world.get(channels).find((one) => one.id === Number(id))?.title ?? id,
    ),
    publisher_name: (lists.publisher ?? lists.publisher_not)?.map(
      (uid) => world.get(partners).find((one) => one.uid === Number(uid))?.name ?? uid,
    ),
    partner_group_name: lists.partner_group?.map(
      (id) => groupsOf(world, brand.id).find((one) => one.id === Number(id))?.name ?? id,
    ),
  }
}

/**
 * A rule without conditions gets undefined instead of an object full of empty fields. The status
 * of a bonus is stored as a boolean and sent as 1 or 0.
 */
export const ruleRow = (call: BrandCall, rule: Rule): CommissionRule => ({
  id: rule.id,
  name: rule.name,
  aff_ba: rule.aff_ba,
  aff_ba_unit: rule.aff_ba_unit,
  start_timestamp: rule.start,
  end_timestamp: rule.end,
  desc: rule.desc,
  process_status: statusOf(rule),
  can_edit_end_time: statusOf(rule) !== 'expired',
  is_white_asin_commission: Boolean(rule.isWhitelisted),
  conditions: Object.keys(rule.conditions).length ? conditionsOf(call, rule) : undefined,
  performance_bonus: rule.bonus && { ...rule.bonus, status: rule.bonus.status ? 1 : 0 },
})
