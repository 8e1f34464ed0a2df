/*
 * Holds the requests about influencers: the list and its export, one influencer's record with the
 * parts that add to it, and the preview of an invitation. List and export set `partner_type` after
 * the query has been spread, so nothing in a query can turn them to another type.
 */
import { omit } from 'es-toolkit'
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { InvitePreview } from '../invite/invite.api'
import type { PartnerPage, PartnerQuery } from '../partners.api'
import type { InfluencerRecord } from './records'

export const listInfluencers = (query: PartnerQuery, areInvited: boolean) =>
  ApiClient.post<PartnerPage<InfluencerRecord>>(
    areInvited ? '/a/invited/search' : '/a/medium/publisher_list',
    { ...query, partner_type: 'influencer' },
  )

/** The file appears in the download centre; it knows of no campaigns. */
export const exportInfluencers = (query: PartnerQuery) =>
  ApiClient.get('/a/medium/publisher_list', {
    params: { ...omit(query, ['campaign_status']), partner_type: 'influencer', export: 1 },
  })

/**
 * Makes a getter for one kind of request: `influencer('detail')` gives a function that asks for
 * `/a/medium/influencer_detail` with the `uid` as its parameter. The getter takes an id alone, as
 * the loads of a detail page do.
 */
const influencer =
  <Data>(request: string) =>
  (uid: Id) =>
    ApiClient.get<Data>(`/a/medium/influencer_${request}`, { params: { uid } })

export const getInfluencer = influencer<InfluencerRecord>('detail')
/** These add to the record. */
export const getPlatforms = influencer<Partial<InfluencerRecord>>('platform')
/**
 * The publishers' requests in `partners.api` use this name and the next one too, so the import
 * path decides which is meant.
 */
export const getCommission = influencer<Partial<InfluencerRecord>>('commission')
export const getPerformance = influencer<Partial<InfluencerRecord>>('performance')

export const previewInvitation = (uids: Id) =>
  ApiClient.get<InvitePreview>('/a/discovery/invite_preview_influencer', { params: { uids } })
