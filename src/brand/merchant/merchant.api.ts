/*
 * Sends the account's requests and describes their data. `post` wraps the client and settles which
 * message a failed answer carries; `sendMerchantInfo` and `updateCommunicationsInfo` go through
 * it, while `fetchTrackingStatus` uses the client directly. The types widen the session's user
 * record by what the settings read. In `MerchantInfoUpdate` the `type` decides the other fields,
 * so code that switches on it gets the matching ones.
 */
import { type Answer, ApiClient } from '@/core/api'
import type { BrandUserInfo, Flag, Id } from '@/core/session/records'
import type { RateUnit } from '@/shared/commission/rule'
import { t } from './texts'

interface Rate {
  aff_ba: Id
  aff_ba_unit: RateUnit
}
/**
 * Stands for three fields: `apply_mail_content`, `approve_mail_content` and
 * `declined_mail_content`.
 */
export type Responders = Record<`${'apply' | 'approve' | 'declined'}_mail_content`, string>
export type DocumentKind = 'site_desc' | 'program_agreement'
export interface AutoApproval {
  /**
   * Can be read as a list or a string, but an update sends it as a string.
   */
  auto_verify_types?: Id[] | string
  auto_verify_type_txt?: string[]
}

/**
 * The last entry stands for six names: `site_desc` and `program_agreement`, each plain, with
 * `_file_name` and with `_file_url`.
 */
type MerchantText =
  | 'sitename'
  | 'site_url'
  | 'contact_email'
  | 'email'
  | 'order_id_display'
  | `${DocumentKind}${'' | '_file_name' | '_file_url'}`
type MerchantNumber =
  | 'currency_id'
  | 'tracking_gap'
  | 'lock_date'
  | 'preview_lock_date'
  | 'verify_type_modified_time'
  | `${DocumentKind}_update_time`

/** The account, with what only its settings read. */
export type BrandAccount = BrandUserInfo & {
  user: { area_code?: Id; area_code_id?: Id; add_integration?: Flag }
  merchant: AutoApproval &
    Partial<Responders & Record<MerchantText, string> & Record<MerchantNumber, Id>> & {
      c_category_ids?: Id[] | string
      category_labels?: string[]
      lock_edit_is_hide?: Flag
    }
  /**
   * Replaced by the server's answer when `default_commission` is saved.
   */
  norm?: Rate
  support_regions?: string[]
  keywords?: string[]
  keywords_update_time?: Id
  address_info?: Record<string, unknown>
}

interface Attachment {
  file_url?: string
  file_name?: string
}

/** One request changes one setting. Lists of ids are joined by ",". */
export type MerchantInfoUpdate =
  | { type: 'site_url'; site_url: string }
  | { type: 'sitename'; sitename: string }
  | ({ type: 'site_desc'; site_desc: string } & Attachment)
  | ({ type: 'program_agreement'; program_agreement: string } & Attachment)
  | { type: 'logo'; logo: string }
  | { type: 'support_regions'; support_regions: string[] }
  | { type: 'category_ids'; c_category_ids: string }
  | ({ type: 'default_commission' } & Rate)
  | { type: 'tracking_gap'; tracking_gap: string }
  | { type: 'lock_date'; lock_date: number }
  | { type: 'timezone'; timezone: string }
  | { type: 'currency'; currency: Id }
  | { type: 'verify_type'; auto_verify_types: string }

/** Said for a refusal that gives no reason, and where no answer comes. */
export interface Words {
  refused?: string
  unanswered?: string
}

/**
 * Changes only the message of a failure; outcome and the other fields stay. For a refusal the
 * server's message comes first, then `words.refused`, then the busy text. Without an answer it is
 * the other way round: `words.unanswered` comes before the client's message.
 */
export async function post<T = unknown>(
  address: string,
  body?: object,
  words: Words = {},
): Promise<Answer<T>> {
  const answer = await ApiClient.post<T>(address, body)
  // `||` lets an empty message from the server give way to the next wording as well.
  if (answer.outcome === 'refused')
    return { ...answer, message: answer.message || words.refused || t('SETTINGS_SERVER_BUSY') }
  return answer.outcome === 'unanswered' ? { ...answer, message: words.unanswered ?? answer.message } : answer
}

export const userAction = (name: string) => `/api_admin.php?a=user/${name}`

/**
 * `words` is spread last, so a caller's `unanswered` replaces the default for 'verify_type'. A key
 * passed as undefined would erase that default too.
 */
export const sendMerchantInfo = (update: MerchantInfoUpdate, words?: Words) =>
  post(userAction('updateMerchantInfo'), update, {
    unanswered: update.type === 'verify_type' ? t('SETTINGS_SERVER_BUSY') : undefined,
    ...words,
  })

/**
 * Takes no `words`: a refusal without a reason gets the busy text, and an unanswered request keeps
 * the client's message.
 */
export const updateCommunicationsInfo = (
  update: { type: 'keywords'; keywords: string } | ({ type: 'email_responders' } & Responders),
) => post(userAction('updateCommunicationsInfo'), update)

/** One connected store, marketplace or app. */
export interface TrackSetupEntry {
  id: Id
  from_type: string
  show_name: string
  /** "1" while it is online. */
  status: Id
  amazon_seller?: { name: string; id: string }
  walmart_auth?: { auth_status: string; expiration_date?: string; days_left?: number | null }
}

/** The fields of a test order or one of its SKU entries, or those of a test install. */
export type TestRow = Partial<
  Record<'order_number' | 'sku_id' | 'currency' | 'couponcode' | 'params_exception', string> &
    Record<'quantity' | 'amount' | 'ori_amount' | 'ori_commission', Id | null> &
    Record<'c_install_time' | 'c_campaign' | 't_ip' | 'c_app_id' | 'c_app_name' | 'c_platform', string>
>
/**
 * Order and SKU entry share one shape, which lets `rowsOf` merge the two into a single row.
 */
export type TestOrder = TestRow & { skus?: TestRow[] }

export interface TrackingStatus {
  /**
   * `checkOrderConnected` counts this as true only if it equals 1.
   */
  tested_inside_script: Flag
  /**
   * This and the fields below are optional, as one address serves both questions; check for them
   * before use.
   */
  track_setup_list?: TrackSetupEntry[]
  is_track_setup_add?: Flag
  testOrders?: TestOrder[]
}

/** With a cost type it answers the test orders, without one how the brand is tracked. */
export const fetchTrackingStatus = (params?: {
  cost_type?: 'cps' | 'cpi'
  app_id?: string
  from_type?: string
}) => ApiClient.get<TrackingStatus>(userAction('checkOrderConnected'), { params })
