import type { NewsletterTemplate, PartnerChannelRecord } from '@/brand/partners'
import { ApiClient } from '@/core/api'
import { RUNNING_MODE } from '@/core/runMode'
import type { Flag, Id } from '@/core/session/records'

export type ChatTab = 'direct' | 'replied' | 'unread' | 'all'

/** The other side of a conversation. */
export interface ChatTarget {
  uid: Id
  nickname: string
  avatar?: string
  /** For brands: "1" is a publisher. */
  atype?: Id
  channel_list?: PartnerChannelRecord[]
  account_level_collaboration?: Flag
  /** For partners: the programme's id, which is not the `m_id`. */
  brand_id?: Id
}

export interface ChatConversation {
  id: Id
  m_id: Id
  target: ChatTarget
  unread_count?: Id
  is_pinned?: Flag
  updated_time: Id
  last_message?: { title?: string; message?: string } | null
}

export interface ChatMessage {
  id: Id
  created_time: Id
  from_uid: Id
  from_m_id?: Id
  /** "1" invites to the programme, "2" to a campaign. */
  message_type?: Id
  title?: string
  /** HTML. */
  message: string
  channel?: string[]
  campaign_name?: string
  campaign_id?: Id
  /** The programme's id. */
  bid?: Id
  is_auto_reply?: Flag
}

/** Somebody to write to: a brand has an `m_id`, a partner a `uid`. */
export interface Addressee {
  m_id?: Id
  uid?: Id
  avatar?: string
  logo?: string
  nickname?: string
  sitename?: string
}

export interface ListQuery {
  sort_order: 'asc' | 'desc'
  brand_type?: string
  start_time?: string
  end_time?: string
  keywords?: string
}

const chat = (action: string) => `/api_admin.php?a=chat/${action}`
/** Of conversations and of messages. */
export const page_size = 20

export const listConversations = (tab: ChatTab, page_num: number, query: ListQuery) =>
  ApiClient.get<{ data?: ChatConversation[]; total_page: Id }>(chat('chat_list'), {
    params: { tab, page_num, page_size, ...query },
  })
export const pinConversation = (chat_id: Id, isOn: boolean) =>
  ApiClient.post(chat('pin'), { chat_id, is_pin: isOn ? '1' : '0' })
export const markUnread = (chat_id: Id) => ApiClient.post(chat('mark_unread'), { chat_id })

export const findAddressees = (keyword: string) =>
  ApiClient.get<Addressee[] | null>(
    `/a/chat/${RUNNING_MODE === 'brand' ? 'publisher' : 'brand'}_search_list`,
    { params: { keyword } },
  )

/** Oldest first; `first_id` leads to the page before, and is 0 at the beginning. */
export const listMessages = (chatuid: string, first_id?: Id) =>
  ApiClient.get<{ first_id: Id; target: ChatTarget; messages?: ChatMessage[] }>(chat('chat_message_list'), {
    params: { first_id, page_size, target_uid: chatuid, m_id: chatuid },
  })

export interface Feedback {
  influencer_campaign_draft_id: string
  title: string
}

export const sendMessage = (chatuid: string, message: string, feedback?: Feedback) =>
  RUNNING_MODE === 'brand'
    ? ApiClient.post<ChatMessage>('/a/chat/send_to_partner', { uid: chatuid, message, ...feedback })
    : ApiClient.post<ChatMessage>('/a/chat/send_to_brand', { uid: chatuid, m_id: chatuid, message })

/** A partner's quick reply. */
export interface MessageTemplate {
  id: Id
  title: string
  content: string
}

export const listTemplates = () => ApiClient.get<MessageTemplate[] | null>(chat('template_list'))
export const saveTemplate = (template: Omit<MessageTemplate, 'id'> & { id?: Id }) =>
  ApiClient.post(chat('template_save'), template)
export const deleteTemplate = (id: Id) => ApiClient.post(chat('template_delete'), { id })
/** A brand's quick replies are the templates of its letters. */
export const listMailTemplates = () =>
  ApiClient.get<(NewsletterTemplate & { template?: string })[] | null>(
    '/api_admin.php?a=newsletter/all_template',
  )
