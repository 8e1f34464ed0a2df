/*
 * Makes the commission rules that a brand's programme starts out with, and the campaigns of its
 * Amazon sub-accounts. `sampleRules` takes the short samples of `usual` and `told` and fills them
 * up to whole rules, while `defaultRules` gives the commission that holds without conditions.
 * Dates are counted from today, so past, running and coming rules stay so whenever the data is
 * made. Ids are computed from the brand's id, so the two sets have to keep to their own endings.
 */
import { daysAgo, inDays, productsOf, relations, type Brand, type World } from '~sandbox/core'
import type { Rule } from './rules.records'

/**
 * Only the name is required. Whatever else a sample sets replaces the default in `sampleRules`.
 */
type Sample = Partial<Rule> & { name: string }

/** Days from today. */
const valid = (from: number, to: number) => ({ start: inDays(from).unix(), end: inDays(to).unix() })

/** The campaigns of a brand's Amazon sub-accounts. */
export const campaignsOf = ({ hasSubAccounts }: Brand) =>
  Array.from({ length: hasSubAccounts ? 23 : 0 }, (_, nth) => ({
    campaign_id: `acc-${7001 + nth}`,
    campaign_name: `${['Headphones', 'Earbuds', 'Spare parts'][nth % 3]}, wave ${nth + 1}`,
    status: ['Active', 'Active', 'Paused', 'Ended'][nth % 4]!,
    // They begin all over the two years of orders; the last one is yet to begin.
    start_date: daysAgo(735 - nth * 34).format('YYYY-MM-DD'),
    end_date: inDays(nth % 4 === 3 ? -2 : 30 + nth).format('YYYY-MM-DD'),
    budget: 1500 + nth * 250,
  }))

/** What most programmes have. */
const usual = (brand: Brand): Sample[] => [
  { name: 'New customers', conditions: { customer_type: ['new'] } },
  {
    name: 'Winter table, all sizes but the samples that we send to shops and photographers',
    desc: `<p>For everything on the <b>winter</b> page of ${brand.sitename}.</p>`,
    conditions: {
      cates: ['Boards', 'Bowls'],
      skus_not: ['SAMPLE-01', 'SAMPLE-02', 'SAMPLE-03'],
      sku_begin_with: ['WIN-'],
      ...(brand.special_type === 'AMAZON' && { parent_asin: ['B0C7WINTER'] }),
    },
    bonus: {
      status: true,
      based_on: 'sales_amount',
      based_on_range: 'per_month',
      paid_as: 'for_each_order',
      type: '%',
      tiers: [
        { condition: '1000', value: '2', key: 0 },
        { condition: '5000', value: '4', key: 1 },
      ],
    },
  },
  ...(brand.id % 2
    ? []
    : [{ name: 'Spring sale', conditions: { coupon: ['SPRING', 'MARCH'] }, ...valid(-300, -240) }]),
]

