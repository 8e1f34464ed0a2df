/*
 * Finds partners by a text and has links made for one partner and one product. What both answers
 * tell about a partner is typed by `PromoPartner`, so the same wording code takes either.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface PromoPartner {
  publisher_name?: string
  avatar?: string
  partner_type_label?: string
  partner_type?: string
  /** 0 for influencers. */
  atype?: Id
}

export interface RelatedPartner extends PromoPartner {
  uid: Id
  platforms?: { platform?: string; channel_id: Id; fans_display?: string }[]
}

export interface PromoLink {
  channel_id?: Id
  channel_name?: string
  platform?: string
  tracking_url_short?: string
  tracking_url?: string
}

export interface PromoLinks extends PromoPartner {
  product?: { name?: string; brand_name?: string; image?: string }
  links?: PromoLink[]
}

/**
 * Pages hold 20 partners, and `usePartnerPages` counts them from 1. An empty text is passed as
 * undefined, not as ''.
 */
export const listRelatedPartners = (keywords: string, page_num: number) =>
  ApiClient.get<{ data: RelatedPartner[]; total_size?: Id }>('/a/datafeed/related_partners', {
    params: { page_num, page_size: 20, keywords: keywords || undefined },
  })
export const generatePromoLinks = (uid: Id, product_id: Id) =>
  ApiClient.post<PromoLinks>('/a/datafeed/generate_promo_link', { uid, product_id })
