/*
 * Declares the requests around a single proposal and the records they exchange. getProposal brings
 * the proposal together with its campaign and brand in one flat record; the other calls end it,
 * load or hand in one of its tasks, save or delete its coupon, or change a shipment's address. The
 * two reads are GET requests with params, and whatever changes something is a POST with a body.
 */
import { ApiClient } from '@/core/api'
import type { Amount, UnixTime } from '@/core/format'
import type { Flag, Id } from '@/core/session/records'
import type { CampaignProduct } from '@/partner/offers'
import type { CollabTask } from '@/shared/collab/records'
import type { ProposalPay } from '@/shared/commission/proposalPay'
import type { LogEntry } from '@/shared/fulfillment/log'
import type { CampaignFulfillment } from '@/shared/fulfillment/shipments'
import type { HandedIn } from '../../work/task'
import type { CouponOffer, ProposalCoupon } from '../records'

interface FeaturedPost extends Record<'likes' | 'comments' | 'views', Amount> {
  id: Id
  content_url: string
  /** Its cover. */
  logo?: string
  nickname: string
  task_id: Id
}

/** A proposal with its campaign and brand. */
export interface ProposalDetail extends ProposalPay, CouponOffer {
  /**
   * This id is the proposal's own. The campaign's is campaign_id and the brand's is brand_id, so
   * the three must not be mixed up in calls that take an Id.
   */
  id: Id
  status: string
  status_txt: string
  image?: string
  task_count: Id
  task_completed_count: Id
  next_due_date: UnixTime
  /**
   * The tasks must carry an id here, which getTask needs to load one of them.
   */
  task_list?: (CollabTask & { id: Id })[]
  my_free_product?: CampaignProduct[]
  other_product?: CampaignProduct[]
  fulfillment?: CampaignFulfillment[]
  coupon_list?: ProposalCoupon[]
  featured_posts?: FeaturedPost[]
  proposal_log?: LogEntry[]

  /**
   * From here on the fields tell of the campaign and its brand, so name, description and the times
   * are the campaign's and not the proposal's.
   */
  campaign_id: Id
  name: string
  description?: string
  start_time: Id
  end_time: Id
  brand_id: Id
  brand_name: string
  logo?: string
  brand_host?: string
  m_id: Id
  special_type?: string
  can_build_track_url?: Flag
  site_approved_list?: unknown[]
}

/**
 * The discount's names differ from those sent along with a whole proposal: custom_coupon_discount
 * here, custom_discount there. The two shapes can't stand in for each other.
 */
export interface SentCoupon {
  id?: Id
  campaign_id?: Id
  proposal_id: Id
  custom_coupon_code: string
  custom_coupon_discount: string
  custom_coupon_discount_type: string
  is_coupon_attribution: Flag
  coupon_attribution: string
}

const action = (name: string) => `/api_admin.php?a=campaign/${name}`

export const getProposal = (id: Id) =>
  ApiClient.get<ProposalDetail>(action('proposal_detail'), { params: { id } })
export const terminateProposal = (proposal_id: Id) =>
  ApiClient.post(action('terminate_proposal'), { proposal_id })
/**
 * Together with uploadTask this makes up campaignTasks, the source through which the task views
 * load and hand in work.
 */
export const getTask = (id: Id) => ApiClient.get<CollabTask>(action('task_detail'), { params: { id } })
export const uploadTask = (work: HandedIn) => ApiClient.post(action('upload_task'), work)
export const saveCoupon = (coupon: SentCoupon) => ApiClient.post(action('save_coupon'), coupon)
export const deleteCoupon = (id: Id) => ApiClient.post(action('del_coupon'), { id })
/**
 * All three arguments have the same type, so the compiler doesn't notice when two are swapped.
 */
export const moveShipment = (proposal_id: Id, fulfillment_id: Id, shipping_address_id: Id) =>
  ApiClient.post(action('update_fulfillment'), { proposal_id, fulfillment_id, shipping_address_id })