/** The further rules of the brands that someone can sign in for. */
function told(world: World, brand: Brand): Sample[] {
  if (![11842, 13304, 12118].includes(brand.id)) return []
  // The last two approved channels, or fewer if the brand has fewer. The rules below need at least
  // one, since an empty list of channels fits nobody in `isMeantFor`.
  const members = world
    .get(relations)
    .filter((one) => one.brand === brand.id && one.status === 'adopt')
    .slice(-2)
  // Conditions hold texts, so the numeric ids are turned into strings here; `isMeantFor` compares
  // them in the same form.
  const channels = members.map(({ channel }) => String(channel))
  const people = members.map(({ uid }) => String(uid))
  const products = productsOf(world, { brand: brand.id })
  const skus = products.slice(0, 2).map(({ sku }) => sku)
  // Leaves out the first parent and takes the next two, in the order in which they first occur:
  // products under A, A, B, C and D give B and C.
  const parents = [...new Set(products.map(({ parent_asin }) => parent_asin))].slice(1, 3)

  if (brand.special_type === 'WALMART')
    return [
      { name: 'Beds for associates', model: 'walmart_associate', conditions: { skus, medium: channels } },
    ]
  if (brand.special_type === 'AMAZON')
    return [
      { name: 'Whitelisted ASINs', isWhitelisted: true, conditions: { skus } },
      { name: 'Over-ear range', model: 'associate', conditions: { parent_asin: parents, publisher: people } },
      { name: 'All but two creators', model: 'associate', conditions: { publisher_not: people } },
      {
        name: 'Launch campaigns',
        model: 'associate',
        conditions: { acc_campaign: ['acc-7001', 'acc-7002'], medium_not: channels },
      },
      { name: 'Two reviewers', conditions: { medium: channels } },
    ]
  // For the brands on neither marketplace. The 22 weekly offers make the list long, and all of
  // them are over: the first ran from 200 to 194 days ago, the last from 53 to 47 days ago. 'Gift
  // season' starts in 14 days and so is still scheduled.
  return [
    { name: 'Best sellers for two channels', conditions: { skus, medium: channels } },
    { name: 'Kitchen writers', conditions: { partner_group: ['2'], sku_contains: ['ASH'] }, isOff: true },
    {
      name: 'Gift season',
      aff_ba: '4.5',
      aff_ba_unit: 'ORIC',
      conditions: { coupon: ['GIFT10'], sku_end_with: ['-SET'], promotional: ['Newsletter'] },
      ...valid(14, 45),
    },
    {
      name: 'Installs on iPhones',
      model: 'cpi',
      aff_ba: '1.2',
      aff_ba_unit: 'ORIC',
      conditions: { device: ['ios'] },
    },
    {
      name: 'Clicks on best sellers',
      model: 'cpc',
      aff_ba: '0.15',
      aff_ba_unit: 'ORIC',
      conditions: { skus },
    },
    ...Array.from({ length: 22 }, (_, nth) => ({
      name: `Offer of week ${nth + 1}`,
      conditions: { skus, medium: channels },
      ...valid(-200 + nth * 7, -194 + nth * 7),
    })),
  ]
}

/**
 * A new brand has no special rules yet, just those of `defaultRules`.
 */
export function sampleRules(world: World, brand: Brand): Rule[] {
  if (brand.isNew) return []
  // The sample is spread last, so its own rate, model or dates win. Otherwise the rate lies 2 to 8
  // points above the brand's commission, by position: with a commission of 10, the first four get
  // 12, 14, 16 and 18, and the fifth 12 again.
  const rule = (id: number, nth: number, sample: Sample): Rule => ({
    id,
    brand: brand.id,
    model: 'cps',
    aff_ba: String(brand.commission + (1 + (nth % 4)) * 2),
    aff_ba_unit: '%',
    desc: '',
    updated: daysAgo(12).unix(),
    conditions: {},
    ...valid(-20, 60),
    ...sample,
  })
  // For brand 11842 the usual rules get 118421 to 118423 and the further ones count up from
  // 1184200. `defaultRules` uses the endings 0, 8 and 9, so the usual samples must stay at seven
  // or fewer, or their ids would clash.
  return [
    ...usual(brand).map((sample, nth) => rule(brand.id * 10 + nth + 1, nth, sample)),
    ...told(world, brand).map((sample, nth) => rule(brand.id * 100 + nth, nth, sample)),
  ]
}

/** The programme's own commission. Installs have one too, and sales an earlier one. */
export function defaultRules(brand: Brand): Rule[] {
  // `more` comes last and overrides any field. The end lies some hundred years ahead, which makes
  // the rule run on without a special case for an open end.
  const rule = (nth: number, more: Partial<Rule>): Rule => ({
    id: brand.id * 10 + nth,
    brand: brand.id,
    model: 'cps',
    name: 'Default commission',
    aff_ba: String(brand.commission),
    aff_ba_unit: '%',
    desc: '',
    updated: 0,
    conditions: {},
    ...valid(brand.isNew ? -1 : -400, 36_500),
    ...more,
  })
  // The earlier commission is one point lower and ends on the day that the present one begins, 400
  // days ago. A new brand began yesterday, so it has no earlier one.
  return [
    rule(0, {}),
    rule(9, { model: 'cpi', aff_ba: '0.5', aff_ba_unit: 'ORIC' }),
    ...(brand.isNew ? [] : [rule(8, { aff_ba: String(brand.commission - 1), ...valid(-760, -400) })]),
  ]
}
