/*
 * Answers the plain search, the AI search with its history, the recommendations, the invitation
 * preview and the discovery guide. The searches share one path: listings from `directory` are
 * narrowed by the request, ranked where the action calls for it, cut to a page and only then
 * rendered. The AI actions are built once per kind, so a change to them affects channels and
 * influencers alike. Search history and the guide's flags are kept per user name in the world.
 */
import { orderBy, remove } from 'es-toolkit'
import type { AiKind, listHistory } from '@/brand/discovery/ai/ai.api'
import type { listPopUps, previewPublishers } from '@/brand/discovery/discovery.api'
import { Input, actions, brand, page, records, type BrandCall } from '~sandbox/core'
import { hasRateCard } from '~sandbox/world/proposals/cards.records'
import { directory, keyOf, narrowed, rowOf, type Listing } from './directory'
import { streamOf } from './stream'

const MOST_RESULTS = 100
const PICKS = 24

/**
 * `last` only grows, so the id of a deleted search isn't given out again. `all` mixes the users
 * and kinds, so each reader must filter it.
 */
const searches = records('partnerSearches', () => ({
  last: 0,
  all: [] as { id: number; user: string; type: AiKind; keywords: string }[],
}))
/** Brand users who haven't seen the guide yet. */
const unguided = records('unguided', () => new Set(['dana']))

/**
 * Listings are searched for the English word, so a Chinese query finds them only through this
 * table.
 */
const topics = {
  家居: 'home',
  园艺: 'garden',
  室内: 'interiors',
  美食: 'food',
  家庭: 'family',
  旅行: 'travel',
  户外: 'outdoors',
  购物: 'shopping',
  测评: 'reviews',
}
/**
 * Shorter words are ignored: "pet food for cats" gives food and cats. A query that yields no word
 * matches nothing.
 */
const wordsOf = (query: string) => [
  ...(query.toLowerCase().match(/[a-z]{4,}/g) ?? []),
  ...Object.entries(topics).flatMap(([chinese, word]) => (query.includes(chinese) ? word : [])),
]

/** The best first, and that one perfect. */
const scored = (listings: Listing[]) =>
  listings.map((one, place) => ({ ...one, score: Math.round(100 - place / 2 - Math.min(place, 5)) / 100 }))

function matches(listings: Listing[], query: string) {
  // Counts how many of the query's words occur, also inside longer ones: "garden" is found in
  // "gardening".
  const hits = ({ text, row }: Listing) =>
    wordsOf(query).filter((word) => `${text} ${row.details}`.toLowerCase().includes(word)).length
  // Listings without a hit are dropped, as 0 is falsy, and ties keep the order of the narrowed
  // list. Scores depend on place alone: the first gets 1, the second 0.99, the third 0.97 and the
  // eleventh 0.9.
  return scored(orderBy(listings.filter(hits), [hits], ['desc']).slice(0, MOST_RESULTS))
}

/** Those with a rate card first, then strangers, each by what they earn; nobody whom the brand turned away. */
function picks(call: BrandCall, kind: AiKind) {
  const welcome = directory(call, kind).filter(
    ({ row }) => !['blocked', 'declined'].includes(row.relationship_status),
  )
  // The weights rank by group before earnings, given at most 5 stars. A stranger with a card and 3
  // stars has 33, a member with a card and 5 stars has 25, and a stranger without a card but 5
  // stars has 15.
  const merit = ({ person, row }: Listing) =>
    20 * Number(hasRateCard(call.world, person.partner.uid)) +
    10 * Number(row.relationship_status === 'not_invited') +
    row.nes
  return scored(orderBy(narrowed(call, kind, welcome), [merit], ['desc']).slice(0, PICKS))
}

function pageOf(call: BrandCall, kind: AiKind, listings: Listing[]) {
  // Rows are rendered for the current page only, while the counts cover the whole list.
  const { data, ...counts } = page(listings, call.input)
  return { data: data.map((one) => rowOf(call, kind, one)), ...counts }
}

const search = (kind: AiKind) =>
  brand<unknown>((call) => {
    const all = directory(call, kind)
    // `real_total` is the size before filtering, unlike the counts of the page.
    return { ...pageOf(call, kind, narrowed(call, kind, all)), real_total: all.length }
  })

