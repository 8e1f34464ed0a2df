import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { PartnerChannelRecord, RelationshipAction } from './records'

export type PartnerKind = 'partner' | 'influencer'

export type StatusCounts = Partial<
  Record<'active' | 'joined' | 'invited' | 'pending' | 'declined' | 'removed', Id>
>

export const countPartners = (kind?: PartnerKind) =>
  ApiClient.get<StatusCounts>('/api_admin.php?a=medium/list_count', { params: { partner_type: kind } })

export interface PartnerPage<Row = PartnerChannelRecord> {
  data: Row[]
  total_size: Id
  /** Invitations without an answer. */
  wait_count?: Id
}

export type PartnerQuery = Record<string, Id | Id[] | undefined>

export interface CategoryEntry {
  id: Id
  en_title?: string
  en_name?: string
  name?: string
  children?: CategoryEntry[]
}

export const listCategories = (type: 'publisher' | 'influencer') =>
  ApiClient.get<CategoryEntry[]>('/a/discovery/category_filter', { params: { type } })

/** Those whom the brand invited have a list of their own. */
export const listChannels = (query: PartnerQuery, areInvited: boolean) =>
  ApiClient.get<PartnerPage>(areInvited ? '/a/invited/search_channel' : '/a/medium/channel_list', {
    params: { ...query, partner_type: 'partner' },
  })

/** The file appears in the download centre. */
export const exportChannels = (query: PartnerQuery) =>
  ApiClient.get('/a/medium/channel_list', { params: { ...query, partner_type: 'partner', export: 1 } })

const channel =
  <Data>(request: string) =>
  (id: Id) =>
    ApiClient.get<Data>(`/a/medium/${request}`, { params: { id } })

export const getChannel = channel<PartnerChannelRecord>('channel_detail')
export const listOtherChannels = channel<PartnerChannelRecord[] | null>('other_channel_list')
/** These add to the record. */
export const getPerformance = channel<Partial<PartnerChannelRecord>>('channel_performance')
export const getCommission = channel<Partial<PartnerChannelRecord>>('channel_commission')
export const getTraffic = channel<Partial<PartnerChannelRecord>>('channel_traffic')

/** `sync_to_mids` names brands of the group, by merchant id, that decide the same. */
export interface DecisionDetails {
  auto_approve?: 0 | 1
  sync_to_mids?: Id[]
  /** The entry of the brand's message list that it answers. */
  mail_id?: Id
}

/** Whom a decision is about: channels, all of one person's, or applications. Their numbers overlap. */
export type Concerned = Id[] | { uid: Id } | Ticked

/** The ticked rows of a list, which have an address of their own. */
type Ticked = { site_ids: Id[] } | { apply_ids: Id[] }
export const areTicked = (whom: Concerned) => 'site_ids' in whom || 'apply_ids' in whom

export function changeRelationship(status: RelationshipAction, whom: Concerned, more?: DecisionDetails) {
  const named = Array.isArray(whom) ? { site_ids: whom } : whom
  return ApiClient.post(areTicked(whom) ? '/a/medium/edit' : '/api_admin.php?a=medium/edit', {
    status,
    ...('site_ids' in named ? { site_ids: named.site_ids.join(',') } : named),
    ...more,
  })
}

export const setFollow = (params: { site_id: Id } | { uid: Id }, isOn: boolean) =>
  ApiClient.get(`/a/discovery/${isOn ? 'follow' : 'un_follow'}`, { params })

/** `chain_approve` "1": the server itself carries approvals over to the whole group. */
export const getApprovalSetting = () =>
  ApiClient.get<{ chain_approve?: Id }>('/a/business_group/approval_setting')

export const syncRelationships = (mids: Id[]) =>
  ApiClient.post('/a/business_group/bulk_sync_relation', { mids })
