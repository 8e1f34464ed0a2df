import { omitBy } from 'es-toolkit'
import { rateText } from '@/shared/commission/rule'
import { isMeantFor, rulesOf, statusOf } from '~sandbox/brand/commission/rules.records'
import { ppcKeywords } from '~sandbox/brand/commission/tools.records'
import { daysAgo, inDays, type World } from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import type { Entry } from './catalogue'

const running = (from: number, to: number) => ({
  start_time: daysAgo(from).unix(),
  end_time: inDays(to).unix(),
})

/** Whom else a rule names is not a partner's business. */
const BRANDS_OWN = /^(medium|publisher|partner_group|acc_campaign)/

function commissions(world: World, { brand, programme, mine }: Entry) {
  const approved = mine.filter(({ status }) => status === 'adopt')
  const rules = rulesOf(world, brand).filter(
    (rule) => !['cpi', 'cpc'].includes(rule.model) && !rule.isOff && isMeantFor(rule, approved),
  )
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
  return {
    default_sale: programme.per_sale,
    default_commission: {
      start_timestamp: '0',
      end_timestamp: '0',
      start_time: '2024-02-01',
      end_time: '',
      desc: brand.id % 2 ? '' : '<p>Counts for everything that no other rule names.</p>',
    },
    special_commission: told('active'),
    expired_commission: told('expired'),
    union_id: brand.id % 5 ? '12' : '71',
  }
}

const campaigns = ({ brand, programme }: Entry, pictures: string) =>
  programme.is_campaign || brand.id === 11842
    ? [
        {
          id: brand.id,
          name: `A week with ${brand.sitename}`,
          image: `${pictures}/banner-home.png`,
          content_platforms: ['Instagram', 'TikTok', 'Youtube'],
          gender: 'All',
          content_format: ['Video', 'Image'],
          country: 'United States,Canada,United Kingdom',
          currency_id: '2',
          pay_per_content_amount_lower: '150',
          pay_per_content_amount_upper: '1200',
          cps_type: 'percent',
          cps_lower: 5,
          cps_upper: brand.commission,
          gift_card_amount: '0',
          free_product_enable: 1,
          created_time: daysAgo(6).unix(),
          is_can_apply: 1,
          ...running(2, 40),
        },
      ]
    : []

/** What a programme tells beside the brand itself. Pictures have whole addresses, as partners take them elsewhere. */
export const offersOf = (world: World, entry: Entry, origin: string) => ({
  ...commissions(world, entry),
  campaign_list: campaigns(entry, `${origin}/sandbox/files`),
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
