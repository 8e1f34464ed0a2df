/*
 * Lists, orders, creates and changes a brand's commission rules, and supplies the choices for the
 * form that edits them. Default rules come from defaultRules, special ones from the stored
 * `rules`, and both pass through ruleRow on their way out. Creating and updating share fieldsOf
 * and timesOf to read the input, and `check` to refuse a rule that problemOf objects to. A rule's
 * position in the stored list matters, since sorting works by moving it there.
 */
import type {
  listAssociates,
  listCampaigns,
  listParentAsins,
  listWalmartAssociates,
} from '@/brand/commission/drawer/choices.api'
import type { listExpiredRules, listRules } from '@/brand/commission/rules/rules.api'
import type { PerformanceBonus } from '@/shared/commission/bonus'
import { actions, brand, now, page, refuse, type BrandCall, type Input } from '~sandbox/core'
import { campaignsOf, defaultRules } from '~sandbox/world/commission/rule-samples'
import {
  forRules,
  membersOf,
  modelAsked,
  parentsOf,
  problemOf,
  ruleAsked,
  ruleRow,
} from '~sandbox/world/commission/rules'
import { rules, rulesOf, statusOf, type Rule } from '~sandbox/world/commission/rules.records'

const isExpired = (rule: Rule) => statusOf(rule) === 'expired'
/**
 * The text 'now' stands for the server's present second; other input is read as a number.
 */
const timeOf = (input: Input, name: string) => (input.text(name) === 'now' ? now() : input.number(name))

/**
 * Also sets the status and the time of change, so a call that sends just new times must send
 * process_status too if the rule is to stay offline.
 */
const timesOf = (input: Input) => ({
  start: timeOf(input, 'start_timestamp'),
  end: timeOf(input, 'end_timestamp'),
  isOff: input.text('process_status') === 'offline',
  updated: now(),
})
const fieldsOf = (input: Input) => ({
  name: input.text('name'),
  aff_ba: input.text('aff_ba'),
  aff_ba_unit: input.text('aff_ba_unit') === 'ORIC' ? ('ORIC' as const) : ('%' as const),
  desc: input.text('desc'),
  bonus: input.raw<PerformanceBonus>('performance_bonus'),
})

/**
 * On an update, `before` hands problemOf the rule as it stood, next to the changed one.
 */
function check(call: BrandCall, rule: Rule, before?: Rule) {
  const problem = problemOf(call, rule, before)
  if (problem) refuse(1, problem)
}

/**
 * membersOf gives a row per channel, so a partner with three channels would appear three times
 * without the Set.
 */
const publishersOf = (call: BrandCall) =>
  [...new Set(membersOf(call).map(({ partner }) => partner))].map(({ uid, name }) => ({
    uid,
    nickname: name,
  }))

