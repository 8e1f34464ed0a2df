/*
 * Turns the sampled answers into the report on how AI platforms speak of a brand. `standings` is
 * the core: it splits a set of answers into the two periods, measures each monitored brand in both
 * and ranks them. It runs over all answers, then per unit and per platform, while citations,
 * themes and daily figures count the current period only. Ages are relative, so another `time`
 * moves the dates but not the figures.
 */
import { countBy, groupBy, meanBy, round, sumBy, uniq } from 'es-toolkit'
import type { GeoAiReport, GeoChange } from '@/brand/ai/geo/records'
import { type BrandCall, dayOf } from '~sandbox/core'
import { shareOf } from '~sandbox/world/ai/market'
import { DAY } from '../period'
import { PERIOD_DAYS, type SampledAnswer, platforms, samplingOf } from './answers.records'

const isCurrent = ({ age }: SampledAnswer) => age < PERIOD_DAYS

/**
 * Figures for one brand in a set of answers. With answers naming [7, 9], [9] and [7], brand 9 has
 * count 2, visibility 2 of 3 answers, voice 2 of 4 mentions and position (2 + 1) / 2 = 1.5. A
 * brand never named has no position.
 */
function measure(answers: SampledAnswer[], id: number) {
  const naming = answers.filter(({ brands }) => brands.includes(id))
  return {
    count: naming.length,
    visibility: shareOf(naming.length, answers.length),
    voice: shareOf(
      naming.length,
      sumBy(answers, ({ brands }) => brands.length),
    ),
    position: naming.length
      ? round(
          meanBy(naming, ({ brands }) => brands.indexOf(id) + 1),
          2,
        )
      : null,
    favorability: shareOf(naming.filter(({ isNegative }) => !isNegative).length, naming.length),
  }
}

/**
 * Pass -1 as `better` where a lower figure is the good one: a position going from 3 to 2 gives (2
 * - 3) * -1 = 1, so 'improved', with an absolute change of -1.
 */
function change(now: number | null, before: number | null, better = 1): GeoChange | null {
  // A former figure of 0 gives null as well, as there is no base for a relative change.
  if (now === null || !before) return null
  const trend = now === before ? 'unchanged' : (now - before) * better > 0 ? 'improved' : 'declined'
  return {
    trend,
    absolute_change: round(now - before, 2),
    relative_change_percentage: shareOf(now - before, before),
  }
}

function citationsOf(answers: SampledAnswer[]) {
  const cited = answers.flatMap((answer) => answer.cited)
  const domains_detail = Object.entries(groupBy(cited, ({ domain }) => domain)).map(([domain, all]) => {
    // At least 1, since a group exists only if something was cited; 6 citations on 4 pages average
    // 1.5.
    const pages = uniq(all.map(({ page }) => page)).length
    return {
      domain,
      source_type: all[0]!.source_type,
      citation_count: all.length,
      cited_page_count: pages,
      response_count: all.length,
      average_citations_per_page: all.length / pages,
      citation_percentage: shareOf(all.length, cited.length),
    }
  })
  return {
    total_citation_count: cited.length,
    total_domain_count: domains_detail.length,
    domains_detail,
    source_types: countBy(cited, ({ source_type }) => source_type),
  }
}

