import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** A place on the brand's side that counts clicks. */
interface TrackSetupOption {
  id: Id
  show_name: string
  /** The page it leads to unless another is asked for. */
  jump_url: string
  /** "appsflyer" for phone apps, "amazon" for Amazon shops; others are websites. */
  from_type: string
}

/** By kind of campaign, such as "cps". */
export const getTrackSetups = (bid: Id) =>
  ApiClient.get<Record<string, TrackSetupOption[]>>('/api_admin.php?a=brand/brand_track_setup', {
    params: { bid },
  })

export interface TrackingLinks {
  smart_link: string
  short_link: string
  /** "Y" when the link may lead to any page of the shop; empty when that isn't known. */
  allow_sml?: string
  /** What the server has prepared for the clipboard. */
  copy_text?: string
}

interface LinkRequest {
  /** The partner's channel. */
  site_id?: Id
  /** The programme. */
  id: Id
  site_url?: string
  u_tag?: string
  track_setup_id?: Id
  product_id?: Id
  /** Where the link is taken and for what, when not from the brand itself. */
  plug_id?: Id
  banner_id?: Id
}

export const PLUG_FOR_PROPOSALS = 13

export const getTrackingLinks = (request: LinkRequest) =>
  ApiClient.get<TrackingLinks>('/api_admin.php?a=brand/track_code', { params: { ...request } })
