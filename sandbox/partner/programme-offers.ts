import { daysAgo, inDays } from '~sandbox/core'
import type { Entry } from './catalogue'

const valid = (from: number, to: number) => ({
  start_timestamp: String(daysAgo(from).unix()),
  end_timestamp: String(inDays(to).unix()),
  start_time: '',
  end_time: '',
})
const running = (from: number, to: number) => ({
  start_time: daysAgo(from).unix(),
  end_time: inDays(to).unix(),
})

function commissions({ brand, programme }: Entry) {
  const rule = (nth: number, name: string, more: object) => ({
    id: String(brand.id * 10 + nth),
    name,
    desc: '',
    aff_ba: `${brand.commission + nth * 2}%`,
    aff_ba_unit: '%',
    updated_timestamp: daysAgo(12).unix(),
    conditions: {},
    ...valid(20, 60),
    ...more,
  })
  return {
    default_sale: programme.per_sale,
    default_commission: {
      start_timestamp: '0',
      end_timestamp: '0',
      start_time: '2024-02-01',
      end_time: '',
      desc: brand.id % 2 ? '' : '<p>Counts for everything that no other rule names.</p>',
    },
    special_commission: [
      rule(1, 'New customers', { conditions: { customer_type: 'New' } }),
      rule(2, 'Winter table, all sizes but the samples that we send to shops and photographers', {
        desc: `<p>For everything on the <b>winter</b> page of ${brand.sitename}.</p>`,
        conditions: {
          cates: ['Boards', 'Bowls'],
          skus_not: ['SAMPLE-01', 'SAMPLE-02', 'SAMPLE-03'],
          sku_begin_with: ['WIN-'],
          parent_asin: brand.special_type === 'AMAZON' ? ['B0C7WINTER'] : undefined,
        },
        performance_bonus: {
          based_on: 'sales_amount',
          based_on_range: 'per_month',
          paid_as: 'for_each_order',
          type: '%',
          tiers: [
            { condition: '1000', value: '2', key: 0 },
            { condition: '5000', value: '4', key: 1 },
          ],
        },
      }),
    ],
    expired_commission:
      brand.id % 2
        ? []
        : [rule(3, 'Spring sale', { conditions: { coupon: ['SPRING', 'MARCH'] }, ...valid(300, -240) })],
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
export const offersOf = (entry: Entry, origin: string) => ({
  ...commissions(entry),
  campaign_list: campaigns(entry, `${origin}/sandbox/files`),
  traffic_source: [
    { title: 'Content sites and blogs', status: '1', notes: '' },
    { title: 'Newsletters', status: '1', notes: 'Show us the first one before you send it.' },
    { title: 'Cashback and loyalty', status: '0', notes: '' },
  ],
  ppc_keyword:
    entry.brand.id % 2
      ? []
      : [
          {
            keywords: entry.brand.sitename,
            status: 'FORBID',
            notes: 'Nor misspellings of it, nor the name together with "coupon", "sale" or "review".',
          },
          { keywords: 'wooden board', status: 'ALLOW', notes: '' },
        ],
  policies:
    entry.brand.id === 11842
      ? [{ title: 'Returns', content: '<p>Orders can come back for <b>30 days</b>.</p>' }]
      : [],
})
