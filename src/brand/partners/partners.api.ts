import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { PartnerChannelRecord, RelationshipAction } from './records'

export type PartnerKind = 'partner' | 'influencer'

export type StatusCounts = Partial<
  Record<'active' | 'joined' | 'invited' | 'pending' | 'declined' | 'removed', Id>
>

export const countPartners = (kind: PartnerKind) =>
  ApiClient.get<StatusCounts>('/api_admin.php?a=medium/list_count', { params: { partner_type: kind } })

interface PartnerPage {
  data: PartnerChannelRecord[]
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

const channel = (request: string) => (id: Id) =>
  ApiClient.get<PartnerChannelRecord>(`/a/medium/${request}`, { params: { id } })

export const getChannel = channel('channel_detail')
/** Adds to the record, as the other tabs' requests do. */
export const getPerformance = channel('channel_performance') as (
  id: Id,
) => ReturnType<typeof ApiClient.get<Partial<PartnerChannelRecord>>>

/** `sync_to_mids` names brands of the group, by merchant id, that decide the same. */
export interface DecisionDetails {
  auto_approve?: 0 | 1
  sync_to_mids?: Id[]
  /** The entry of the brand's message list that it answers. */
  mail_id?: Id
}

export const changeRelationship = (status: RelationshipAction, channels: Id[], more?: DecisionDetails) =>
  ApiClient.post('/api_admin.php?a=medium/edit', { status, site_ids: channels.join(','), ...more })

export const followChannel = (id: Id, isOn: boolean) =>
  ApiClient.get(`/a/discovery/${isOn ? 'follow' : 'un_follow'}`, { params: { site_id: id } })

/** `chain_approve` "1": the server itself carries approvals over to the whole group. */
export const getApprovalSetting = () =>
  ApiClient.get<{ chain_approve?: Id }>('/a/business_group/approval_setting')

export const syncRelationships = (mids: Id[]) =>
  ApiClient.post('/a/business_group/bulk_sync_relation', { mids })
