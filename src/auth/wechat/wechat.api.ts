/*
 * Sends the requests of the WeChat pages to WECHAT_HOST. They all go through `post`, which takes
 * the token from local storage and, without one, answers with a refusal of its own instead of
 * asking the server, so callers handle that case like other failures.
 */
import { failed } from '@/core/answer'
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { WECHAT_HOST } from '@/core/settings'
import { local } from '@/core/storage'

export interface WechatBills {
  list: { created_time_str: string; m_id: Id; amount: Id; paid_type_str?: string; paid_status_str?: string }[]
  total_size: Id
}

/**
 * The template type spells out five figures: total_amount, and `yesterday` and `week` each with
 * _amount and _order_num.
 */
export interface WechatReport extends Record<
  'total_amount' | `${'yesterday' | 'week'}_${'amount' | 'order_num'}`,
  Id
> {
  site_list: { id: Id; medium_id: Id; uname: string }[]
  top_five_list: { sku_id: string; name: string; order_num: Id }[]
}

/** With WeChat's token only, also where a brand is signed in in the same browser. */
async function post<T>(action: string, body: object) {
  const token = local.read('qx_wechat_access_token')
  if (!token) return failed('refused', '请先进行微信授权绑定！')
  return ApiClient.post<T>(`${WECHAT_HOST}/a/wechat_api/${action}`, body, {
    headers: { Authorization: `Bearer ${token}` },
    skipStoreAuthorization: true,
  })
}

export const bindAccount = (account: { uname: string; password: string }) =>
  post('wechat_user_binding', account)

/**
 * `tab` goes into the path and not into the body: 'payment' asks `payment_list` with page_num and
 * page_size only.
 */
export const listWechatBills = async ({
  tab,
  ...page
}: {
  tab: 'payment' | 'prepayment'
  page_num: number
  page_size: number
}) =>
  reading(await post<WechatBills>(`${tab}_list`, page), ({ list, total_size }) => ({
    data: list,
    total_size,
  }))

export const fetchWechatReport = (medium_id?: Id) => post<WechatReport>('report_info', { medium_id })
