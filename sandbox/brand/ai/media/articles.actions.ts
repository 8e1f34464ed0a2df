/*
 * Serves the media pages about a brand's presence: lists of mentions, the detail of one article, a
 * summary, highlights and a trend over time. The data comes from windowOf, which also supplies the
 * earlier mentions used for comparison. The brand's own list and a competitor's share one function
 * and differ only in the name passed in. Nothing here is stored, so each answer is worked out
 * afresh from the window and the input.
 */
import { countBy } from 'es-toolkit'
import type {
  Exposures,
  fetchContentDetail,
  fetchHighlights,
  fetchSummary,
  fetchTrend,
} from '@/brand/ai/media/media.api'
import { type BrandCall, actions, brand, day, page, productsOf, refuse } from '~sandbox/core'
import { goodsOf, shareOf } from '~sandbox/world/ai/market'
import { about, mediaOf, mentionIn, quoteOf, sovOf, windowOf } from '~sandbox/world/ai/media/articles.records'

/**
 * Finds the mentions of the given name, narrows them by type, medium, title, SOV and date, then
 * sorts and pages them. Both exposure lists go through here, so a change to a filter affects both.
 */
function exposures(call: BrandCall, name: string): Exposures {
  const { input } = call
  // Anything but ascend, a missing order included, sorts downwards.
  const direction = input.text('sort_order') === 'ascend' ? 1 : -1
  // A missing sov_max becomes Infinity and a missing date_to becomes the mention's own date, so
  // neither excludes anything. Age runs against the date, which is why its operands are swapped:
  // ascending, an article aged 10 comes before one aged 2.
  const found = about(windowOf(call).articles, name)
    .filter(
      ({ type, medium, title }) =>
        input.allows('type', type.name) && input.finds('media', medium.name) && input.finds('keyword', title),
    )
    .filter(({ sov }) => sov >= input.number('sov_min') && sov <= input.number('sov_max', Infinity))
    .filter(({ date }) => date >= input.text('date_from') && date <= input.text('date_to', date))
    .sort(
      (one, other) =>
        direction * (input.text('sort_field') === 'published_at' ? other.age - one.age : one.sov - other.sov),
    )
  // Only the list is paged. The total and the SOV cover everything that passed the filters.
  return {
    list: page(found, input).data.map(({ id, medium, type, title, date, rank, sov }) => ({
      id,
      media: medium.name,
      channel_id: medium.channel_id,
      type: type.name,
      title,
      publish_date: date,
      rank,
      sov,
    })),
    total: found.length,
    total_sov: sovOf(found),
  }
}

