/*
 * Makes up the answers that AI platforms gave about a brand's market, as raw material for the
 * report. Each brand has its own record, holding the monitored brands, the units and the answers.
 * The answers cover two periods, so that figures can be compared.
 */
import { type BrandCall, records } from '~sandbox/core'
import { faults, goodsOf, praises, rivalsOf } from '~sandbox/world/ai/market'

/**
 * Ages 0 to 13 are the report's period, 14 to 27 the one before.
 */
export const PERIOD_DAYS = 14
export const platforms = ['Askwell', 'Lumora', 'Parlo', 'Quorin', 'Sagewick']

export interface SampledAnswer {
  /** Days before the report. */
  age: number
  platform: string
  /**
   * Index into `units`, from 0.
   */
  unit: number
  prompt: string
  /** In the order in which they are named. */
  brands: number[]
  isNegative: boolean
  theme: string
  cited: { domain: string; source_type: string; page: number }[]
}

const sources = [
  ['testbench.example', 'review'],
  ['askaround.example', 'community'],
  ['dailyledger.example', 'news'],
  ['clipyard.example', 'video'],
  ['gearnotes.example', 'tech_media'],
  ['pickwise.example', 'third_party'],
  ['plainreviews.example', 'review'],
] as const

/** What the AI platforms said of a brand's market, in a report's period and the one before. */
export const samplingOf = ({ world, brand }: BrandCall) =>
  world.get(
    records(`geo-answers ${brand.id}`, (_, random) => {
      // The brand itself comes first, followed by up to seven rivals; the draws below rely on
      // place 0 being the brand.
      const monitored = [brand, ...rivalsOf(world, brand).slice(0, 7)]
      const goods = goodsOf(brand)
      // Presence is the chance that an answer names the brand itself; the falling values give
      // units from well covered to not covered.
      const units = [
        { name: `Best ${goods} brands`, intent: 'Discover', presence: 0.85 },
        { name: `Long-lasting ${goods}`, intent: 'Compare', presence: 0.7 },
        { name: `Gifts in ${goods}`, intent: 'Buy', presence: 0.4 },
        { name: `Cheap ${goods}`, intent: 'Buy', presence: 0.12 },
        { name: `Second-hand ${goods}`, intent: 'Learn', presence: 0 },
      ]
      // The brand's site and those of two rivals are cited beside the general sources. Each
      // site_url must be a full URL, or `new URL` throws.
      const domains = [
        ...monitored
          .slice(0, 3)
          .map(({ site_url }, place) => [new URL(site_url).host, place ? 'competitor' : 'owned'] as const),
        ...sources,
      ]
      const answer = (age: number, platform: string, unit: number): SampledAnswer => {
        // Rises along the list of platforms, from 0.06 for the first to 0.38 for the fifth.
        const isNegative = random.chance(0.06 + 0.08 * platforms.indexOf(platform))
        // Rivals grow rarer by place: 0.59 for the first, 0.17 for the seventh.
        const named = monitored.filter((_, place) =>
          random.chance(place ? 0.66 - place * 0.07 : units[unit]!.presence),
        )
        return {
          age,
          platform,
          unit,
          prompt: `${random.pick(['What about', 'Recommend', 'Where to find'])}: ${units[unit]!.name}`,
          brands: random.some(named, named.length).map(({ id }) => id),
          isNegative,
          theme: random.pick(isNegative ? faults : praises),
          cited: domains
            .filter((_, place) => random.chance(0.12 + ((place * 7) % 10) / 30))
            .map(([domain, source_type]) => ({ domain, source_type, page: random.whole(1, domain.length) })),
        }
      }
      // 28 ages, 5 platforms and 5 units make 700 answers.
      const answers = Array.from({ length: 2 * PERIOD_DAYS }, (_, age) =>
        platforms.flatMap((platform) => units.map((_, unit) => answer(age, platform, unit))),
      ).flat()
      return { monitored, units, answers }
    }),
  )
