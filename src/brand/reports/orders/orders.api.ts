/*
 * Describes orders as the server sends them, with the requests that lock, void, edit and price
 * them. Orders and SKU rows share one type, and `id_alias` names either of them in a batch.
 * `settleRows` is for rows named one by one and `settleAll` for all that a filter finds, less
 * exceptions; `useOrderList` chooses between the two.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

// prettier-ignore
type PlainField =
  | 'oid' | 'quantity' | 'sku_id' | 'amount' | 'medium_commission' | 'local_profit' | 'total_spend'
  | 'channel_name' | 'channel_url' | 'site_id' | 'userid' | 'publisher_name' | 'network_name'
  | 'acc_creator_name' | 'acc_campaign_id' | 'acc_campaign_name' | 'promo_code' | 'couponcode'
  | 'promotion_method' | 'customer_country' | 'ori_uid' | 'amazon_shop_country' | 'amazon_product_brand'
  | 'sub_affiliate_name' | 'is_new_customer' | 'tag' | `tag${2 | 3 | 4 | 5}`
  | `performance_bonus${'' | '_fee' | '_total'}`

/** An order, or one of its SKU rows. Amounts are written by the server. */
export interface BrandTransaction extends Partial<Record<PlainField, Id>> {
  id_alias: string
  /** Only orders have it, and it may be empty. */
  sku_list?: BrandTransaction[]
  /** "effective" is locked. */
  status: string
  trans_id?: Id
  id?: Id
  medium_id?: Id
  trans_time?: Id
  click_time?: Id
  product_name?: string
  product_image?: string
  ori_amount?: Id
  norm_id?: Id
  norm_display?: string
  norm_type?: string
  tracking_coupon_id?: Id
  /**
   * `commissionCell` looks here first and then, for an order with a single SKU row, on that row.
   * It counts as an adjustment only with an `original_norm_id`.
   */
  comm_adj?: {
    original_norm_id: Id
    original_aff_ba?: Id
    original_aff_ba_unit?: string
    aff_ba?: Id
    aff_ba_unit?: string
    discount_percent?: Id
  } | null
  /** 1 for a publisher's channel, otherwise an influencer. */
  atype?: Id
  partner_group?: { id: Id; name: string; is_default?: Id | boolean | null } | null
  device?: string
  affiliate_type?: string
  sub_affiliate_url?: string
  type?: string
  void_reason?: string
}

export interface OrderPage {
  data: BrandTransaction[]
  total_size: Id
  /** The pending rows of all pages. */
  new_count: Id
}

/** A lock has no reason. */
export interface Verdict {
  status: 'effective' | 'void'
  msg: string | null
  other_msg?: string
}

export interface UsableRule {
  id: Id
  name: string
  aff_ba: Id
  aff_ba_unit: string
}

/**
 * The type lets each field be missing, but `useUsableRules` asks only once the channel and the
 * time are both there.
 */
export interface RuleQuery {
  medium_id?: Id
  /** Unix seconds, or "now". */
  trans_time?: Id
  sku_id?: Id
}

/**
 * Already within a query, so what is appended lengthens the value of `a`: `${door}/sku_edit` asks
 * for `transaction/sku_edit`. Further parameters belong in `params` or the body, not behind a
 * second "?".
 */
export const door = '/api_admin.php?a=transaction'

/**
 * `skuids` is one text of ids joined by ",", and may name orders as well as SKU rows.
 */
export const settleRows = (body: Verdict & { skuids: string }) =>
  ApiClient.post(`${door}/batch_sku_edit_status`, body)

/**
 * The verdict is written after the filter's fields, so it wins where names meet. Unlike in
 * `settleRows`, a null `msg` becomes an empty text, and the ids go as an array.
 */
export const settleAll = (filter: object, { status, msg, other_msg }: Verdict, except_sku_ids: string[]) =>
  ApiClient.post('/a/transaction/batch_sku_edit_status_all', {
    ...filter,
    modify_status: status,
    modify_msg: msg ?? '',
    other_msg,
    except_sku_ids,
  })

/**
 * The amount travels as text, so it has to be a plain decimal beforehand; `isSaleAmount` turns
 * down "1,200", "1e3" and "0".
 */
export const editRow = (body: {
  id?: Id
  skuid?: Id
  ori_amount: string
  status: string
  norm_id?: Id
  currency?: string
}) => ApiClient.post(`${door}/sku_edit`, body)

export const voidRow = (body: { id?: Id; skuid?: Id; msg: string }) =>
  ApiClient.post(`${door}/sku_void`, body)

/**
 * Either kind of rule may be missing, and `basic` may be null as well.
 */
export const listUsableRules = (params: RuleQuery) =>
  ApiClient.get<{ basic?: UsableRule | null; special?: UsableRule[] }>(`${door}/useable_norms`, {
    params: { ...params },
  })

/**
 * An empty keyword is passed on as undefined, not as an empty text, and an answer without `data`
 * reads as an empty list.
 */
export const findApprovedChannels = async (keyword = '') =>
  reading(
    await ApiClient.get<{ data?: { medium_id: string; atype?: Id; nickname?: string; title?: string }[] }>(
      '/api_admin.php?a=medium/list',
      {
        params: { keyword: keyword || undefined, status: ['adopt'], simple: 1 },
      },
    ),
    ({ data = [] }) => data,
  )
