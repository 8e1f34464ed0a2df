/*
 * Describes the wizard's requests and the data they carry, from document addresses and Amazon's
 * authorisation to the final connection. All but the AliExpress one build their address with
 * `action`. Nothing is kept or handled here: callers get the client's answer, and where its type
 * includes null they must allow for it.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface AmazonAdsProfile {
  profile_id: Id
  id: Id
  name: string
  country_code: string
  /**
   * 'agency' is the one value that `canChoose` turns down.
   */
  type: string
}

/**
 * Decides how `judgeTest` reads a test: 'cpi' passes with one record, 'cps' needs complete orders.
 */
export type CostType = 'cps' | 'cpi'
export type Provider = 'appsflyer' | 'branch' | 'adjust'
export interface AppInfo {
  id: string
  link: string
  event_token: string
}

const action = (name: string) => `/api_admin.php?a=${name}`

/** Newer addresses of documents, by their `docKey`. */
export const fetchTrackDocs = () =>
  ApiClient.get<{ docs?: Record<string, string> } | null>(action('user/track_script'))

export const fetchAdsAuthLink = (marketplace?: string) =>
  ApiClient.get<{ auth_url?: string; state?: string } | null>(action('amazon/ads_auth_url'), {
    params: { marketplace },
  })

/** The refusal of an authorisation that gave access to no profile. */
export const NO_PROFILE = 20101

/**
 * Unlike finishing, polling requires a `state`. The profiles may come as a bare array or under
 * `list`, so readers have to handle both.
 */
export const pollAdsAuth = (fields: { marketplace?: string; state: string }) =>
  ApiClient.post<AmazonAdsProfile[] | { list?: AmazonAdsProfile[] } | null>(
    action('amazon/ads_auth_rotation'),
    fields,
  )

/**
 * The answer can bring a `state` of its own, which `resumeAdsAuth` can't do without.
 */
export const fetchPendingAuth = (state?: string) =>
  ApiClient.get<{ has_pending: unknown; state?: string } | null>(action('amazon/ads_auth_pending'), {
    params: { state },
  })
export const resumeAdsAuth = (state: string) =>
  ApiClient.post<AmazonAdsProfile[] | null>(action('amazon/ads_auth_use_pending'), { state })
export const restartAdsAuth = (state?: string) => ApiClient.post(action('amazon/restart_ads_auth'), { state })
/**
 * Takes a profile's `profile_id`, not the `id` it has as well.
 */
export const finishAdsAuth = (fields: { profile_id: Id; state?: string }) =>
  ApiClient.post(action('amazon/ads_auth_finish'), fields)

export const saveAliexpressShop = (shop: { shop_id: string; shop_url_id: string }) =>
  ApiClient.post('/a/aliexpress/verify_and_save', shop)

/** The fields are an app's; a website's link is asked for without any. */
export const fetchTestLink = (params?: { from_type: Provider; jump_url?: string; event_token?: string }) =>
  ApiClient.get<string>(action('user/trackUrl'), { params })

/**
 * The types don't tie the fields together. `connect` in useWizard.ts pairs 'quillanderix' with
 * 'website' and adds the optional fields only for an app.
 */
export const connectTested = (fields: {
  from_type: Provider | 'quillanderix'
  cost_type: CostType
  app_type: 'website' | 'app'
  app_id?: string
  jump_url?: string
  event_token?: string
}) =>
  ApiClient.post<{ tested_inside_script: Flag; program_status: Id }>(
    action('user/do_test_order_connect'),
    fields,
  )