/** All five tabs, counted from the one list of answers. */
export function geoReport(call: BrandCall, time: number): GeoAiReport {
  const { brand } = call
  const { monitored, units, answers } = samplingOf(call)
  // Age 0 is the day before `time`, so the current period runs from 14 days before it to 1 day
  // before.
  const dateOf = (age: number) => dayOf(brand, time - (age + 1) * DAY)

  /** The brands' figures among these answers of both periods, the most visible first. */
  function standings(among: SampledAnswer[]) {
    // Callers must pass answers of both periods; with current ones alone there is nothing to
    // compare with.
    const [current, past] = [among.filter(isCurrent), among.filter((answer) => !isCurrent(answer))]
    // One order serves both ranks: all brands share the same totals, so sorting by count also
    // sorts by visibility and voice. The sort is stable, so tied brands keep the monitored order,
    // the brand itself first, and still get different ranks.
    const brands = monitored
      .map(({ id, sitename }) => ({ id, sitename, now: measure(current, id), before: measure(past, id) }))
      .sort((one, other) => other.now.count - one.now.count)
      .map(({ id, sitename, now, before }, place) => ({
        competitor_id: id,
        brand_name: sitename,
        is_self: id === brand.id,
        appearance_count: now.count,
        visibility_percentage: now.visibility,
        visibility_change: change(now.visibility, before.visibility),
        visibility_rank: place + 1,
        voice_share_percentage: now.voice,
        voice_share_change: change(now.voice, before.voice),
        voice_share_rank: place + 1,
        average_position: now.position,
        average_position_change: change(now.position, before.position, -1),
        favorability_percentage: now.favorability,
        favorability_change: change(now.favorability, before.favorability),
      }))
    // Always found, because samplingOf puts the brand itself among the monitored ones.
    return { current, brands, self: brands.find(({ is_self }) => is_self)! }
  }

  const { current, brands, self } = standings(answers)
  // Counts the themes of current answers that name the brand and have the wanted tone, the most
  // frequent first.
  const themes = (isNegative: boolean) =>
    Object.entries(
      countBy(
        current.filter((answer) => answer.isNegative === isNegative && answer.brands.includes(brand.id)),
        ({ theme }) => theme,
      ),
    )
      .sort(([, one], [, other]) => other - one)
      .map(([keyword, count]) => ({
        keyword,
        supporting_detail: `${count} of the answers ${isNegative ? 'hold this against' : 'name this in favour of'} ${brand.sitename}.`,
      }))

  const items = units.map(({ name, intent }, id) => {
    const unit = standings(answers.filter((answer) => answer.unit === id))
    // A brand that no answer names still gets a rank from the sort, so Infinity marks it as not
    // covered. That also makes its priority 'high'.
    const place = unit.self.appearance_count ? unit.self.visibility_rank : Infinity
    // Takes the brand's own figures over flat, then adds the unit's. The rankings leave out brands
    // that no current answer names.
    return {
      ...unit.self,
      place,
      optimization_unit_id: id + 1,
      name,
      intent_node_label: intent,
      response_sample_count: unit.current.length,
      prompt_count: uniq(unit.current.map(({ prompt }) => prompt)).length,
      priority: place <= 3 ? 'low' : place <= 6 ? 'medium' : 'high',
      brand_rankings: unit.brands
        .filter((one) => one.appearance_count)
        .map((one) => ({
          ...one,
          rank: one.visibility_rank,
          appearance_percentage: one.visibility_percentage,
        })),
    }
  })
  // Both bounds count. Infinity to Infinity picks just the uncovered units, which the range from 7
  // up to the number of monitored brands leaves out.
  const placed = (from: number, to: number) =>
    items.filter(({ place }) => place >= from && place <= to).length

  return {
    meta: {
      brand_name: brand.sitename,
      target_market: brand.regions[0],
      period: { start_date: dateOf(PERIOD_DAYS - 1), end_date: dateOf(0) },
    },
    visibility: {
      self,
      brands,
      daily: Array.from({ length: PERIOD_DAYS }, (_, age) => {
        // Days are built from age 0 backwards, and the reverse below puts the oldest first.
        const day = current.filter((answer) => answer.age === age)
        return {
          date: dateOf(age),
          sample_count: day.length,
          visibility_percentage: measure(day, brand.id).visibility,
        }
      }).reverse(),
    },
    platforms: {
      platforms: platforms.map((name, id) => {
        // The platform's id is its place in the list plus 1, so reordering `platforms` would
        // change the ids.
        const on = standings(answers.filter(({ platform }) => platform === name))
        return {
          ai_platform_id: id + 1,
          ai_platform_name: name,
          sample_count: on.current.length,
          self_metrics: on.self,
          brand_visibility: on.brands,
        }
      }),
    },
    citations: citationsOf(current),
    sentiment: {
      ...self,
      sample_count: current.length,
      feedbacks_positive: themes(false),
      feedbacks_negative: themes(true),
    },
    optimization_units: {
      position_summary: {
        top_3_unit_count: placed(1, 3),
        rank_4_to_6_unit_count: placed(4, 6),
        rank_7_or_lower_unit_count: placed(7, monitored.length),
        uncovered_unit_count: placed(Infinity, Infinity),
      },
      items,
    },
  }
}
