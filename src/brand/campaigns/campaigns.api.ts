/*
 * Sends the back end typed requests about campaigns: their records, products, tasks, coupons,
 * creatives and the influencers in them. Each call builds its address from one of two bases, puts
 * query values in `params` or posted values in a body, and hands back what `ApiClient` answers as
 * it is. Nothing is kept here between calls, so a caller that changes something has to ask again
 * to see the new state. Creatives are grouped by the kinds that the picks module declares, and
 * that module takes its entry type from here.
 */
import type { Creative, ProductFeedItem } from '@/brand/creatives'
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { CampaignCreativePick, PickKind } from './creatives/picks'
import type {
  CampaignCoupon,
  CampaignListItem,
  CampaignRecord,
  CampaignTask,
  CouponSettings,
  Guidelines,
  NewCampaign,
} from './records'

export interface CampaignOverview {
  campaign: CampaignRecord
  /**
   * `Id` also types plain figures here, so sums and counts may come as text: convert them before
   * adding or comparing.
   */
  report_overview?: Record<'revenue' | 'spend' | 'budget' | 'influencer_count' | 'contents' | 'views', Id>
  coupon?: CampaignCoupon[]
  product_list?: ProductFeedItem[]
  task_list?: CampaignTask[]
}

export interface Participant {
  logo?: string
  avatar?: string
  nickname?: string
  uname?: string
  contents_total?: Id
  created_time?: Id
}

export interface CampaignCreativeEntry {
  /** Of the link between campaign and creative. */
  id: Id
  /**
   * The creative itself. `savedPicks` copies this into both `creative_id` and `cid`, and keeps the
   * entry's own `id` apart from it.
   */
  creative_id: Id
  title?: string
  creative_obj: Creative & { images?: { is_default?: Id }[] }
}

export interface Page<Row> {
  data: Row[]
  total_size: Id
}

export type TabQuery = {
  id: Id
  page_num: number
  page_size: number
  sort?: string
  status?: string[]
  keywords?: string
}

const at = '/a/campaign'
/**
 * The action goes on inside the value of `a`: `${door}/modify` is
 * `/api_admin.php?a=campaign/modify`. The address therefore has a query before any `params` are
 * added.
 */
const door = '/api_admin.php?a=campaign'
/**
 * For lists shown as one short page: their callers pass an id alone and can't ask for further
 * rows.
 */
const firstTen = { page_num: 1, page_size: 10 }

export const listCampaigns = (query: { page_num: number; page_size: number; is_valid?: 1 }) =>
  ApiClient.get<Page<CampaignListItem>>(`${at}/list`, { params: query })
export const createCampaign = (campaign: NewCampaign) => ApiClient.post(`${at}/create`, campaign)
export const checkCampaign = (id: Id) => ApiClient.get(`${at}/check`, { params: { id } })
export const getCampaign = (id: Id) => ApiClient.get<CampaignRecord>(`${at}/detail`, { params: { id } })
export const getOverview = (id: Id) => ApiClient.get<CampaignOverview>(`${at}/overview`, { params: { id } })
export const listTopInfluencers = (id: Id) =>
  ApiClient.get<Page<Participant>>(`${at}/influencers`, {
    params: { id, sort: 'contents_desc', status: ['Relationship'], ...firstTen },
  })
export const listApplications = (id: Id) =>
  ApiClient.get<Page<Participant>>(`${door}/proposals`, { params: { id, status: ['Applied'], ...firstTen } })

/** Each of these replaces its group whole: what is left out is cleared. */
export const modifySection = (id: Id, module: 'basic' | 'targets', fields: object) =>
  ApiClient.post(`${door}/modify`, { ...fields, module, id })
/**
 * `module` and `id` come after the spread, so a field of the same name can't send the change to
 * another group or campaign. Guidelines and coupon settings go through `at`, the basic and target
 * groups through `door`.
 */
export const modifyGuidelines = (id: Id, fields: Guidelines) =>
  ApiClient.post(`${at}/modify`, { ...fields, module: 'guidelines', id })
export const modifyCouponSettings = (id: Id, fields: CouponSettings) =>
  ApiClient.post(`${at}/modify`, { ...fields, module: 'coupon', id })

export const listCampaignProducts = (campaign_id: Id) =>
  ApiClient.get<{ data: ProductFeedItem[]; all_product_id: Id[] }>(`${at}/product_list`, {
    params: { campaign_id },
  })
/**
 * The ids travel as one text: `[3, 5, 8]` is sent as `3,5,8`.
 */
export const saveCampaignProducts = (campaign_id: Id, ids: Id[]) =>
  ApiClient.post(`${at}/save_campaign_product`, { campaign_id, product_ids: ids.join(',') })
export const deleteCampaignProducts = (campaign_id: Id, ids: Id[]) =>
  ApiClient.post(`${at}/delete_campaign_product`, { campaign_id, delete_ids: ids.join(',') })
/**
 * Names the product alone; no campaign id goes with it.
 */
export const setFreeSample = (product_id: Id, is_free_product: 0 | 1) =>
  ApiClient.post(`${at}/update_free_product`, { product_id, is_free_product })

export const listTasks = (campaign_id: Id) =>
  ApiClient.get<CampaignTask[]>(`${at}/task_list`, { params: { campaign_id } })
/**
 * `task_id` follows the spread, so the argument decides which task is saved, and it is undefined
 * when the caller passes none.
 */
export const saveTask = (campaign_id: Id, task: CampaignTask, task_id?: Id) =>
  ApiClient.post(`${at}/save_task`, { ...task, campaign_id, task_id })
export const deleteTask = (task_id: Id) => ApiClient.post(`${at}/del_task`, { task_id })

/**
 * One answer holds both the coupons, in `data`, and the coupon settings beside them.
 */
export const listCoupons = (campaign_id: Id) =>
  ApiClient.get<CouponSettings & { data: CampaignCoupon[] }>(`${at}/coupon_list`, { params: { campaign_id } })
export const saveCoupon = (campaign_id: Id, coupon: CampaignCoupon) =>
  ApiClient.post(`${at}/save_coupon`, { ...coupon, campaign_id })
export const deleteCoupon = (id: Id) => ApiClient.get(`${at}/del_coupon`, { params: { id } })
export const verifyCoupon = (code: string) =>
  ApiClient.post(`${at}/campaign_verify`, { type: 'coupon', code })

/**
 * A kind may be absent from the answer, hence `Partial`; `savedPicks` takes an absent list as an
 * empty one.
 */
export const listCampaignCreatives = (id: Id) =>
  ApiClient.get<Partial<Record<PickKind, CampaignCreativeEntry[]>>>(`${door}/creative_all`, {
    params: { id },
  })
/**
 * Sends one kind per call: for `text` the body holds `creatives: { text: picks }`, and the other
 * kinds aren't mentioned.
 */
export const saveCampaignCreatives = (id: Id, kind: PickKind, picks: CampaignCreativePick[]) =>
  ApiClient.post(`${door}/batch_modify_creatives`, { id, creatives: { [kind]: picks } })
export const unlinkCreative = (id: Id) => ApiClient.post(`${door}/del_creative`, { id })
export const setDefaultImage = (id: Id) => ApiClient.post(`${door}/set_default_image`, { id })
