/*
 * Declares what deal sites offer and what a brand has booked there, and fetches both. Placements
 * and bookings come from the same address and are told apart by `status`, so the row type of each
 * call is right only together with the status it sends. `Deal` serves both the form that makes one
 * and the booking that shows it.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Page } from '../campaigns.api'

/** "ORIC" is an amount in the brand's currency. */
export type Unit = '%' | 'ORIC'
export type Attribution = 'coupon_and_link' | 'link'

export interface DealSitePlacement {
  id: Id
  site_name: string
  site_url: string
  media_kit?: string
  promo_type: string
  country_id: Id
  price: string
  allow_cps: Id
  /**
   * May be empty, and then the form starts with no attribution chosen.
   */
  cps_mode?: Attribution | ''
  aff_ba?: string
  aff_ba_unit?: Unit | ''
  remark?: string
}

/** What a brand wants published. */
export interface Deal {
  campaign_name: string
  brand_name: string
  landing_url: string
  attribution: Attribution
  coupon_code: string
  coupon_discount: string
  coupon_discount_unit: Unit
  /**
   * Left out by `dealOf` when the placement allows no commission.
   */
  aff_ba?: string
  aff_ba_unit?: Unit
  discount_start_time: Id
  discount_end_time: Id
  remark: string
  /**
   * `dealOf` writes exactly one entry, and `dealFacts` reads the first and copes with none.
   */
  products?: {
    name: string
    sku: string
    price: string
    old_price: string
    currency: string
    description: string
  }[]
}

export interface DealSiteBooking {
  id: Id
  site_name: string
  proposal: Deal & {
    sign: string
    /** 0 until the site has reported. */
    ad_start_time: Id
    ad_end_time: Id
    revenue: Id
    /** A fraction. */
    roi: Id
    status: string
    content_status: string
    content_url?: string
    content_snapshot?: string
    rejected_reason?: string
  }
}

export type OfferFilter = Partial<Record<'site_name' | 'promo_type' | 'country_id' | 'allow_cps', string>>
interface Paged {
  page_num: number
  page_size: number
}

export const getDealOptions = () =>
  ApiClient.get<{
    promo_types: { promo_type: string }[]
    country_ids: { country_id: Id }[]
    site_names: { site_name: string }[]
  }>('a/deal_site_ad/options')
/**
 * `status` follows the spread, so nothing in the query can replace it.
 */
export const listPlacements = (query: OfferFilter & Paged) =>
  ApiClient.get<Page<DealSitePlacement>>('a/deal_site_ad/list', { params: { ...query, status: 'new' } })
export const listBookings = (query: Paged & { status: 'current' | 'expired' }) =>
  ApiClient.get<Page<DealSiteBooking>>('a/deal_site_ad/list', { params: { ...query } })
