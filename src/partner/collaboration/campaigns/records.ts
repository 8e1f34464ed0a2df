/*
 * Describes the campaign and proposal records that the requests exchange and the form works on.
 * ListedCampaign is the base that PartnerCampaign extends with tasks, products and the coupon
 * offer, and ProposalProgress is the base for proposals both in the list and on a campaign's page.
 * Ids, amounts and times are mostly typed as Id and may come as text, so code that calculates with
 * them converts them first.
 */
import type { Flag, Id } from '@/core/session/records'
import type { CampaignPay } from '@/partner/catalogue'
import type { CampaignProduct } from '@/partner/offers'
import type { ProposalPay } from '@/shared/commission/proposalPay'

/**
 * These names are also the keys of the labels, tag colours and action words, so a new status needs
 * an entry in each.
 */
export type TaskStatus =
  'unstarted' | 'awaiting_review' | 'to_be_revised' | 'to_be_posted' | 'completed' | 'expired'

/** A campaign in the list. Texts that name several things join them by commas. */
export interface ListedCampaign extends CampaignPay {
  id: Id
  name: string
  description?: string
  image?: string
  campaign_product_image?: string
  logo?: string
  brand_id: Id
  sitename: string
  brand_host?: string
  brand_category?: string
  /**
   * May hold several codes joined by commas; brandTypeOf picks the one that counts.
   */
  brand_type?: Id
  country_id?: Id
  content_platforms?: string
  currency_id: Id
  is_invited: Flag
  /** Whether the partner is eligible; a campaign's own page may come without it. */
  is_apply?: Flag
}

export interface OfferedTask {
  id: Id
  suggested_price?: Id
  format: string[]
  /**
   * The platforms to choose from. The form accepts only one of these, and an empty list gets a
   * message of its own.
   */
  platform: string[]
  quantity: Id
  /**
   * The four times bound the days that can be promised for the draft and the post, in Unix
   * seconds. proposal.ts puts their names together from 'review' or 'post', so a search for the
   * full name doesn't find that use.
   */
  deadline_review_start: Id
  deadline_review_end: Id
  deadline_post_start: Id
  deadline_post_end: Id
  hashtags?: string
  at?: string
  postcaption?: string
}

export interface CampaignCreative {
  id: Id
  creative_obj: {
    title?: string
    texts?: { text?: string }[]
    images?: { image_url?: string }[]
    videos?: { url?: string }[]
  }
}

export interface OfferedCoupon {
  code: string
  discount: Id
  discount_type: string
  desc?: string
}

/** What a campaign says of the coupons that partners ask for. */
export interface CouponOffer {
  /**
   * Gives the sign for a commission that is a fixed amount and not a percentage.
   */
  currency_id: Id
  /**
   * Unless this is set, the form neither checks nor sends a coupon, whatever its fields hold.
   */
  is_custom_coupon?: Flag
  is_coupon_attribution?: Flag
  coupon_commission_type?: string
  coupon_commission_lower?: Id
  coupon_commission_upper?: Id
}

export interface ProposalCoupon extends OfferedCoupon {
  id: Id
  /** "0.00" without attribution. */
  attribution_commission: Id
  attribution_commission_type: string
  status: 'approved' | 'pending' | 'declined'
}

export interface ProposedTask {
  /** The campaign's task. */
  task_id: Id
  /**
   * The one platform chosen from those that the task offers.
   */
  platform: string
  deadline_for_review: Id
  deadline_for_post: Id
}

export interface ProposalProgress extends ProposalPay {
  id: Id
  status: string
  /** 0 until the partner has reminded the brand to pay. */
  last_remind_time?: Id
  task_num?: Id
  /**
   * A status may be missing here, so a count has to be read with a fallback.
   */
  task_status_list?: Partial<Record<TaskStatus, Id>>
}

/** A proposal on its campaign's page, with all that editing it needs. */
export interface OwnProposal extends ProposalProgress {
  status_txt: string
  updated_time: Id
  tasks?: ProposedTask[]
  shipping_address_id?: Id
  /**
   * May be a single coupon, a list or null; the form takes the first one, or starts blank.
   */
  coupon_list?: ProposalCoupon | ProposalCoupon[] | null
  apply_content?: string
  media_kit?: string
}

/**
 * Both bases declare currency_id, so one currency serves the pay and the coupon commission alike.
 */
export interface PartnerCampaign extends ListedCampaign, CouponOffer {
  m_id: Id
  brand_description?: string
  start_time: Id
  end_time: Id
  objective?: string
  dos?: string
  donts?: string
  terms_and_conditions?: string
  terms_and_conditions_file?: string
  gender?: string
  age_lower?: Id
  age_upper?: Id
  interests?: string
  target_description?: string
  task_list?: OfferedTask[]
  product_list?: CampaignProduct[]
  creative_list?: Partial<Record<'text' | 'image' | 'video', CampaignCreative[]>>
  coupon_list?: OfferedCoupon[]
  /**
   * Each entry carries what proposalValues needs to fill the form for editing.
   */
  proposal_list?: OwnProposal[]
}

export interface ListedProposal extends ProposalProgress {
  campaign_id: Id
  campaign_name: string
  image?: string
  brand_id: Id
  m_id: Id
  logo?: string
  sitename: string
  brand_host?: string
  status_time: Id
  currency_id: Id
}

/**
 * Here format is text, as taskText expects it, whereas an OfferedTask has a list: a quantity of 2
 * with "Video,Image" reads "2 videos".
 */
export interface RemainingTask {
  id: Id
  platform: string
  quantity: Id
  format?: string
  campaign_id: Id
  campaign_name: string
  status: TaskStatus
  next_due_date: Id
}
