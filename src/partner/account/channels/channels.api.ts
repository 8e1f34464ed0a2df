import { ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export type ChannelKind = 'WEBSITE' | 'SOCIAL_NETWORK' | 'MOBILE'

export interface ChannelRecord {
  id: Id
  property_type: ChannelKind
  /** The network's name, or "ios" or "android". */
  c_name: string
  host: string
  title: string
  pic: string
  description?: string
  /** 1 approved, 0 waiting, any other declined. */
  status: Id
  /** The website is known to be the partner's own. */
  ischeck: Flag
  isdefault: Flag
  /** Id of a promotion method. */
  main_c_id: Id | null
  /** Joined by ",". */
  c_category_ids?: string
  is_all_promotable?: Flag
  tags?: string[] | null
  /** Ids of countries. */
  customer_reach?: Id[] | null
  updatetime: Id
}

export interface ChannelList {
  list: ChannelRecord[]
  verify_list?: Pick<ChannelRecord, 'id' | 'property_type' | 'c_name'>[]
  can_add: Flag
  /** The account bids on trademarks, and adds no channels by itself. */
  is_tm_bidding: Flag
}

const action = (name: string) => `/api_admin.php?a=channel/${name}`

export const listChannels = () => ApiClient.get<ChannelList>(action('list'))

export const getChannel = async (id: Id) =>
  reading(
    await ApiClient.get<{ detail: ChannelRecord }>(action('detail'), { params: { id } }),
    ({ detail }) => detail,
  )

/** Succeeds if no other channel has the address. Leaving the field doesn't cancel what a save asks. */
export const checkSite = (host: string, id: Id = '') =>
  ApiClient.get(action('check_site'), { params: { host, id }, skipPending: true })

export const verifyChannel = (id: Id) => ApiClient.get(action('verify'), { params: { id } })
export const createChannel = (body: object) => ApiClient.post(action('create'), body)
export const updateChannel = (body: object) => ApiClient.post(action('update'), body)
