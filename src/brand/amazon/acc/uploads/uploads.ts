import dayjs from 'dayjs'
import '@/core/dates'
import type { AccUpload } from './uploads.api'

export const CSV = 'text/csv;charset=utf-8'

const states = ['pending', 'pending', 'success', 'failed', 'partial'] as const
export const stateOf = ({ status }: AccUpload) => states[Number(status ?? NaN)]

/** The transaction files' history is kept in the platform's own time, whatever the merchant's. */
export const PLATFORM_ZONE = 'Asia/Shanghai'
export const platformTime = ({ upload_time }: AccUpload) =>
  Number(upload_time) ? dayjs.unix(Number(upload_time)).tz(PLATFORM_ZONE).format('YYYY-MM-DD HH:mm') : ''
