/*
 * Describes what the click tracker's server calls exchange: channels, products found for an ASIN,
 * link pools with their clicks, and conversions. Pools and candidates share the product's fields,
 * and clicks and conversions share the click's. Many fields are optional or may be null, so
 * readers must allow for their absence.
 */
import type { Id } from '@/core/session/records'

export interface TrackerChannel {
  id: Id
  /**
   * Only channels whose status is 1, as a number or as text, are offered.
   */
  status: Id
  host?: string
  title?: string
}

/** What pools and candidates tell alike of their product. */
export interface PoolProduct {
  asin: string
  /**
   * A candidate without it can't be chosen, because the product's details are loaded by this id.
   */
  product_id?: Id
  brand_name?: string
  brand_id?: Id
  marketplace?: string
  ori_price?: Id | null
  ori_currency?: string
}

export interface PoolCandidate extends PoolProduct {
  m_id: Id
  joined: boolean
  name?: string
  description?: string
  image?: string
}

/**
 * The literal list gives both the names to loop over and the keys of the type below, so a further
 * field needs adding only here.
 */
export const uidFields = ['uid1', 'uid2', 'uid3', 'uid4', 'uid5'] as const
export type Uids = Record<(typeof uidFields)[number], string>

/**
 * The UIDs are optional on a pool that was read, while creating one takes all five.
 */
export interface LinkPool extends PoolProduct, Partial<Uids> {
  id: Id
  channel_id: Id
  /** "preparing", "available" or "disabled". */
  status: string
  ready_count: number
  accepted_quantity: number
  total_links?: number
  short_url: string
  // From here on in the detail only, like most of the product and the UIDs.
  product_name?: string
  product_image?: string
  product_url?: string
  open_threshold_ready?: Id
  rolling_availability_rate?: Id
}

/**
 * Any count may be missing, so a reader needs a fallback.
 */
export type TrackerStats = Partial<
  Record<'pool_count' | 'available_pools' | 'ready_links' | 'warming_links', number>
>

interface Click {
  id: Id
  click_id: string
  click_id_type: string
  order_id?: string
  /** "matched" or "pending". */
  match_status?: string
}

export interface PoolClick extends Click {
  bound_at: string
  pool_link_label: string
  attribution_url?: string
}

export interface TrackerConversion extends Click {
  /**
   * Names the row when present; otherwise the binding's id does, and failing that the row's own
   * id.
   */
  match_id?: Id
  binding_id?: Id
  click_time: string
  asin: string
  /**
   * Null or zero is shown as a dash, not as an amount of 0.00.
   */
  order_amount?: Id | null
  commission_amount?: Id | null
  currency_symbol?: string
  order_time?: string
}

export interface PoolPreview {
  accepted_quantity: number
  /**
   * May be missing or null as a whole, and so may each limit in it.
   */
  quota?: { max_acceptable?: number; bottleneck?: string } | null
}
