import type { Amount, UnixTime } from '@/core/format'
import type { Flag, Id } from '@/core/session/records'

export interface Deliverable {
  channel_id?: Id
  deliverable?: string
  /** Some records name it so instead. */
  name?: string
  custom_name?: string
  price?: Amount
  channel_name?: string
  channel_url?: string
  platform?: string
  site_id?: Id
}

export interface ContentRights {
  enabled?: Flag
  price?: Amount
  /** Days. */
  duration?: Amount
  channels?: string[]
}

/** A copy of a shipping address, or any of the forms in which answers write one. */
// prettier-ignore
export type PostalAddress = { country_id?: Id } & Partial<Record<
  | 'full_name' | 'name' | 'phone' | 'address1' | 'address_1' | 'address' | 'address2' | 'address_2' | 'city'
  | 'state' | 'province' | 'zip_code' | 'zip' | 'postal_code' | 'country_name' | 'country',
  string | null
>>

/** One of a partner's accounts or sites. */
// prettier-ignore
export type PlatformRecord = { fans?: Amount; followers?: Amount; channel_id?: Id; site_id?: Id } & Partial<
  Record<'platform' | 'name' | 'label' | 'type' | 'url' | 'host' | 'channel_url', string>
>

/** A partner's standing offer. Prices are in dollars. */
export interface RateCard {
  id: Id
  collaboration_models?: string[]
  deliverables?: Deliverable[]
  case_text?: string
  category_ids?: Id[]
  category_labels?: string[]
  shipping_address?: PostalAddress | string | null
  cps_rate_min?: Amount
  cps_rate_max?: Amount
  content_rights?: ContentRights | null
  is_hidden?: Flag
}

/** A card as brands read it, with whose it is. */
export interface OfferedCard extends RateCard {
  rate_card_id: Id
  uid?: Id
  avatar?: string
  partner_name?: string
  channel_name?: string
  partner_type?: string
  website?: string
  host?: string
  site_url?: string
  platforms?: PlatformRecord[]
}

export function readOfferedCard(card: Partial<OfferedCard>): OfferedCard {
  const id = card.rate_card_id || card.id || ''
  return {
    ...card,
    id,
    rate_card_id: id,
    website: card.website || card.host || card.site_url,
    deliverables: card.deliverables?.map((one) => ({
      ...one,
      deliverable: one.deliverable || one.name,
      channel_name: one.channel_name || one.channel_url,
    })),
  }
}

export interface Draft {
  id?: Id
  display_id?: Id
  uploaded_time?: UnixTime
  created_time?: UnixTime
  type?: 'url' | 'file'
  url?: string
  file_name?: string
  status?: string
  /** HTML. */
  feedback_msg?: string
  revision_chance_left?: Amount
  revision_chance_total?: Amount
}

type PostCounts = Partial<Record<'likes' | 'views' | 'comments', Amount>>

interface PostLink extends PostCounts {
  social_posted_time?: UnixTime
  created_time?: UnixTime
  id?: Id
  content_url?: string
  url?: string
}

/** A deliverable that a proposal asks for. */
export interface CollabTask extends Deliverable, PostCounts {
  id?: Id
  /** Its number within the proposal. */
  display_id?: Id
  format?: string
  quantity?: Amount
  status?: string
  rate_card_status?: string
  deadline_for_review_start?: UnixTime
  deadline_for_review_end?: UnixTime
  deadline_to_post_start?: UnixTime
  deadline_to_post_end?: UnixTime
  deadline_review_time?: UnixTime
  deadline_post_time?: UnixTime
  draft_time?: UnixTime
  post_time?: UnixTime
  revision_chance_left?: Amount
  /** Both joined by commas. */
  hashtags?: string
  at?: string
  postcaption?: string
  draft?: Draft
  /** The published links stand in one of these three. */
  post?: PostLink[]
  contents?: PostLink[]
  content?: PostLink[]
  /** Whom the partner writes to about it. */
  brand_uid?: Id
  m_id?: Id
  message_to?: { type?: string; m_id?: Id; uid?: Id; uname?: string }
}

