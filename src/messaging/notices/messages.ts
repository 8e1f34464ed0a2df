import { timeAgo } from '@/shared/dates/timeAgo'
import type { BrandMessages, MessageEntry } from './notices.api'
import { t } from './texts'

const lines = {
  apply_merchant: 'MESSAGE_APPLIED',
  merchant_automatic_fail: 'MESSAGE_DEPOSIT_FAILED',
  merchant_low_funds: 'MESSAGE_LOW_FUNDS',
  merchant_unpay_overdue: 'MESSAGE_OVERDUE_AMOUNT',
  merchant_unpay_overdue_cancel: 'MESSAGE_LINKS_RESTORED',
  merchant_balance_low: 'MESSAGE_BALANCE_LOW',
  merchant_balance_overdue: 'MESSAGE_BALANCE_OVERDUE',
  merchant_balance_suspended: 'MESSAGE_SUSPENDED',
} as const

/** What follows the sender's name. */
export const lineOf = ({ operate_type }: MessageEntry) =>
  t(lines[operate_type as keyof typeof lines] ?? 'MESSAGE_SENT')

/** Channel codes begin with three characters that are not part of the id. */
export const channelIdOf = ({ from_id }: MessageEntry) => String(parseInt(from_id.slice(3), 10))

export function senderName({ from_type, from_id }: MessageEntry, { mediumid2info, uid2info }: BrandMessages) {
  if (from_type === 'user') return uid2info?.[from_id]?.nickname ?? from_id
  const channel = mediumid2info?.[from_id]
  return (Number(channel?.atype) === 0 ? channel?.nickname : channel?.title) ?? from_id
}

/** Only the first of several entries with the same time has it. */
export const timeLabels = (messages: BrandMessages['data']) =>
  messages
    .map(({ from }) => timeAgo(from.created_time).replace('a month ago', '1 month ago'))
    .map((text, place, all) => (text === all[place - 1] ? '' : text))