export default actions({
  'commissionRule/list': brand<typeof listRules>(
    forRules((call) => {
      const model = modelAsked(call)
      const rows = (all: Rule[]) =>
        all
          .filter((rule) => rule.model === model && !isExpired(rule) && call.input.allows('id', rule.id))
          .map((rule) => ruleRow(call, rule))
      return { normal: rows(defaultRules(call.brand)), special: rows(rulesOf(call.world, call.brand)) }
    }),
  ),

  'commissionRule/expire_list': brand<typeof listExpiredRules>(
    forRules((call) => {
      const model = modelAsked(call)
      const all =
        call.input.text('type') === 'normal' ? defaultRules(call.brand) : rulesOf(call.world, call.brand)
      // The filter makes a new array, so sorting it leaves the stored order alone. The rule that
      // ended last comes first.
      const found = all
        .filter((rule) => rule.model === model && isExpired(rule))
        .sort((one, other) => other.end - one.end)
      // Paging comes before ruleRow, so rows are built just for the page that is shown.
      const { data, total_size } = page(found, call.input)
      return { data: data.map((rule) => ruleRow(call, rule)), total_size }
    }),
  ),

  /** `sort` is the place among the running special rules of the model. */
  'commissionRule/sort_special': brand(
    forRules((call) => {
      const rule = ruleAsked(call)
      const others = rulesOf(call.world, call.brand).filter(
        (one) => one !== rule && one.model === rule.model && !isExpired(one),
      )
      // The place is looked up in a list without the moved rule. Moving A in A, B, C to place 1
      // finds C, and the result is B, A, C.
      const next = others[call.input.number('sort')]
      const all = call.world.get(rules)
      all.splice(all.indexOf(rule), 1)
      // The index of `next` is taken after the removal, because that may have shifted it by one. A
      // place past the end finds no neighbour and puts the rule last.
      all.splice(next ? all.indexOf(next) : all.length, 0, rule)
    }),
  ),

  'commissionRule/create_special': brand(
    forRules((call) => {
      const { world, input } = call
      // Each condition arrives as text with commas: '12,15,' becomes 12 and 15, and the empty
      // piece is dropped.
      const conditions = Object.entries(input.raw<Record<string, string>>('conditions') ?? {})
      const rule: Rule = {
        id: world.newId(),
        brand: call.brand.id,
        model: modelAsked(call),
        ...fieldsOf(input),
        ...timesOf(input),
        conditions: Object.fromEntries(
          conditions.map(([field, text]) => [field, text.split(',').filter(Boolean)]),
        ),
      }
      check(call, rule)
      world.get(rules).push(rule)
    }),
  ),

  /** The whole form, or only the times and the status. */
  'commissionRule/update_special': brand(
    forRules((call) => {
      const { input } = call
      const before = ruleAsked(call)
      if (before.isWhitelisted || isExpired(before)) refuse(1, 'This rule can no longer be changed')
      const isWhole = input.has('name')
      if (isWhole && modelAsked(call) !== before.model) refuse(1, 'This rule is of another model')
      // A copy, so that a refusal further down leaves the stored rule as it was.
      const conditions = { ...before.conditions }
      // Adds without repeats and never removes. It builds a new array, because the copied
      // conditions still share their arrays with the stored rule.
      const grow = (field: string, added: string[]) => {
        if (added.length) conditions[field] = [...new Set([...(conditions[field] ?? []), ...added])]
      }
      // A rule that excludes mediums gets the added ones on its exclusion list; otherwise they
      // join the included ones.
      grow(conditions.medium_not ? 'medium_not' : 'medium', input.list('add_mediums'))
      grow('publisher', input.list('add_publisher'))
      // Without a name in the input, the false value spreads to nothing and the former name, rate
      // and bonus stay.
      const rule = { ...before, ...(isWhole && fieldsOf(input)), ...timesOf(input), conditions }
      // A rule may be ended before it has begun.
      if (input.text('end_timestamp') !== 'now') check(call, rule, before)
      // Writes into the stored object itself, so the rule keeps its place in the order.
      Object.assign(before, rule)
    }),
  ),

  'datafeed/amazon_parent_asin_list': brand<typeof listParentAsins>((call) => {
    const found = parentsOf(call).filter((one) =>
      call.input.finds('keywords', one.parent_asin, ...one.variants),
    )
    const { data, page_num, total_page } = page(found, call.input)
    // On page 1 of 3 there is more to load; on page 3 of 3 there is not.
    return { list: data, has_more: page_num < total_page }
  }),

  'amazon_acc_v2/sub_account_campaign_list': brand<typeof listCampaigns>(({ brand, input }) =>
    page(
      campaignsOf(brand).filter((one) => input.finds('keywords', one.campaign_name, one.campaign_id)),
      input,
    ),
  ),

  'medium/associate_publisher_set_commission': brand<typeof listAssociates>(publishersOf),

  'medium/walmart_associate_publisher_set_commission': brand<typeof listWalmartAssociates>((call) => ({
    channel: membersOf(call).map(({ channel }) => ({ channel_id: channel.id, channel_title: channel.title })),
    publisher: publishersOf(call),
  })),
})
