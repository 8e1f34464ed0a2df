import type { LocationQuery } from 'vue-router'
import { ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface MessageEntry {
  id: Id
  from_type: 'user' | 'site' | 'admin'
  /** A user's id, a channel's code, or the brand's own `m_id`. */
  from_id: string
  created_time: Id
  /** Plain text. */
  content: string
  operate_type: string
  can_operate?: Flag
  /** Set once an application is answered. */
  operate_result?: string
}

export interface BrandMessages {
  data: { from: MessageEntry; reply?: MessageEntry | null }[]
  mediumid2info?: Record<string, { atype: Id; nickname: string; title: string }>
  uid2info?: Record<string, { nickname: string }>
  total_size: Id
}

export const listBrandMessages = ({ page_num }: { page_num: number }) =>
  ApiClient.get<BrandMessages>('/api_admin.php?a=message/list', { params: { page_num } })

export interface Announcement {
  n_id: Id
  type: Id
  title: string
  /** 2 is pinned. */
  isrecindex: Id
  createymd: string
  pic?: string
  /** HTML. */
  content?: string
}

/** One action answers a page of them, or the one that is named. */
export interface Announcements {
  res_notice?: Announcement[]
  count?: Id
  notice?: Announcement | null
}
const ask = (params: object) =>
  ApiClient.get<Announcements>('/api_admin.php?a=dashboard/notice_list', { params: { ...params } })

export const listAnnouncements = async ({
  q,
  page_num,
  page_size,
}: {
  q: string
  page_num: number
  page_size: number
}) =>
  reading(await ask({ perpage: page_size, page: page_num, q }), ({ res_notice, count }) => ({
    data: res_notice ?? [],
    total_size: count,
  }))
export const getAnnouncement = async (query: LocationQuery) =>
  reading(await ask(query), (data) => data?.notice ?? null)
