/*
 * Describes media campaigns and sends the requests about them, all to one endpoint whose `a`
 * parameter names the action. Campaigns are listed and created per publisher, while the service's
 * pages are opened through a signed address. `servicePages` ties each page to its action, the name
 * of its id field and the text for a failure, and `signPage` builds the request from that entry.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface MediaCampaignFields {
  asin: string
  brand_name: string
  business_category: string
  /** In dollars. */
  campaign_budget: Id
  email: string
  full_name: string
  /** 1 to 6. */
  shipping_time: Id
}

export interface MediaCampaign extends MediaCampaignFields {
  campaign_id: Id
  status: string
  /** Unix seconds. */
  created_at: Id
}

const media = (action: string) => `/api_admin.php?a=media_campaign/${action}`

export const listMediaCampaigns = (publisher_id: Id) =>
  ApiClient.get<{ list?: MediaCampaign[] }>(media('list'), { params: { publisher_id } })

export const createMediaCampaign = (campaign: MediaCampaignFields & { publisher_id: Id }) =>
  ApiClient.post<{ campaign_id: Id }>(media('create'), campaign)

/** The service's pages: the request that signs each, what its id is called, and what is said without an address. */
export const servicePages = {
  editor: ['sign_url', 'campaign_id', 'MEDIA_CAMPAIGN_URL_FAILED'],
  view: ['sign_view_url', 'campaign_id', 'MEDIA_CAMPAIGN_VIEW_URL_FAILED'],
  creators: ['sign_creators_url', 'publisher_id', 'MEDIA_CAMPAIGN_CREATOR_URL_FAILED'],
  notifications: ['sign_notification_url', 'publisher_id', 'MEDIA_CAMPAIGN_NOTIFICATION_URL_FAILED'],
} as const
export type ServicePage = keyof typeof servicePages

/**
 * For example, `signPage('creators', 7)` posts `{ publisher_id: 7 }` to
 * `media_campaign/sign_creators_url`.
 */
export function signPage(page: ServicePage, id: Id) {
  const [action, field] = servicePages[page]
  return ApiClient.post<{ url?: string } | null>(media(action), { [field]: id })
}
