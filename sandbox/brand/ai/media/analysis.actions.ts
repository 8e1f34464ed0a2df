/*
 * Answers the questions that compare a brand with its competitors in media articles: reach,
 * overlap, tone, pros and cons, and where only others are written about. Each handler starts from
 * windowOf, which yields the articles, the brand's own mentions and those of the competitors for
 * the call. From there the handlers count, group and reshape, and they change no stored data.
 * Brands are matched by name throughout, with the brand's sitename standing for itself.
 */
import { countBy, groupBy, uniq } from 'es-toolkit'
import type * as api from '@/brand/ai/media/media.api'
import { actions, brand, page, refuse } from '~sandbox/core'
import { shareOf } from '~sandbox/world/ai/market'
import {
  type Article,
  type Mention,
  about,
  mediaOf,
  mentionIn,
  quoteOf,
  sovOf,
  windowOf,
} from '~sandbox/world/ai/media/articles.records'

/**
 * countBy leaves out tones that don't occur, so the defaults make sure all three numbers are
 * present.
 */
function tonesOf(mentions: Mention[]) {
  const { positive = 0, neutral = 0, negative = 0 } = countBy(mentions, ({ tone }) => tone)
  return { positive, neutral, negative }
}

/** The most frequent first. */
const tally = (words: string[]) =>
  Object.entries(countBy(words, String))
    .map(([text, count]) => ({ text, count }))
    .sort((one, other) => other.count - one.count)

/**
 * Mentions without a label are dropped, so the length of the result doubles as the number of
 * recommended mentions.
 */
const labelsOf = (mentions: Mention[]) => mentions.map(({ label }) => label).filter(Boolean)
const namesIn = (articles: Article[]) =>
  uniq(articles.flatMap(({ mentions }) => mentions.map(({ name }) => name)))

