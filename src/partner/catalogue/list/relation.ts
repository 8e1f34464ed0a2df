/*
 * Settles which single relation a brand card shows, and from it the card's button texts and its
 * line of progress.
 */
import { minBy } from 'es-toolkit'
import { formatTime } from '@/core/format'
import { t as shared } from '../texts'
import type { BrandListItem } from '../records'
import { t } from './texts'

/**
 * The order is the precedence, since relationOf takes the first match: a brand that is both
 * followed and applied for counts as "applied". A list name outside this array, such as "all",
 * matches nothing by itself.
 */
const relations = ['my_brand', 'applied', 'new', 'followed', 'suspended', 'declined'] as const
export type Relation = (typeof relations)[number]

/** What a brand is to the partner: the first that it is, or that its list is for. */
export const relationOf = (brand: Pick<BrandListItem, 'brand_list_type'>, listType: string) =>
  relations.find((one) => one === listType || brand.brand_list_type.includes(one))

const usual = { apply: 'NEWS_CARD_BTN1', detail: 'NEWS_CARD_BTN2' } as const
export const buttonTexts = {
  my_brand: usual,
  applied: { ...usual, detail: 'APPLIED_CARD_BTN' },
  new: usual,
  followed: { apply: 'FOLLOWED_CARD_BTN1', detail: 'FOLLOWED_CARD_BTN2' },
  suspended: { ...usual, detail: 'SUSPENDED_CARD_BTN' },
  declined: { apply: 'DECLINED_CARD_BTN1', detail: 'DECLINED_CARD_BTN2' },
} as const

/** How far the partner's channels have come with a brand. */
export function progressOf({ channels }: BrandListItem, relation: Relation | undefined) {
  if (relation === 'applied') return t('APPLIED_CARD_COPYWRITING', channels.pending.length)
  if (relation === 'suspended') return t('SUSPENDED_CARD_COPYWRITING', channels.suspended.length)
  if (relation === 'declined') return t('DECLINED_CARD_COPYWRITING', channels.declined.length)
  if (relation !== 'my_brand') return ''
  // The earliest approval is the date shown. Number makes times that come as strings compare by
  // value, as "9" would sort after "10"; without approved channels there is no first.
  const first = minBy(channels.approved, ({ updated_time }) => Number(updated_time))
  return [
    t('MINE_CARD_COPYWRITING', [channels.approved.length, channels.all.length]),
    `${shared('NEWS_CARD_TEXT1')} ${formatTime(first?.updated_time, 'YYYY-MM-DD')}`,
  ].join(' · ')
}
