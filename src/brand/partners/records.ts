import type { Flag, Id } from '@/core/session/records'

/** What a partner is to the brand. */
export type RelationshipStatus =
  'invited' | 'not_invited' | 'new_partners' | 'joined' | 'active' | 'declined' | 'blocked' | 'pending'

/** What a change of the relationship asks for: let in, decline, end it, take back. */
export type RelationshipAction = 'adopt' | 'refuse' | 'terminated' | 'unblock'

/** A part of a channel's readers or contents; `ratio` is a fraction of 1. */
export interface Share {
  name?: string
  /** Of a country, in two letters. */
  code?: string
  ratio?: number
}

type Texts = string[] | null

export interface ApplyInfo {
  /** Written by the partner, with markup. */
  apply_reason: string
  /** Unix seconds. */
  created_time: Id
}

export interface OtherChannel {
  id: Id
  channel_name: string
  host: string
  property_type: string
  /** The social network or the app's platform. */
  c_name: string
  relationship_status: RelationshipStatus
}

interface InvitationRecord {
  channel_list: { channel_id: Id; channel_name: string }[]
  /** With markup. */
  apply_reason: string
  /** Unix seconds. */
  invite_time: Id
}

/**
 * One channel of a partner as the brand sees it, in lists and on its own page.
 * `id` is the channel's number, which changes send as `site_ids`; `userid` is the partner's, who may have several.
 */
export interface PartnerChannelRecord extends PartnerRules {
  id: Id
  userid: Id
  channel_name: string
  logo?: string
  /** As the partner typed it. */
  host?: string
  user_info?: {
    uid: Id
    nickname: string
    details?: string
    logo?: string
    /** Works with brands for all channels together. */
    account_level_collaboration?: Flag
  }
  relationship_status: RelationshipStatus
  /** Unix seconds of its last change. */
  relationship_time?: Id
  follow: boolean
  /** Of the brand's group that the partner is in. */
  mpg_id?: Id
  group_name?: string
  tag_name?: string | (string | { tag_name: string })[] | null
  hot_tags?: Texts
  badges?: Texts
  details?: string
  acc_creator_name?: string
  email?: string
  promotion_method_list?: Texts
  category_list?: Texts
  category_ratio?: (Share | string)[] | null
  category_distribution?: Distribution[] | null
  target_region_ratio?: (Share | string)[] | null
  region_distribution?: Distribution[] | null
  /** Earnings per click. */
  epc?: Partial<Record<'7d' | '30d' | '90d', Id>>
  /** How much the whole network earns with the channel, 0 to 5. */
  nes?: Id | null
  network_earnings?: { score?: Id }
  apply_info?: ApplyInfo
  /** The owner's, without this one. */
  other_channel_list?: OtherChannel[]
  invitation?: InvitationRecord[]
  sales_reach_list?: Texts
  keyword_list?: Texts
  language_list?: Texts
  media_kit?: { file_name: string; file_url: string }[] | null
  /** An empty list where nothing is known. */
  global_analyses?: TrafficAnalysis | []
  /** The brand may create media campaigns with it. */
  show_create_campaign?: Flag
}

/** Shares are fractions of 1. */
export interface TrafficAnalysis {
  global_rank?: Id
  category_rank?: Id
  visits?: Id
  /** By the date of each month. */
  estimated_monthly_visits?: Record<string, Id>
  /** By keys such as "age_18_to_24". */
  age?: Record<string, Id>
  gender?: Record<string, Id>
  /** Countries by their ISO 3166 numbers. */
  top_country_shares?: { country: Id; value: Id }[]
}

/** A commission rule that counts for a partner. */
export interface PartnerRule {
  id?: Id
  number?: Id
  name: string
  aff_ba: Id
  aff_ba_unit: string
  is_default?: Flag
  /** "normal" for a default rule. */
  type?: string
  start_timestamp?: Id
  end_timestamp?: Id
  business_type?: Id | null
  rule_type?: string
  norm_type?: string
}

export type RuleModel = 'cps' | 'creator_vantor' | 'cpc'

export interface PartnerRules extends Partial<
  Record<RuleModel, { normal?: PartnerRule[]; special?: PartnerRule[] }>
> {
  commission_rules?: PartnerRule[]
  commission_rule_list?: PartnerRule[]
}

/** An older form of shares. */
export interface Distribution {
  name?: string
  country?: string
  percent?: number
  ratio?: number
}

export const isMember = ({ relationship_status }: { relationship_status?: RelationshipStatus }) =>
  relationship_status === 'joined' || relationship_status === 'active'

export const isCollaborationAccount = ({ user_info }: Pick<PartnerChannelRecord, 'user_info'>) =>
  Number(user_info?.account_level_collaboration) === 1
