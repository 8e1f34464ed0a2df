import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { PostPreview } from '../influencers/records'
import type { PartnerPage, PartnerQuery } from '../partners.api'
import type { ApplyInfo, PartnerChannelRecord, PartnerRule } from '../records'
import type { NestedTraffic } from '../traffic/traffic'

type Texts<Field extends string> = Partial<Record<Field, string>>
type Lists<Field extends string> = Partial<Record<Field, string[] | null>>

export interface SocialAccount extends Texts<'site_type' | 'host'> {
  site_id?: Id
  fans?: Id
  content_list?: PostPreview[]
}

/** One person. `default_channel_type` is "SOCIAL_NETWORK" for an influencer. */
export interface LegacyPartner
  extends
    Texts<'uname' | 'logo' | 'city' | 'country' | 'default_channel_type'>,
    Lists<'method_list' | 'customer_reach_list'> {
  uid: Id
  nickname: string
  mpg_id?: Id
  is_follow?: Flag
  social_channel_list?: SocialAccount[] | null
}

/** A row of either list. `apply_id` numbers an application, and is never a user id. */
export interface LegacyPartnerCard
  extends
    LegacyPartner,
    Pick<PartnerChannelRecord, 'invitation'>,
    Texts<'tag_name' | 'apply_reason' | 'avatar' | 'status' | 'promotion_method'>,
    Lists<'channel_type_list' | 'category_list'> {
  apply_id?: Id
  apply_time?: Id
  invite_time?: Id
  /** "1" is a publisher. */
  atype?: Id
  associate_tags?: PartnerChannelRecord['tag_name']
}

export interface LegacyChannel extends Texts<
  | 'logo'
  | 'c_name'
  | 'main_promotional_method'
  | 'channel_name'
  | 'host'
  | 'property_type'
  | 'status'
  | 'verify_type'
  | 'content'
> {
  id: Id
  updated_time?: Id
  isdefault?: Id
  associate_tags?: PartnerChannelRecord['tag_name']
}

export interface ContactEntry extends Texts<'sign' | 'campaign_name'> {
  type: Id
  amount?: Id
  created_time: Id
}

export interface RelationshipRecord {
  name: string
  status: string
  /** Newest first; `content` has markup. */
  history?: { content: string; created_time: Id }[]
}

export interface LegacyApplication extends ApplyInfo {
  channel_list?: ({ id: Id } & Texts<'title' | 'host' | 'property_type' | 'c_name'> &
    Lists<'promotional_method'>)[]
}

export interface PartnerProfileRecord
  extends LegacyPartner, Pick<PartnerChannelRecord, 'media_kit' | 'keyword_list' | 'language_list'> {
  bio?: string
  category_list?: { id: Id; en_title: string }[] | null
  channel_all_list?: LegacyChannel[] | null
  commission_rule_list?: PartnerRule[] | null
  contact_history?: ContactEntry[] | null
  hashtags?: { name: string; num: Id }[] | null
  relationship_history?: RelationshipRecord[] | null
  apply_info?: LegacyApplication
  global_analyses?: NestedTraffic | null
}

export const isSocial = ({ default_channel_type }: LegacyPartner) => default_channel_type === 'SOCIAL_NETWORK'
export const placeOf = ({ city, country }: LegacyPartner) => [city, country].filter(Boolean).join(', ')

interface CardPage extends PartnerPage<LegacyPartnerCard> {
  new_partners_count?: Id
  /** Everyone who matches, on all pages. */
  all_uid?: Id[]
}

const admin = (action: string) => `/api_admin.php?a=${action}`

export const listCards = (params: PartnerQuery) =>
  ApiClient.get<CardPage>(admin('medium/publisher_list'), { params })
export const listInvited = (params: PartnerQuery) =>
  ApiClient.get<CardPage>(admin('invited/search'), { params })
export const getProfile = (uid: number, apply_id?: number) =>
  ApiClient.get<PartnerProfileRecord>(admin('medium/detail2'), { params: { uid, apply_id } })
export const followPeople = (uids: Id[], isOn: boolean) =>
  ApiClient.get(admin(`discovery/${isOn ? 'follow' : 'un_follow'}`), { params: { uid: uids.join(',') } })
