/*
 * Describes proposals, tasks and creatives as answers bring them, before the functions beside it
 * fill the gaps. The types build on one another: `FromBrand` holds the brand's several forms, the
 * list's proposal adds it to the shared one, and the detail extends that. Many fields are
 * optional, so a reader needs a fallback for each it uses.
 */
import type { Amount } from '@/core/format'
import type { Flag, Id } from '@/core/session/records'
import type { CampaignProduct } from '@/partner/offers'
import type { CollabProposal, CollabTask, OfferedCard } from '@/shared/collab/records'
import type { LogEntry } from '@/shared/fulfillment/log'
import type { CampaignFulfillment } from '@/shared/fulfillment/shipments'

/** The forms in which answers name the brand, and whom to write to there. */
export interface FromBrand extends Pick<CollabTask, 'brand_uid' | 'm_id' | 'message_to'> {
  /**
   * `brandOf` prefers this nested form to the flat fields below, except for `m_id`, where
   * `message_to` comes first, and the follow flag, where the proposal's own do.
   */
  brand?: Partial<Record<'brand_id' | 'id' | 'm_id' | 'uid', Id>> & {
    name?: string
    logo?: string
    host?: string
    category?: string | string[]
    support_countries?: string[]
    is_follow?: Flag
    special_type?: string
  }
  brand_id?: Id
  brand_name?: string
  brand_logo?: string
  brand_website?: string
}

/** A proposal as the list answers it. */
export interface ReceivedProposal extends CollabProposal, FromBrand {
  sample_count?: Amount
  deliverable_count?: Amount
}

export interface TaskRow extends CollabTask, FromBrand {
  /**
   * Required, since a task row stands outside its proposal and leads back to it only by this id.
   */
  proposal_id: Id
  proposal_no?: Id
  collaboration_type?: string
}

export interface ProposalCreative extends Partial<Record<'name' | 'url' | 'image' | 'content', string>> {
  id?: Id
  creative_id?: Id
  /**
   * Looked into before the creative's own `url`, `image` and `content`.
   */
  creative_obj?: {
    title?: string
    images?: { image_url?: string; alternate?: string }[]
    videos?: { url?: string }[]
    texts?: { text?: string }[]
  }
}

export interface ReceivedDetail
  extends ReceivedProposal, Partial<Record<'name' | 'nickname' | 'uname', string>> {
  /**
   * What `completeProposal` falls back on where the proposal itself is silent.
   */
  rate_card?: Partial<OfferedCard> & Pick<CollabProposal, 'brief_info' | 'coupon_offer' | 'coupon_enabled'>
  cps_rate_min?: Amount
  cps_rate_max?: Amount
  followed?: Flag
  is_follow?: Flag
  free_products?: CampaignProduct[]
  /** The free ones, under another name. */
  products?: CampaignProduct[]
  other_products?: CampaignProduct[]
  hide_store?: Flag
  can_build_track_url?: Flag
  /**
   * Expands to six keys, from `image` and `images` to `text` and `texts`.
   */
  creatives?: Partial<Record<`${'image' | 'video' | 'text'}${'' | 's'}`, ProposalCreative[]>>
  fulfillments?: (CampaignFulfillment & { /** Joined by commas. */ product_ids?: string })[]
  proposal_log?: LogEntry[]
  campaign_name?: string
  budget?: Amount
  campaign_duration?: string
}
