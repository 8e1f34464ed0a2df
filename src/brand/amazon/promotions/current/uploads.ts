/*
 * Reduces an upload's raw status and time to what can be shown: one of three states, and a
 * formatted time or a dash.
 */
import dayjs from 'dayjs'
import type { PromotionV2Batch } from './records'

export function uploadState({ status, status_desc }: Pick<PromotionV2Batch, 'status' | 'status_desc'>) {
  const number = Number(status)
  const word = status_desc?.toLowerCase() ?? ''
  // Failure is tested first, so the word "Failed" wins over a number such as 3, which would
  // otherwise count as success.
  if (number === 4 || ['failed', 'fail'].includes(word)) return 'failed'
  if (number === 1 || number === 2 || ['uploading', 'pending'].includes(word)) return 'pending'
  // A number left over here, such as 3, means success unless it is 0. With 0 or no number the word
  // decides, and an unknown word stays pending.
  return number || ['uploaded', 'success'].includes(word) ? 'success' : 'pending'
}

/** On the browser's clock. */
export const uploadTime = ({ upload_time }: Pick<PromotionV2Batch, 'upload_time'>) =>
  Number(upload_time)
    ? dayjs(Number(upload_time) * (String(upload_time).length > 10 ? 1 : 1000)).format('YYYY-MM-DD HH:mm')
    : '-'
