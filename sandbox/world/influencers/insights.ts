/*
 * Supplies what a brand can read about partners beyond their profile: the commission rules that
 * apply to them, website traffic, hashtags, a media kit and recent posts. Apart from the rules,
 * the figures are computed from ids and follower counts instead of being stored. The same channel
 * thus gets the same numbers on each call, while the dates move along with today. The remainders
 * of the ids also decide who lacks something, so that empty cases turn up among the samples.
 */
import type { PostPreview } from '@/brand/partners/influencers/records'
import type { PartnerRule, TrafficAnalysis } from '@/brand/partners/records'
import { daysAgo, wholeAddress, type BrandCall, type Channel, type Partner } from '~sandbox/core'
import { defaultRules } from '../commission/rule-samples'
import { isMeantFor, rulesOf, statusOf, type Rule } from '../commission/rules.records'
import type { Entry } from '../partners/partners'

/**
 * Looked up by a rule's `model`, so a new model needs an entry here or its rows have no
 * `business_type`.
 */
const businessTypes = { cps: 1, cpi: 1, associate: 3, walmart_associate: 4, cpc: 5 }

/** The rules that count for these channels now, as their owner reads them too. */
export function rulesFor({ world, brand }: BrandCall, entries: Entry[]) {
  // Only channels with an adopted relation count; the empty array drops the rest.
  const approved = entries.flatMap(({ relation }) => (relation?.status === 'adopt' ? relation : []))
  // The check of `approved.length` keeps the list empty for a partner without an approved channel,
  // whatever `isMeantFor` makes of an empty list.
  const rows = (rules: Rule[], type: string) =>
    rules
      .filter((rule) => approved.length && statusOf(rule) === 'active' && isMeantFor(rule, approved))
      .map(({ id, name, aff_ba, aff_ba_unit, start, end, model }): PartnerRule => ({
        id,
        number: id,
        name,
        aff_ba,
        aff_ba_unit,
        type,
        start_timestamp: start,
        end_timestamp: end,
        business_type: businessTypes[model],
        rule_type: model === 'cpi' ? 'cpi' : 'basic',
        norm_type: model,
      }))
  return [...rows(defaultRules(brand), 'normal'), ...rows(rulesOf(world, brand), 'special')]
}

/** Known for most websites, and for nothing else. */
export function trafficOf({ id, property_type, followers }: Channel): TrafficAnalysis | undefined {
  if (property_type !== 'WEBSITE' || id % 5 === 0) return
  // Called with 1 to 6, so the current month is left out. With 1000 followers last month has 3000
  // visits and the month before it 3200.
  const month = (back: number) => daysAgo(0).subtract(back, 'month').format('YYYY-MM-01')
  // Runs from 0.30 to 0.59, and `female` takes the rest to make 1. The id 1217 leaves 17, which
  // gives 0.47 and 0.53.
  const male = 0.3 + (id % 30) / 100
  return {
    global_rank: Math.round(4e10 / followers),
    category_rank: 1 + (id % 997),
    visits: followers * 3,
    estimated_monthly_visits: Object.fromEntries(
      [3, 3.2, 2.6, 2.8, 2.1, 2.3].map((times, back) => [month(back + 1), Math.round(followers * times)]),
    ),
    age: {
      age_25_to_34: 0.31,
      age_18_to_24: 0.14,
      age_35_to_44: 0.243,
      age_45_to_54: 0.15,
      age_55_to_64: 0.1,
      age_65_plus: 0.057,
    },
    gender: { male, female: 1 - male },
    top_country_shares: [840, 826, 124, 276, 36].map((country, place) => ({
      country,
      value: 0.52 / 2 ** place,
    })),
  }
}

/**
 * These names serve as hashtags and as parts of picture paths, so a new one also needs its
 * `product-` picture.
 */
const things = ['basket', 'bottle', 'bowl', 'coat', 'mug', 'notebook', 'tent']

/**
 * The categories come first and so get the highest counts: 90, 84, 78 and so on. With the seven
 * things behind them, the counts stay above zero for up to eight categories.
 */
export const hashtagsOf = (categories: string[]) =>
  [...categories, ...things].map((name, place) => ({ name: `#${name.toLowerCase()}`, num: 90 - 6 * place }))

/** Every other partner has one. */
export const mediaKitOf = (call: BrandCall, { uid, name }: Partner) =>
  uid % 2
    ? []
    : [{ file_name: `${name} media kit.png`, file_url: wholeAddress(call, '/sandbox/files/banner-home.png') }]

/** Some accounts have none, and some pictures are gone. */
export const postsOf = (call: BrandCall, { id, host, followers }: Channel): PostPreview[] =>
  things.slice(0, id % 9 === 4 ? 0 : 6).map((_, place) => {
    // The id shifts the starting point, so channels differ in what they show first: 10 leaves 3
    // and begins with the coat. Six posts over seven things never repeat one within a channel.
    const thing = things[(id + place) % things.length]
    // Older posts get fewer views. With 12000 followers the first has 6000, the second 4000 and
    // the third 3000, and likes and comments follow from the views.
    const views = Math.round(followers / (2 + place))
    return {
      url: `${host}/posts/${place + 1}`,
      thumb:
        id % 11 === 1 && place === 1
          ? 'data:image/png;base64,'
          : wholeAddress(call, `/sandbox/files/product-${thing}.svg`),
      title: `A week with one ${thing}`,
      publish_time: daysAgo(2 + 4 * place).unix(),
      views,
      likes: Math.round(views / 9),
      comments: Math.round(views / 120),
    }
  })
