/*
 * Words a notice's title and time. Brands get a title by the type of notice, partners only tell
 * automatic replies from all others.
 */
import { formatMDYHI } from '@/core/format'
import { RUNNING_MODE } from '@/core/runMode'
import type { Notice } from './notices.api'
import { t } from './texts'

const labels: Record<string, Parameters<typeof t>[0]> = {
  affiliate_relationship: 'APP_NOTICE_TYPE_AFFILIATE',
  financial_operations: 'APP_NOTICE_TYPE_FINANCIAL',
  financial_operations_suspended: 'APP_NOTICE_TYPE_FINANCIAL',
  campaign_updates: 'APP_NOTICE_TYPE_CAMPAIGN',
}

/**
 * Makes a title from a type without a label: `new_offer` becomes "New Offer".
 */
const readable = (type: string) =>
  type
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

export const isAutoReply = ({ notice_type }: Notice) => notice_type === 'auto_reply'

export function noticeTitle(notice: Notice) {
  const label = labels[notice.notice_type]
  if (RUNNING_MODE === 'brand') return label ? t(label) : readable(notice.notice_type)
  return isAutoReply(notice) ? t('DASHBOARD_NOTICE_TITLE') : t('COMPONENT_NOTICE_MODAL_KAY6')
}

/** Today's notices show their time, the others their day; a moment in seconds shows both. */
export function noticeTime({ created_time }: Notice, isToday: boolean) {
  // "2024-05-01 10:30" is no number and gets split below, while seconds such as 1714559400 are
  // formatted here.
  if (Number(created_time)) return formatMDYHI(created_time)
  const [day, time] = String(created_time).split(/\s+/)
  // A date without a time has no second part, so for today it is shown whole.
  return (isToday ? time : day) || created_time
}
