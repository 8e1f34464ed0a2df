import { RUNNING_MODE } from '@/core/runMode'
import type { Notice } from './notices.api'
import { t } from './texts'

const labels: Record<string, string> = {
  affiliate_relationship: 'Affiliate Relationship',
  financial_operations: 'Financial Operations',
  financial_operations_suspended: 'Financial Operations',
  campaign_updates: 'Campaign Updates',
}

const readable = (type: string) =>
  type
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

export const isAutoReply = ({ notice_type }: Notice) => notice_type === 'auto_reply'

export function noticeTitle(notice: Notice) {
  if (RUNNING_MODE === 'brand') return labels[notice.notice_type] ?? readable(notice.notice_type)
  return isAutoReply(notice) ? t('DASHBOARD_NOTICE_TITLE') : t('COMPONENT_NOTICE_MODAL_KAY6')
}

/** Today's notices show their time, the others their day. */
export function noticeTime({ created_time }: Notice, isToday: boolean) {
  const [day, time] = created_time.split(/\s+/)
  return (isToday ? time : day) || created_time
}