export default actions({
  'cap/competitor_overview': brand<typeof api.listCompetitors>((call) => {
    const { pool, own, competitors } = windowOf(call)
    // Only own mentions with a rank are kept, so the overlap asks how many ranked appearances a
    // competitor shares, while coOccur looks at all of the own mentions.
    const lists = own.filter(({ rank }) => rank)
    const rows = competitors.map(({ name, mentions }) => ({
      competitor: name,
      mentions: mentions.length,
      topMediaCount: mediaOf(mentions).length,
      topMediaTotal: pool.length,
      topMediaPercent: shareOf(mediaOf(mentions).length, pool.length),
      overlapCount: about(lists, name).length,
      overlapTotal: lists.length,
      overlapPercent: shareOf(about(lists, name).length, lists.length),
      coOccur: about(own, name).length,
    }))
    // The rows are cut to the requested page, but the names cover every competitor in the window.
    return { ...page(rows, call.input), names: competitors.map(({ name }) => name) }
  }),

  'cap/competitor_compare': brand<typeof api.fetchComparison>((call) => {
    const { pool, articles } = windowOf(call)
    const chosen = call.input.list('competitors')
    // The limit is on the chosen names alone. The brand itself is put in front afterwards, so up
    // to four are compared.
    if (chosen.length > 3) refuse(1, 'Compare three competitors at most')
    const brands = [call.brand.sitename, ...chosen].map((name) => {
      // Mentions are looked up by name across the window's articles, so a chosen name that isn't
      // found there simply yields zero counts.
      const mentions = about(articles, name)
      return {
        name,
        mentions: mentions.length,
        publisher_percent: shareOf(mediaOf(mentions).length, pool.length),
        sov_score: sovOf(mentions),
        positive_rate: shareOf(tonesOf(mentions).positive, mentions.length),
        recommended: labelsOf(mentions).length,
        types: countBy(mentions, ({ type }) => type.name),
      }
    })
    return { brands }
  }),

  'cap/brand_context': brand<typeof api.fetchMediaVoices>((call) =>
    about(windowOf(call).articles, call.input.text('brand')).map((mention) => ({
      quote: quoteOf(mention),
      media: mention.medium.name,
      publish_date: mention.date,
    })),
  ),

  'cap/media_matrix': brand<typeof api.fetchMatrix>((call) => {
    const { articles, own, competitors } = windowOf(call)
    // The six kept here set the columns of every row, and the first of them is highlighted. With
    // no competitors highlighted is undefined.
    const shown = competitors.slice(0, 6)
    // The competitor columns are spread in first, so one whose name equalled a fixed key such as
    // media would be overwritten and not break the row.
    return {
      myBrand: call.brand.sitename,
      competitors: shown.map(({ name }) => name),
      highlighted: shown[0]?.name,
      rows: mediaOf(articles)
        .sort()
        .map((media) => ({
          ...Object.fromEntries(shown.map(({ name, mentions }) => [name, mediaOf(mentions).includes(media)])),
          media,
          myBrandHas: mediaOf(own).includes(media),
        })),
    }
  }),

  'cap/sentiment': brand<typeof api.fetchSentiment>((call) => {
    const { own, competitors } = windowOf(call)
    // The trend groups by the first seven characters of the date, which is the month. Groups come
    // in the order their months first occur in own, and reverse turns that order round.
    return {
      my_brand: call.brand.sitename,
      my_sentiment: { ...tonesOf(own), total: own.length, recommended: labelsOf(own).length },
      my_labels: tally(labelsOf(own)).map(({ text, count }) => ({ recommendation_label: text, cnt: count })),
      competitors: competitors.map(({ name, mentions }) => ({ name, ...tonesOf(mentions) })),
      trend: Object.entries(groupBy(own, ({ date }) => date.slice(0, 7)))
        .map(([month, mentions]) => ({ month, ...tonesOf(mentions) }))
        .reverse(),
    }
  }),

  'cap/pros_cons': brand<typeof api.fetchProsCons>((call) => {
    const { articles, competitors } = windowOf(call)
    // Without a brand in the input the call's own brand is shown, and brands offers it first among
    // the choices.
    const name = call.input.text('brand', call.brand.sitename)
    const mentions = about(articles, name)
    return {
      brand: name,
      brands: [call.brand.sitename, ...competitors.map((one) => one.name)],
      top_pros: tally(mentions.flatMap(({ pros }) => pros)),
      top_cons: tally(mentions.flatMap(({ cons }) => cons)),
      details: mentions.map(({ id, title, medium, pros, cons }) => ({
        id,
        title,
        media: medium.name,
        pros,
        cons,
      })),
    }
  }),

  'cap/content_gap': brand<typeof api.fetchGaps>((call) => {
    const { articles } = windowOf(call)
    // Decides for a single article; gapsBy and the listicle gaps both build on it.
    const lacksOwn = (article: Article) => !mentionIn(article, call.brand.sitename)
    // A group is a gap only if none of its articles mentions the brand. A medium with three
    // articles, one of which does, is no gap. As the brand is absent from whatever passes, the
    // names listed for a group are those of others.
    const gapsBy = (nameOf: (article: Article) => string) =>
      Object.entries(groupBy(articles, nameOf))
        .filter(([, group]) => group.every(lacksOwn))
        .map(([name, group]) => ({
          name,
          competitor_count: namesIn(group).length,
          article_count: group.length,
          competitors: namesIn(group).join(', '),
        }))
    // The first two lists have one row for each medium or type, under differing name fields. The
    // listicle gaps have one for each article instead, nine at most, taken in the window's order.
    return {
      media_gaps: gapsBy(({ medium }) => medium.name).map(({ name, ...gap }) => ({
        ...gap,
        media_name: name,
      })),
      type_gaps: gapsBy(({ type }) => type.name).map(({ name, ...gap }) => ({ ...gap, type_display: name })),
      listicle_gaps: articles
        .filter((article) => article.type.name === 'Listicle' && lacksOwn(article))
        .slice(0, 9)
        .map((list) => ({
          title: list.title,
          media_name: list.medium.name,
          competitor_count: list.mentions.length,
          ranked_competitors: namesIn([list]).join(', '),
        })),
    }
  }),
})
