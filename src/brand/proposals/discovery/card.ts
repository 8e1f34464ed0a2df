import { isPlainObject, pick, pickBy } from 'es-toolkit'
import { type Id, sameId } from '@/core/session/records'
import { session } from '@/core/storage'
import { type OfferedCard, isGiven, readOfferedCard } from '@/shared/collab/records'

export const isPublisher = ({ partner_type }: OfferedCard) => partner_type?.toLowerCase() === 'publisher'

export const displayName = (card: OfferedCard) =>
  (isPublisher(card) ? card.channel_name || card.partner_name : card.partner_name || card.channel_name) ?? ''

export const commissionRange = ({ cps_rate_min, cps_rate_max }: Partial<OfferedCard>) =>
  [cps_rate_min, cps_rate_max]
    .filter(isGiven)
    .map((rate) => `${rate}%`)
    .join(' ~ ')

// prettier-ignore
const handedOver = [
  'rate_card_id', 'uid', 'avatar', 'partner_name', 'channel_name', 'partner_type', 'website', 'collaboration_models',
  'category_labels', 'category_ids', 'cps_rate_min', 'cps_rate_max', 'deliverables', 'content_rights', 'case_text',
  'platforms',
] as const

/** The card's page shows this at once, and keeps it should its own request fail. */
export const handOver = (card: OfferedCard) =>
  session.write('rcd_detail_fallback', JSON.stringify(pick(card, handedOver)))

export function handedCard(id: Id, uid: Id) {
  const card = session.readJson<OfferedCard>('rcd_detail_fallback')
  return card && sameId(card.rate_card_id, id) && sameId(card.uid, uid) ? readOfferedCard(card) : undefined
}

const hasValue = (value: unknown) =>
  Array.isArray(value) || isPlainObject(value) ? Object.keys(value).length > 0 : isGiven(value)

/** What the answer leaves empty stays as the list had it. */
export const mergeRateCardDetail = (answer: OfferedCard, fallback?: OfferedCard): OfferedCard => ({
  ...answer,
  ...fallback,
  ...pickBy(answer, hasValue),
})
