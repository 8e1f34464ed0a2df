/*
 * Gives the directory one interface for publishers and influencers, so that code working with a
 * Kind needs no case for either. Each object names its key field, wraps its search so that a page
 * is complete, and has its own way to invite. An invitation is opened by handing its data to the
 * brand store through setInflu.
 */
import { type PartnerQuery, previewInvitation, withFollow, withPersonFollow } from '@/brand/partners'
import { type Answer, reading, sayFailure, isSilent } from '@/core/api'
import type { BusEvents } from '@/core/bus'
import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import type { AiKind } from './ai/ai.api'
import {
  type FoundChannel,
  type FoundInfluencer,
  type FoundPage,
  previewPublishers,
  searchChannels,
  searchInfluencers,
} from './discovery.api'

/** What differs between finding publishers and finding influencers. */
export interface Kind<Row> {
  name: AiKind
  /** The field that tells rows apart. */
  key: keyof Row & ('id' | 'uid')
  debounceMs?: number
  search(query: PartnerQuery): Promise<Answer<FoundPage<Row>>>
  withFollow(row: Row, news: BusEvents['fresh-follow']): Row
  /** Asks whom an invitation would reach, and opens it. */
  invite(rows: Row[], hasCampaign: boolean): Promise<void>
}

/**
 * Takes the kind first and returns a reader for rows, which can be passed straight to map or find.
 */
export const idIn =
  <Row>({ key }: Kind<Row>) =>
  (row: Row) =>
    row[key] as Id

/**
 * A null answer or a missing field becomes an empty page with a total of 0.
 */
const toPage = <Row>(page: Partial<FoundPage<Row>> | null) => ({
  data: page?.data ?? [],
  total_size: page?.total_size ?? 0,
})
/**
 * Shared by the invitations that offer a choice; the publishers' one without a campaign sets
 * showAffiliate instead.
 */
const choice = { showInvite: true, show_affiliate_program: true, isCollaboration: false }

export const publishers: Kind<FoundChannel> = {
  name: 'channel',
  key: 'id',
  debounceMs: 500,
  search: async (query) => reading(await searchChannels(query), toPage<FoundChannel>),
  withFollow,
  // The preview is asked for by `id`, but the invitation goes out by `medium_id`.
  async invite(rows, hasCampaign) {
    const answer = await previewPublishers(rows.map(({ id }) => id).join(','))
    // The programme's invitation can do without the counts.
    if (!answer.ok && (hasCampaign || isSilent(answer))) return sayFailure(answer)
    useBrandStore().setInflu({
      ...(hasCampaign ? { ...choice, influencerBatch: false } : { showAffiliate: true }),
      mediumIds: rows.map(({ medium_id }) => medium_id).join(','),
      source: 'publisher',
      invitePreview: answer.ok ? answer.data : undefined,
    })
  },
}

export const influencers: Kind<FoundInfluencer> = {
  name: 'influencer',
  key: 'uid',
  search: async (query) => reading(await searchInfluencers(query), toPage<FoundInfluencer>),
  withFollow: withPersonFollow,
  // hasCampaign makes no difference here, so it isn't taken: every failed preview stops the
  // invitation.
  async invite(rows) {
    const uids = rows.map(({ uid }) => uid).join(',')
    const answer = await previewInvitation(uids)
    if (!answer.ok) return sayFailure(answer)
    useBrandStore().setInflu({
      ...choice,
      uids,
      source: 'influencer',
      influencerBatch: true,
      invitePreview: answer.data,
    })
  },
}