/** `merchant_signed` is the brand, `media_signed` the partner, `my_signed` whichever of them asks. */
export interface ContractFile extends Partial<
  Record<`${'my' | 'merchant' | 'media' | 'fully'}_signed`, Flag>
> {
  file_url?: string
  file_name?: string
}

export interface CollabContract extends Partial<Record<`${'merchant' | 'media' | 'all'}_signed`, Flag>> {
  files?: ContractFile[]
}

/** One collaboration of a brand and a partner. Amounts are in dollars. */
export interface CollabProposal {
  id?: Id
  proposal_id: Id
  proposal_no?: Id
  collaboration_type?: string
  collaboration_name?: string
  campaign_id?: Id
  rate_card_id?: Id
  rate_card?: Partial<OfferedCard>
  partner_uid?: Id
  partner_id?: Id
  partner?: {
    uid?: Id
    name?: string
    avatar?: string
    city?: string
    country_name?: string
    category_labels?: string[]
    language?: string | string[]
    channel_id?: Id
    site_id?: Id
    platforms?: PlatformRecord[]
  }
  partner_name?: string
  partner_type?: string

  status?: string
  rate_card_status?: string
  display_status?: string
  need_attention_chips?: string[]
  can_add_tracking?: Flag
  contract_required?: Flag
  contract?: CollabContract | null
  /** "campaign": it is shown on its campaign's pages. */
  route?: string
  price?: Amount
  created_time?: UnixTime
  approved_time?: UnixTime

  collaboration_models?: string[]
  models?: string[]
  /** Names the one deliverable of a proposal that lists none. */
  task?: string
  tasks: CollabTask[]
  deliverables?: CollabTask[]
  /** For tasks without deadlines of their own. */
  deadline_for_review?: UnixTime
  deadline_to_post?: UnixTime
  commission_rate?: Amount
  cps_amount?: Amount
  coupon_enabled?: Flag
  coupon_discount?: Amount
  coupon_duration?: Amount
  coupon_duration_start?: UnixTime
  coupon_duration_end?: UnixTime
  coupon_start?: UnixTime
  coupon_end?: UnixTime
  coupon_offer?: Partial<
    Record<'discount' | 'duration' | 'duration_start' | 'duration_end' | 'start' | 'end', Amount>
  >
  dos?: string
  donts?: string
  guidelines?: string
  /** The terms stand in one of these three. */
  brief_info?: string
  terms_and_conditions?: string
  terms?: string
  enable_content_rights?: Flag
  content_rights?: ContentRights | null
  draft?: Draft
  revision_chance_left?: Amount
}

/** Names that stand in a list, in the JSON of one, or joined by ",". */
export const namesFrom = (given: string[] | string) =>
  String(given)
    .split(/[,"[\]]/)
    .map((name) => name.trim())
    .filter(Boolean)

/** A deliverable of the partner's own may come as "Custom", with its name beside it. */
const named = (task: CollabTask): CollabTask => ({
  ...task,
  deliverable: task.custom_name || task.deliverable || task.format,
})

/** Screens then read only `proposal_id`, `partner_uid`, `tasks` and the deliverables' `deliverable`. */
export function readProposal<Raw extends Partial<CollabProposal>>(raw: Raw) {
  const deliverables = raw.deliverables?.map(named)
  return {
    ...raw,
    proposal_id: raw.proposal_id ?? raw.id ?? '',
    partner_uid: raw.partner_uid || raw.partner_id || raw.partner?.uid,
    collaboration_models: raw.collaboration_models && namesFrom(raw.collaboration_models),
    deliverables,
    tasks: raw.tasks?.length ? raw.tasks.map(named) : (deliverables ?? []),
  }
}

/** 0 is a value; nothing and the empty text are not. */
export const isGiven = (value: unknown) => value != null && value !== ''

export const numberOf = (value: Amount) =>
  isGiven(value) && !Number.isNaN(Number(value)) ? Number(value) : null