const aiActions = (kind: AiKind) => ({
  [`ai_search/search_${kind}`]: brand((call) => {
    const { world, me, input } = call
    const keywords = input.text('query')
    // The filters arrive nested, so they get an `Input` of their own for `narrowed`. Paging and
    // the stream go on reading the outer request.
    const filtered = { ...call, input: new Input(input.raw<Record<string, unknown>>('filter') ?? {}) }
    const found = matches(narrowed(filtered, kind, directory(call, kind)), keywords)
    if (!input.flag('ignore_history')) {
      const history = world.get(searches)
      // A repeated query moves to the top under a new id instead of appearing twice.
      remove(history.all, (one) => one.user === me.uname && one.type === kind && one.keywords === keywords)
      history.all.unshift({ id: ++history.last, user: me.uname, type: kind, keywords })
    }
    const { data: list, total_size: total, page_size } = pageOf(call, kind, found)
    // The page has full rows, but `all_items` names every match with its score, in the form that
    // the filter action reads as `items`.
    const result = {
      list,
      total,
      page_size,
      all_items: found.map(({ id, score }) => ({ [keyOf[kind]]: id, score })),
    }
    return streamOf(call, result)
  }),

  [`ai_search/filter_${kind}`]: brand<unknown>((call) => {
    const known = new Map(directory(call, kind).map((one) => [one.id, one]))
    // Scores come from the request and aren't worked out again. Items that the directory doesn't
    // know are skipped, and the others keep their order.
    const named = (call.input.raw<Record<string, number>[]>('items') ?? []).flatMap((item) => {
      const one = known.get(Number(item[keyOf[kind]]))
      return one ? { ...one, score: item.score } : []
    })
    const { data, total_size } = pageOf(call, kind, narrowed(call, kind, named))
    return { list: data, total: total_size }
  }),

  [`ai_search/recommend_${kind}`]: brand<unknown>((call) =>
    picks(call, kind).map((one) => rowOf(call, kind, one)),
  ),

  [`discovery/ai_recommend_${kind}`]: brand<unknown>((call) =>
    picks(call, kind).map((one) => {
      // A listing without a category has no topic and gets an empty `reasons`, so no sentence
      // mentions an undefined one.
      const topic = one.row.category_ratio[0]?.name
      const reasons = {
        en: [`Writes about ${topic}, as your buyers read`, `Earns ${one.row.nes} of 5 stars in the network`],
        zh: [`内容以 ${topic} 为主，契合你的买家`, `全网收益 ${one.row.nes} 星`],
      }
      return { ...rowOf(call, kind, one), match_score: one.score, reasons: topic ? reasons : {} }
    }),
  ),
})

export default actions({
  'discovery/search_channel': search('channel'),
  'discovery/search_influencer_v2': search('influencer'),
  ...aiActions('channel'),
  ...aiActions('influencer'),

  'ai_search/search_history': brand<typeof listHistory>(({ world, me, input }) =>
    world.get(searches).all.filter(({ user, type }) => user === me.uname && type === input.text('type')),
  ),
  'ai_search/search_history_delete': brand(({ world, me, input }) => {
    // The user is checked along with the id, so nobody can delete another user's search.
    remove(world.get(searches).all, ({ id, user }) => user === me.uname && id === input.number('id'))
  }),

  'discovery/invite_preview_publishers': brand<typeof previewPublishers>((call) => {
    // Ids are compared as text. Those not in the directory fall out, so `selected_count` may be
    // lower than the number sent.
    const rows = directory(call, 'channel').flatMap(({ id, row }) =>
      call.input.list('id').includes(String(id)) ? row : [],
    )
    // Every status but "not_invited" counts as already invited: of 5 rows with 2 fresh ones, 3
    // are.
    const fresh = rows.filter(({ relationship_status }) => relationship_status === 'not_invited').length
    return {
      selected_count: rows.length,
      already_invited_count: rows.length - fresh,
      will_invite_count: fresh,
      publishers: rows.map(({ id, channel_name, logo, relationship_status }) => ({
        site_id: id,
        name: channel_name,
        logo,
        relationship_status,
      })),
    }
  }),

  'user/pop_up_list': brand<typeof listPopUps>(({ world, me }) => ({
    guide_publisher_discovery: world.get(unguided).has(me.uname),
  })),
  'user/save_pop_up_log': brand(({ world, me, input }) => {
    // Once the name is removed, `user/pop_up_list` no longer asks for the guide.
    if (input.text('pop_type') === 'guide_publisher_discovery') world.get(unguided).delete(me.uname)
  }),
})
