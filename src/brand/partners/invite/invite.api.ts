import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { RelationshipStatus } from '../records'

/** `id` is shown, `medium_id` is sent. */
export interface InvitableChannel {
  id?: Id
  medium_id: Id
  title: string
  relationship_status?: RelationshipStatus
}

export interface PreviewEntry {
  site_id: Id
  name?: string
  logo?: string
  avatar?: string
  handle?: string
  platform?: string
  relationship_status: RelationshipStatus
}

/** Whom an invitation to many would reach. */
export interface InvitePreview {
  selected_count: number
  already_invited_count: number
  will_invite_count: number
  publishers?: PreviewEntry[]
  channels?: PreviewEntry[]
}

export interface Campaign {
  id: Id
  name: string
  /** Unix seconds. */
  end_time: Id
}

interface Letter {
  subject: string
  send_via_brand_email: 0 | 1
}

export const listUserChannels = (uid: Id) =>
  ApiClient.get<InvitableChannel[] | null>('/api_admin.php?a=user/user_site_list', { params: { uid } })

export const inviteToProgram = (invitation: Letter & { uids?: Id; mediumIds?: Id; message: string }) =>
  ApiClient.post('/api_admin.php?a=discovery/action', { action: 'invite', ...invitation })

export const listValidCampaigns = (page_num: number, url = '/api_admin.php?a=campaign/list') =>
  ApiClient.get<{ data?: Campaign[]; total_size?: Id }>(url, {
    params: { page_num, page_size: 100, is_valid: 1 },
  })

export const inviteToCampaign = (invitation: Letter & { ids: Id[]; uid: Id; content: string }) =>
  ApiClient.post('/api_admin.php?a=campaign/invite_influencer', invitation)

export const writeToPartner = (message: {
  to_type: 'user' | 'site'
  to_id: Id
  title: string
  content: string
}) => ApiClient.post('/api_admin.php?a=message/sendMessage', { ...message, send_via_brand_email: 0 })