export default actions({
  'cap/exposure_list': brand<Exposures>((call) => exposures(call, call.brand.sitename)),
  'cap/competitor_exposure_list': brand<Exposures>((call) => exposures(call, call.input.text('competitor'))),

  'cap/content_detail': brand<typeof fetchContentDetail>((call) => {
    // The search goes through all, not through the articles list that the exposure lists use.
    const article =
      windowOf(call).all.find(({ id }) => id === call.input.number('id')) ??
      refuse(1, 'There is no such article')
    const { id, medium, type, mentions, shares } = article
    const own = mentionIn(article, call.brand.sitename)
    // An article that doesn't mention the brand is described by its first mention, so at least one
    // mention has to exist.
    const subject = own ?? mentions[0]!
    // Product SKUs are given, two at most, only if the article mentions the brand itself and the
    // brand is of the AMAZON type.
    const isSold = own && call.brand.special_type === 'AMAZON'
    // An unranked subject passes its empty rank on as rank_total. If the brand isn't mentioned,
    // own is undefined and no ranking row is the target. A sole mention is both first and last,
    // and counts as top because that is tested first. The counts follow from the shares: 100
    // shares make 3 comments and 400 likes.
    return {
      title: article.title,
      url: `https://${medium.name.toLowerCase().replace(/\W/g, '')}.example/articles/${id}`,
      media_name: medium.name,
      publish_date: article.date,
      content_type: type.code,
      brand: subject.name,
      asin: isSold
        ? productsOf(call.world, { brand: call.brand.id })
            .slice(0, 2)
            .map(({ sku }) => sku)
        : [],
      rank: subject.rank,
      rank_total: subject.rank && mentions.length,
      listicle_rankings: mentions.flatMap(({ rank, name, label }) =>
        rank ? [{ rank, brand: name, product_name: label, is_target: name === own?.name }] : [],
      ),
      co_brands: mentions.filter((other) => other !== subject).map(({ name }) => name),
      has_affiliate: medium.channel_id > 0,
      affiliate_platform: medium.channel_id ? 'Quillanderix' : '',
      cta: type.weight > 3,
      ai_summary: {
        content: mentions.map(quoteOf),
        structure: [
          `Opens with what matters in ${goodsOf(call.brand)}.`,
          `Has ${mentions.length + 1} sections, the last of them a verdict.`,
        ],
      },
      quality_score: article.quality,
      article_word_count: article.words,
      brand_position_in_article:
        subject === mentions[0] ? 'top' : subject === mentions.at(-1) ? 'bottom' : 'middle',
      share_count: shares,
      comment_count: Math.floor(shares / 30),
      like_count: shares * 4,
    }
  }),

  'cap/summary': brand<typeof fetchSummary>((call) => {
    const { pool, own, ownBefore, competitors } = windowOf(call)
    // The coverage trend is a plain difference in media, so 12 after 9 gives 3. The SOV trend is
    // relative: going from 40 to 50 takes 10 as a share of 40.
    return {
      coverage_current: mediaOf(own).length,
      coverage_total: pool.length,
      coverage_trend: mediaOf(own).length - mediaOf(ownBefore).length,
      sov_score: sovOf(own),
      sov_trend: shareOf(sovOf(own) - sovOf(ownBefore), sovOf(ownBefore)),
      content_mix: Object.entries(countBy(own, ({ type }) => type.name))
        .map(([name, count]) => ({ name, percent: shareOf(count, own.length) }))
        .sort((one, other) => other.percent - one.percent),
      top_competitors: competitors
        .slice(0, 5)
        .map(({ name, mentions }) => ({ name, count: mentions.length })),
    }
  }),

  'cap/highlights': brand<typeof fetchHighlights>((call) => {
    const { days, pool, own, ownBefore, competitors } = windowOf(call)
    if (!own.length) return { highlights: [], total_count: 0 }
    // An unchanged score counts as a rise.
    const rose = sovOf(own) >= sovOf(ownBefore)
    // The order decides what survives the cut to eight. The score, the silent media and the
    // leading competitor come first, which leaves room for five rankings.
    const all = [
      {
        type: rose ? 'positive' : 'negative',
        icon: rose ? 'rise' : 'fall',
        text: `Your SOV score went from ${sovOf(ownBefore)} to ${sovOf(own)} in ${days} days.`,
      },
      {
        type: 'warning',
        icon: 'alert',
        text: `${pool.length - mediaOf(own).length} of ${pool.length} media did not write about you.`,
      },
      ...competitors.slice(0, 1).map(({ name, mentions }) => ({
        type: 'info',
        icon: 'idea',
        text: `${name} leads your competitors with ${mentions.length} articles.`,
      })),
      ...own
        .filter(({ rank }) => rank && rank <= 2)
        .map(({ medium, rank, date }) => ({
          type: 'positive',
          icon: 'trophy',
          text: `${medium.name} ranked you #${rank} on ${date}.`,
        })),
    ]
    // The count is taken before the cut, so ten highlights show eight and report ten.
    return { highlights: all.slice(0, 8), total_count: all.length }
  }),

  'cap/trend': brand<typeof fetchTrend>((call) => {
    const { days, pool, own } = windowOf(call)
    const isMonthly = call.input.text('granularity') === 'month'
    // Weeks are counted back from today, and named by their first day within the window.
    const stepOf = (age: number) =>
      isMonthly ? day(age).slice(0, 7) : day(Math.min(days - 1, age - (age % 7) + 6))
    // The index is the age in days and the value the name of its step. Without own mentions the
    // length is 0, and so no points come out.
    const steps = Array.from({ length: own.length && days }, (_, age) => stepOf(age))
    // Ages run from today backwards, so the reversal puts the oldest step first. Steps without
    // mentions are kept as points.
    const points = [...new Set(steps)].reverse().map((date) => {
      const within = own.filter(({ age }) => steps[age] === date)
      return { date, sov_score: sovOf(within), coverage: mediaOf(within).length }
    })
    return { points, coverage_total: pool.length }
  }),
})
