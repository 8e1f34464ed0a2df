/*
 * Builds the click tracker's texts and link counts, taking words from t at the moment of each
 * call, and hands text to copy to copyText together with its notices.
 */
import { copyText } from '@/shared/display/copyText'
import type { LinkPool, TrackerChannel } from './records'
import { t } from './texts'

export const channelLabel = ({ id, host, title }: TrackerChannel) =>
  t('CLICKTRACKER_CHANNEL_LABEL', {
    name: host || title || t('CLICKTRACKER_CHANNEL_DEFAULT_NAME', { id }),
    id,
  })

/**
 * Gives ready, accepted and total, the order of the lines in linkCountsHelp. A total that is
 * missing, zero or no number falls back to the accepted quantity: 3, 10 and "0" give [3, 10, 10].
 */
export const linkCounts = ({ ready_count, accepted_quantity, total_links }: LinkPool) =>
  [ready_count, accepted_quantity, Number(total_links) || accepted_quantity].map((count) => count ?? 0)

export const linkCountsHelp = () =>
  [
    t('CLICKTRACKER_COL_ACTUAL_LINKS_HINT_READY'),
    t('CLICKTRACKER_COL_ACTUAL_LINKS_HINT_ACCEPTED'),
    t('CLICKTRACKER_COL_ACTUAL_LINKS_HINT_TOTAL'),
  ].join('\n')

export const copyNotices = () => ({ done: t('COPIED'), failed: t('COMMON_MESSAGE_KEY5') })
export const copy = (text: string) => text && copyText(text, copyNotices())
