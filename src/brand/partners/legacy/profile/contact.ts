import type { ContactEntry } from '../legacy.api'
import { t } from './texts'

const sentences = {
  1: 'CONTACT_PAID',
  2: 'CONTACT_MAILED',
  3: 'CONTACT_MAILED',
  4: 'CONTACT_ENDED',
  5: 'CONTACT_PROPOSED',
  6: 'CONTACT_APPROVED',
  7: 'CONTACT_INVITED',
  8: 'CONTACT_DECLINED',
} as const

/** What happened, in pieces that are plain and bold by turns. They are text, never markup. */
export function contactPieces(
  { type, sign = '', amount, campaign_name: campaign = '' }: Omit<ContactEntry, 'created_time'>,
  name: string,
) {
  const key = sentences[Number(type) as keyof typeof sentences]
  if (!key) return []
  const values: Record<string, string> = {
    name,
    campaign,
    amount: sign + Number(amount ?? 0).toFixed(2),
    ended: t('CONTACT_ENDED_WORD'),
  }
  return t(key)
    .split(/\{(\w+)\}/)
    .map((piece, place) => (place % 2 ? (values[piece] ?? '') : piece))
}
