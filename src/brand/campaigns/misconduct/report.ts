/*
 * Holds the rules and wordings for misconduct reports: which statuses count as pending, when a
 * proposal can be reported, which issues can be chosen and which screenshots are accepted.
 * Statuses are array positions, so the order of the entries carries meaning.
 */
import type { Id } from '@/core/session/records'
import { MEGABYTE } from '@/shared/upload/sizes'
import type { CampaignProposal } from '../proposals/proposals.api'
import { namedOptions } from '../choices'
import { t } from './texts'

/**
 * Statuses 0 and 1 share this very object, and `isPending` compares by identity; two equal copies
 * in the list would break it.
 */
const pending = { label: 'CAMP_REPORT_KEY11', flag: 'PENDING', type: 'warning' } as const

/** By status: what the history calls it, and what the proposal's flag does. */
export const reportStatuses = [
  pending,
  pending,
  { label: 'CAMP_REPORT_KEY12', flag: 'CAMP_REPORT_KEY12', type: 'info' },
  { label: 'CAMP_REPORT_KEY13', flag: 'CAMP_REPORT_KEY13', type: 'danger' },
  { label: 'REJECTED', flag: 'REJECTED', type: 'info' },
] as const

export const isPending = (status: Id) => reportStatuses[Number(status)] === pending

/**
 * Needs a shipment exception and no report in status 0, 1 or 3. Without a report the status
 * becomes NaN, which isn't in the list, so reporting is open; after status 2 or 4 it is open
 * again.
 */
export const canReport = ({
  fulfillment_exception,
  report_status,
}: Pick<CampaignProposal, 'fulfillment_exception' | 'report_status'>) =>
  Number(fulfillment_exception) === 1 && ![0, 1, 3].includes(Number(report_status?.status))

/**
 * Matches the value of the last option below, place 3 plus 1.
 */
export const OTHER_ISSUE = 4
export const issueOptions = () =>
  (['CAMP_REPORT_KEY25', 'CAMP_REPORT_KEY26', 'CAMP_REPORT_KEY27', 'CAMP_REPORT_KEY28'] as const).map(
    (key, place) => ({
      value: place + 1,
      label: t(key),
    }),
  )
/**
 * Undoes the plus 1 of the options; a missing or unknown type gives undefined.
 */
export const issueText = (type?: Id) => issueOptions()[Number(type) - 1]?.label

/**
 * Returns undefined for an accepted file. A file of exactly 5 megabytes is refused.
 */
export function screenshotProblem({ type, size }: Pick<File, 'type' | 'size'>) {
  if (type !== 'image/jpeg' && type !== 'image/png') return t('CAMP_REPORT_KEY64')
  if (size >= 5 * MEGABYTE) return t('CAMP_REPORT_KEY65')
}

export const shipmentFilter = () =>
  namedOptions({
    '': t('CAMP_PROPOSAL_KEY18'),
    Exception: t('CAMP_FULFILLMENT_KEY16'),
    'All Delivered': t('CAMP_REPORT_KEY67'),
    'Partially Delivered': t('CAMP_REPORT_KEY68'),
    'In Transit': t('CAMP_REPORT_KEY69'),
    Pending: t('PENDING'),
  })

/**
 * Place 0 becomes the empty value, while places 1 to 4 are sent as the status itself.
 */
export const reportFilter = () =>
  (
    [
      'CAMP_PROPOSAL_KEY18',
      'CAMP_REPORT_KEY11',
      'CAMP_REPORT_KEY12',
      'CAMP_REPORT_KEY13',
      'CAMP_REPORT_KEY14',
    ] as const
  ).map((key, status) => ({ value: status || '', label: t(key) }))
