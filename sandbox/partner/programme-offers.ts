/*
 * Puts together what a partner is told of one brand's programme: its commission rules, running
 * campaigns, traffic sources, search keywords and policies. offersOf is the way in; it spreads the
 * result of commissions into the answer and sets the lists beside it. The brand of the entry picks
 * the data, and the partner's own relations in it decide which special rules are shown.
 */
import { omitBy, pick, uniq } from 'es-toolkit'
import { rateText } from '@/shared/commission/rule'
import type { World } from '~sandbox/core'
import { countries, currencyOf } from '~sandbox/core/lists'
import { coverOf, ongoingCampaigns } from '~sandbox/world/campaigns/campaigns.records'
import type { Entry } from '~sandbox/world/catalogue/catalogue'
import { defaultRules } from '~sandbox/world/commission/rule-samples'
import { isMeantFor, rulesOf, statusOf } from '~sandbox/world/commission/rules.records'
import { ppcKeywords } from '~sandbox/world/commission/tools.records'

/** Whom else a rule names is not a partner's business. */
const BRANDS_OWN = /^(medium|publisher|partner_group|acc_campaign)/

/**
 * Splits the brand's special rules into active and expired ones and adds the default terms.
 */
function commissions(world: World, { brand, programme, mine }: Entry) {
  // Only adopted relations count when a rule is tested for whom it is meant, so a pending
  // application opens no special rule.
  const approved = mine.filter(({ status }) => status === 'adopt')
  // Rules paid by cpi or cpc and rules switched off drop out here, before the split by status, and
  // so reach neither list.
  const rules = rulesOf(world, brand).filter(
    (rule) => !['cpi', 'cpc'].includes(rule.model) && !rule.isOff && isMeantFor(rule, approved),
  )
  // A rule whose status is neither active nor expired is told nowhere. Conditions lose the fields
  // whose names begin with one of the BRANDS_OWN words, and a bonus is passed on only while its
  // own status is set.
  const told = (status: string) =>
    rules
      .filter((rule) => statusOf(rule) === status)
      .map((rule) => ({
        id: String(rule.id),
        name: rule.name,
        desc: rule.desc,
        aff_ba: rateText(rule, currencyOf(brand.currency).sign),
        aff_ba_unit: rule.aff_ba_unit,
        updated_timestamp: rule.updated,
        conditions: omitBy(rule.conditions, (_, field) => BRANDS_OWN.test(field)),
        performance_bonus: rule.bonus?.status ? rule.bonus : undefined,
        start_timestamp: String(rule.start),
        end_timestamp: String(rule.end),
        start_time: '',
        end_time: '',
      }))
  // The start comes from the first default rule, so defaultRules must give at least one. The
  // description and union_id vary with the brand's id: brand 10 gets the text and '71', brand 11
  // gets no text and '12'.
  return {
    default_sale: programme.per_sale,
    default_commission: {
      start_timestamp: String(defaultRules(brand)[0]!.start),
      end_timestamp: '0',
      start_time: '',
      end_time: '',
      desc: brand.id % 2 ? '' : '<p>Counts for everything that no other rule names.</p>',
    },
    special_commission: told('active'),
    expired_commission: told('expired'),
    union_id: brand.id % 5 ? '12' : '71',
  }
}

/**
 * Gives one row for each ongoing campaign of the brand, with amounts turned from the stored fields
 * into numbers.
 */
const campaigns = (world: World, { brand }: Entry, origin: string) =>
  ongoingCampaigns(world, brand.id).map((campaign) => {
    const { fields, tasks, created } = campaign
    // May be missing, and then image stays empty too. A path is completed with the origin, while
    // an address that is already whole keeps its own host.
    const cover = coverOf(world, campaign)
    // A task's platform can hold several values joined by commas: '1,2' and '2,3' give 1, 2 and 3
    // once each. A country_id that is not in the list adds nothing to country, so no empty name
    // ends up between the commas.
    return {
      ...pick(fields, ['id', 'name', 'gender', 'currency_id', 'start_time', 'end_time']),
      image: cover && new URL(cover, origin).href,
      content_platforms: uniq(tasks.flatMap(({ platform }) => String(platform).split(','))),
      content_format: uniq(tasks.flatMap(({ format }) => format)),
      country: fields.location
        .flatMap(({ country_id }) => countries.find(({ id }) => id === Number(country_id))?.name_en ?? [])
        .join(','),
      pay_per_content_amount_lower: Number(fields.pay_per_content_amount_lower),
      pay_per_content_amount_upper: Number(fields.pay_per_content_amount_upper),
      cps_type: String(fields.cps_type),
      cps_lower: Number(fields.cps_lower),
      cps_upper: Number(fields.cps_upper),
      gift_card_amount: Number(fields.gift_card_amount_upper),
      free_product_enable: Number(fields.free_product_enable),
      created_time: created,
      is_can_apply: 1,
    }
  })

/** What a programme tells beside the brand itself. Pictures have whole addresses, as partners take them elsewhere. */
export const offersOf = (world: World, entry: Entry, origin: string) => ({
  ...commissions(world, entry),
  campaign_list: campaigns(world, entry, origin),
  traffic_source: [
    { title: 'Content sites and blogs', status: '1', notes: '' },
    { title: 'Newsletters', status: '1', notes: 'Show us the first one before you send it.' },
    { title: 'Cashback and loyalty', status: '0', notes: '' },
  ],
  ppc_keyword: world
    .get(ppcKeywords)
    .filter(({ brand }) => brand === entry.brand.id)
    .map(({ keywords, status, notes }) => ({ keywords, status, notes })),
  policies:
    entry.brand.id === 11842
      ? [{ title: 'Returns', content: '<p>Orders can come back for <b>30 days</b>.</p>' }]
      : [],
})
