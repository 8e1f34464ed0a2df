/*
 * Declares the rows that the partner directory returns and the requests that fetch them.
 * Publishers and influencers each have a record type, built on the shared partner records with the
 * same additions, and a search of their own. Previews, recommendations and the log of pop-ups
 * complete it.
 */
import type {
  InfluencerRecord,
  InvitePreview,
  LegacyPartnerCard,
  PartnerChannelRecord,
  PartnerQuery,
} from '@/brand/partners'
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

/** What the directory adds to a partner's record. */
export interface Found {
  /** How well it fits, in the AI's answers: a fraction, tenths or percent. */
  score?: Id
  /** Of a recommendation, 0 to 1. */
  match_score?: Id
  reasons?: Partial<Record<'zh' | 'en', string[]>>
  has_rate_card?: Flag
  rate_card_id?: Id | null
}

/** `id` is followed and previewed, `medium_id` is invited, `userid` is written to. */
export interface FoundChannel extends PartnerChannelRecord, Found {
  medium_id: Id
  category?: string | string[] | null
}

/**
 * One entry of the older card's account list, with a platform that may be named.
 */
type Account = NonNullable<LegacyPartnerCard['social_channel_list']>[number] & { platform?: string }

export interface FoundInfluencer
  extends InfluencerRecord, Found, Pick<LegacyPartnerCard, 'associate_tags' | 'customer_reach_list'> {
  host?: string
  channel_list?: Account[] | null
  category_list?: string | (string | { en_title: string })[] | null
}

export interface FoundPage<Row> {
  data: Row[]
  total_size: Id
}

/**
 * Either field of the page may be lacking; the caller has to fill in the gaps.
 */
export const searchChannels = (params: PartnerQuery) =>
  ApiClient.get<Partial<FoundPage<FoundChannel>>>('/a/discovery/search_channel', { params })

/**
 * in_all_tab follows the spread, so a query can't override it.
 */
export const searchInfluencers = (query: PartnerQuery) =>
  ApiClient.post<Partial<FoundPage<FoundInfluencer>> & { real_total?: Id }>(
    '/a/discovery/search_influencer_v2',
    { ...query, in_all_tab: 1 },
  )

export const previewPublishers = (id: string) =>
  ApiClient.get<InvitePreview>('/a/discovery/invite_preview_publishers', { params: { id } })

/**
 * The kind becomes the end of the path. The row type is the caller's claim and isn't checked.
 */
export const listRecommended = <Row>(kind: 'channel' | 'influencer') =>
  ApiClient.get<Row[] | null>(`/a/discovery/ai_recommend_${kind}`)

export const listPopUps = () =>
  ApiClient.get<{ guide_publisher_discovery?: Flag } | null>('/a/user/pop_up_list')
export const logPopUp = (pop_type: string) => ApiClient.post('/a/user/save_pop_up_log', { pop_type })
