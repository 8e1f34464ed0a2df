/*
 * Prepares token records for display: it turns a map of tokens into rows, gives each record its
 * status and filters rows by channel and status.
 */
import { t } from './texts'
import { ALL_CHANNELS, type CouponTokenRecord } from './tokens.api'

/**
 * A function, so that the labels are looked up at each call. Values are strings because statusOf
 * compares them as such.
 */
export const couponStatuses = () =>
  [
    { value: 'none', label: 'Not Applied', tone: 'info' },
    { value: '0', label: t('PENDING'), tone: 'warning' },
    { value: '1', label: t('APPROVED'), tone: 'success' },
    { value: '2', label: t('REJECTED'), tone: 'danger' },
  ] as const

/**
 * 1 and '1' both give the approved entry, and null or a missing status gives 'none'. An unknown
 * status such as 3 gives undefined.
 */
export const statusOf = ({ status }: CouponTokenRecord) =>
  couponStatuses().find(({ value }) => value === String(status ?? 'none'))

/** The channels that have a token, after the one for all. */
export const tokenRows = (map: Record<string, string> = {}): CouponTokenRecord[] =>
  Object.entries(map)
    .filter(([, token]) => token)
    .map(([medium_id, token]) => ({ medium_id, token }))
    .sort((a, b) => Number(b.medium_id === ALL_CHANNELS) - Number(a.medium_id === ALL_CHANNELS))

/**
 * A blank search matches every row, and without a status that test is skipped.
 */
export const findTokens = (rows: CouponTokenRecord[], search: string, status?: string) =>
  rows.filter(
    (row) =>
      (row.medium_id ?? '').toLowerCase().includes(search.trim().toLowerCase()) &&
      (!status || statusOf(row)?.value === status),
  )
