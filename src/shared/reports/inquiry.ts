import type { Id } from '@/core/session/records'

/** A partner's report of an order that was not tracked, or tracked wrongly. Both sides read it. */
export interface LostOrderInquiry {
  id: Id
  site_id: Id
  m_id?: Id
  u_id?: Id
  /** The reason's code: 1 is a missing order. The partner's words are `comment_2`. */
  comment: Id
  comment_2?: string
  /** The shop's number. */
  order_id: string
  order_amount: Id
  /** A key of the partner's `currency_list`; the brand gets the name. */
  currency?: Id
  currencySimpleName?: string
  ori_commission?: Id
  tag?: string
  /** Unix seconds. */
  trade_time: Id
  create_time: Id
  handle_time?: Id
  /** 1 not answered yet, 2 declined, 3 approved. */
  handle_status: Id
  handle_comment?: string
}
