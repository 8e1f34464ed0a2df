import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface Notice {
  id: Id
  notice_type: string
  msg_type?: string
  /** "0" or "1", as text or number. */
  is_read: Id
  /** Date and time, or seconds since 1970. */
  created_time: string | number
  /** HTML. */
  content: string
  /** Who it is about, in notices to brands. */
  avatar?: string
  uid?: Id
  /** "1" is a publisher. */
  atype?: Id
  /** In notices to partners: the merchant ids of the brands it is about. */
  extend_data?: { m_ids?: Id[] }
}

export type NoticeTab = 'all' | 'unread'

interface NoticePage {
  /** To brands, by day; what is older is `unread` where only those were asked for. */
  today?: Notice[] | null
  yesterday?: Notice[] | null
  earlier?: Notice[] | null
  unread?: Notice[] | null
  /** To partners. */
  list?: Notice[] | null
  cursor: Id
  has_next: boolean
}

export const listNotices = (type: NoticeTab, cursor: Id) =>
  ApiClient.get<NoticePage>('/a/message/notice_list', { params: { type, cursor } })
export const readNotice = (id: Id) => ApiClient.post('/a/message/notice_read', { id })
export const readAllNotices = () => ApiClient.post('/a/message/notice_read_all')
