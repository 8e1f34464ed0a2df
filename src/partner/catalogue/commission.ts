import type { Id } from '@/core/session/records'

/** What a brand pays: "8%", or a share of its revenue, which is told as "Revenue share 14%". */
export function commissionOf(per_sale: string | null | undefined) {
  const [whole = '', share] = String(per_sale ?? '').split('share')
  return { isShare: share !== undefined, text: (share ?? whole).trim() || '--' }
}

export const percent = (value: Id | null | undefined) => (value === '' || value == null ? '--' : `${value}%`)
