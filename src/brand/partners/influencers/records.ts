import type { Flag, Id } from '@/core/session/records'
import type { ListTab } from '../list/tabs'
import type { PartnerChannelRecord, PartnerRules, RelationshipStatus } from '../records'

export interface PostPreview {
  url?: string
  thumb?: string
  title?: string
  /** Unix seconds. */
  publish_time?: Id
  views?: Id
  likes?: Id
  comments?: Id
}

/** An account in a list's row. */
export interface PlatformEntry {
  site_id: Id
  platform: string
  host?: string
  fans?: Id
  followers?: Id
  relationship_status?: RelationshipStatus
}

/** An account on the influencer's page. */
export interface PlatformAccount {
  id: Id
  title: string
  avatar?: string
  acc_creator_name?: string
  fans?: Id
  /** The number of posts. */
  contents?: Id
  host?: string
  relationship_status?: RelationshipStatus
  relationship_time?: Id
  recent_posts?: PostPreview[]
  content_list?: PostPreview[]
}

/** An account whose application waits; `apply_reason` has no markup. */
export interface ApplyChannel
  extends
    Partial<
      Record<
        'channel_name' | 'title' | 'logo' | 'avatar' | 'country_flag' | 'vertical' | 'apply_reason',
        string
      >
    >,
    Partial<Record<'fans' | 'comments' | 'likes' | 'contents' | 'apply_time' | 'created_time', Id | null>> {
  site_id: Id
  platform: string
  platform_icon?: Flag | string
  tag_name?: PartnerChannelRecord['tag_name']
  latest_posts?: PostPreview[]
}

type Shared =
  | 'tag_name'
  | 'hot_tags'
  | 'badges'
  | 'details'
  | 'acc_creator_name'
  | 'email'
  | 'media_kit'
  | 'user_info'
  | 'mpg_id'
  | 'group_name'
  | 'invitation'
  | 'relationship_time'

/** One person with all accounts. Requests about the person send `uid`. Times are Unix seconds, "0" for none. */
export interface InfluencerRecord
  extends
    PartnerRules,
    Pick<PartnerChannelRecord, Shared>,
    Partial<Record<'joined_time' | 'invite_time' | 'declined_time' | 'removed_time', Id>>,
    Partial<Record<'total_followers' | 'avg_likes' | 'avg_comments', Id>> {
  uid: Id
  nickname: string
  uname?: string
  avatar?: string
  logo?: string
  country?: string
  vertical?: string | string[] | null
  category?: string[] | null
  last_30d_data?: { avg_likes?: Id; avg_comments?: Id; recent_posts?: PostPreview[] }
  /** A list in rows; on the page by platform, once its tab has been opened. */
  platforms?: PlatformEntry[] | Record<string, PlatformAccount[]> | null
  /** Rows may lack it. */
  relationship_status?: RelationshipStatus
  follow?: Flag
  is_follow?: Flag
  is_joined?: Flag
  apply_list?: ApplyChannel[] | null
}

type Standing = Pick<InfluencerRecord, 'platforms' | 'relationship_status'>

const statusesOf = ({ platforms }: Standing) =>
  Object.values<PlatformEntry | PlatformAccount[]>({ ...platforms } as Record<string, PlatformAccount[]>)
    .flat()
    .map(({ relationship_status }) => relationship_status)

/** Without accounts at hand, the person's own status decides. */
export function isAllBlocked(influencer: Standing) {
  const statuses = statusesOf(influencer)
  return (statuses.length ? statuses : [influencer.relationship_status]).every((one) => one === 'blocked')
}

/** Without a status of the person's own, one account that wasn't invited is enough to invite. */
export const invitingStatus = (influencer: Standing) =>
  influencer.relationship_status || statusesOf(influencer).find((one) => one === 'not_invited')

export const getPlatformList = ({ platforms }: Standing) => (Array.isArray(platforms) ? platforms : [])

export const waitingAccounts = (influencer: Standing) =>
  getPlatformList(influencer).flatMap(({ site_id, relationship_status }) =>
    relationship_status === 'new_partners' ? site_id : [],
  )

export const verticalsOf = ({ vertical }: Pick<InfluencerRecord, 'vertical'>) =>
  (typeof vertical === 'string' ? vertical.split(',') : (vertical ?? []))
    .map((name) => String(name).trim())
    .filter(Boolean)

/** Where each list finds its date; it is sorted by the first. */
export const dateFields = {
  active: ['joined_time'],
  joined: ['joined_time'],
  new_partners: ['joined_time', 'relationship_time'],
  invited: ['invite_time'],
  declined: ['declined_time'],
  blocked: ['removed_time', 'relationship_time'],
} as const

export const getDateValue = (influencer: Partial<InfluencerRecord>, tab: ListTab) =>
  dateFields[tab].map((field) => Number(influencer[field])).find(Boolean)

/** Such as "1.3M"; `none` stands for nothing and for 0. */
export function formatMetric(value: Id | null | undefined, none = '-') {
  const number = Number(value)
  if (!number) return none
  if (number < 1e3) return String(number)
  return number < 1e6 ? `${(number / 1e3).toFixed(1)}K` : `${(number / 1e6).toFixed(1)}M`
}
