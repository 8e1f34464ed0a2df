/*
 * Invents a year of press articles about a brand and its rivals and reads them back for a span of
 * days. write makes the articles, with one mention for each brand named; about turns them round
 * into one entry per article for a single brand. windowOf ties these together behind the access
 * checks and compares the span asked for with the one before it.
 */
import { sumBy, uniq, uniqBy } from 'es-toolkit'
import { type BrandCall, channels, checkScope, day, records, refuse } from '~sandbox/core'
import { faults, goodsOf, praises, rivalsOf } from '../market'

/** `named` is how many brands such an article names. */
const types = [
  {
    name: 'Listicle',
    code: 'listicle_best_of',
    weight: 8,
    named: 5,
    title: 'The best {goods} of the season, tested',
  },
  {
    name: 'Review',
    code: 'single_brand_review',
    weight: 10,
    named: 1,
    title: '{first} review: six weeks in',
  },
  { name: 'Comparison', code: 'comparison', weight: 7, named: 2, title: '{first} or {last}: which to buy' },
  {
    name: 'Deal',
    code: 'deal_roundup',
    weight: 4,
    named: 3,
    title: "This week's deals on {goods}, led by {first}",
  },
  { name: 'How-to', code: 'how_to_guide', weight: 5, named: 2, title: 'How to choose {goods} that last' },
  { name: 'News', code: 'news_announcement', weight: 3, named: 1, title: '{first} announces a new range' },
  { name: 'Other', code: 'unknown', weight: 2, named: 2, title: 'Notes from a visit to {first}' },
] as const

const outsiders = ['The Sunday Shelf', 'Bench & Verdict', 'Good Things Daily']

/** Walmart sellers are those without media insights. */
export const hasCap = ({ special_type }: BrandCall['brand']) => special_type !== 'WALMART'

/**
 * The brand's id is part of the record's name, which keeps the articles of different brands apart.
 */
function write({ world, brand }: BrandCall) {
  return records(`media-articles ${brand.id}`, (_, random) => {
    const sites = world
      .get(channels)
      .filter(({ property_type, status }) => property_type === 'WEBSITE' && status === 1)
    // Sites with the same title count once. Channel id 0 marks a medium that is no channel here,
    // and the share of voice below depends on that mark.
    const pool = [
      ...uniqBy(sites, ({ title }) => title)
        .slice(0, 15)
        .map(({ id, title }) => ({ channel_id: id, name: title })),
      ...outsiders.map((name) => ({ channel_id: 0, name })),
    ]
    const rivals = rivalsOf(world, brand)
      .slice(0, 12)
      .map(({ sitename }) => sitename)
    const articles = Array.from({ length: brand.isNew ? 0 : 480 }, (_, nth) => {
      // Every fifth medium of the pool, at places 4, 9 and so on, is one that leaves the own brand
      // out.
      const medium = random.pick(pool)
      // Listicles fill three of the nine entries to pick from.
      const type = random.pick([types[0], types[0], ...types])
      // Some media and the news never name the brand, which leaves it gaps.
      const namesOwn = pool.indexOf(medium) % 5 < 4 && type.name !== 'News' && random.chance(0.6)
      // The own brand goes in first so that the cut can drop only a rival: a listicle that draws
      // five rivals beside it keeps four of them.
      const chosen = [...(namesOwn ? [brand.sitename] : []), ...random.some(rivals, type.named)].slice(
        0,
        type.named,
      )
      // Place now matters for the title and for a listicle's rank, so the names are drawn anew
      // instead of leaving the own brand at the front.
      const names = random.some(chosen, chosen.length)
      const age = random.whole(0, 359)
      return {
        id: 900_001 + nth,
        medium,
        type,
        age,
        date: day(age),
        title: type.title
          .replace('{goods}', goodsOf(brand))
          .replace('{first}', names[0]!)
          .replace('{last}', names.at(-1)!),
        quality: random.whole(30, 96),
        words: random.whole(400, 3200),
        shares: random.chance(0.7) ? random.whole(5, 4000) : 0,
        mentions: names.map((name, place) => {
          // Only listicles rank, and a better rank weighs more. With weight 8, first place gives 8
          // * 1.8 = 14.4, stored as 14, and fifth place gives 8. A medium without a channel counts
          // one and a half times, which makes that first place 22.
          const rank = type.name === 'Listicle' ? place + 1 : null
          const tone = random.pick(['positive', 'positive', 'positive', 'neutral', 'negative'] as const)
          return {
            name,
            rank,
            tone,
            sov: Math.round(type.weight * (rank ? 2 - rank / 5 : 1) * (medium.channel_id ? 1 : 1.5)),
            label:
              tone === 'positive' && random.chance(0.4)
                ? random.pick(['Best overall', 'Best value', "Editor's pick"])
                : '',
            pros: random.some(praises, tone === 'negative' ? 1 : 2),
            cons: random.some(faults, tone === 'positive' ? 0 : 1),
          }
        }),
      }
    })
    // Youngest first. The ids were given before this sort, so they do not follow the dates.
    return { pool, rivals, articles: articles.sort((one, other) => one.age - other.age) }
  })
}

/**
 * Taken from what write returns, so a field added there reaches this type by itself.
 */
export type Article = ReturnType<ReturnType<typeof write>['make']>['articles'][number]

export const mentionIn = (article: Article, name: string) =>
  article.mentions.find((mention) => mention.name === name)

/** The articles that name a brand, each with what it says of it. */
export const about = (articles: Article[], name: string) =>
  articles.flatMap((article) => {
    // Article and mention share no field name, so neither overwrites the other in the merged
    // entry.
    const mention = mentionIn(article, name)
    return mention ? [{ ...article, ...mention }] : []
  })

export type Mention = ReturnType<typeof about>[number]
export const sovOf = (mentions: Mention[]) => sumBy(mentions, ({ sov }) => sov)
export const mediaOf = (articles: Article[]) => uniq(articles.map(({ medium }) => medium.name))

/** The brand's market in the days asked for, and in as many before them. */
export function windowOf(call: BrandCall) {
  // Both checks come before the articles are fetched, so a refused call never gets to write.
  checkScope(call, 'view_vantored_placement')
  if (!hasCap(call.brand)) refuse(1003, 'Your account has no media insights')
  const { pool, rivals, articles: all } = call.world.get(write(call))
  const days = call.input.number('days', 30)
  // With 30 days, ages 0 to 29 fall in the span and 30 to 59 in the one before. Ages end at 359,
  // so beyond 180 days the earlier span is cut short.
  const articles = all.filter(({ age }) => age < days)
  return {
    days,
    pool,
    all,
    articles,
    own: about(articles, call.brand.sitename),
    ownBefore: about(
      all.filter(({ age }) => age >= days && age < 2 * days),
      call.brand.sitename,
    ),
    competitors: rivals
      .map((name) => ({ name, mentions: about(articles, name) }))
      .filter(({ mentions }) => mentions.length)
      .sort((one, other) => other.mentions.length - one.mentions.length),
  }
}

/**
 * A positive mention has no cons, and the second sentence then falls away.
 */
export function quoteOf({ name, pros, cons }: Article['mentions'][number]) {
  const said = (words: string[]) => words.join(' and ').toLowerCase()
  return `What stands out at ${name}: ${said(pros)}.${cons.length ? ` Against it: ${said(cons)}.` : ''}`
}
