/*
 * Requests for a partner's rate cards: their options, the list, saving, hiding, and the addresses
 * saved in the account. The two list reads turn missing data into an empty array, and the two
 * writes pass through `needing` with the fields they depend on.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { type ShippingAddress, listAddresses } from '@/partner/account'
import { type RateCard, isGiven } from '@/shared/collab/records'
import { needing, rateCardAction } from '@/shared/collab/requests'

export interface RateCardOptions {
  collaboration_models?: string[]
  content_rights_channels?: string[]
  /** Lists, groups, numbered records or the JSON of one: see `buildOptionGroups`. */
  deliverables?: { publisher?: unknown; influencer?: unknown }
  categories?: { id: Id; name: string }[]
}

export type SavedAddress = ShippingAddress & { text?: string; country_name?: string }

export const getRateCardOptions = () => ApiClient.get<RateCardOptions>(rateCardAction('options'))

export const getRateCardList = async () =>
  reading(
    await ApiClient.get<{ list?: RateCard[] } | null>(rateCardAction('list')),
    (data) => data?.list ?? [],
  )

/**
 * A card with an id is updated and one without is created. The id is not among the needed fields,
 * since a new card has none yet.
 */
export const saveRateCard = (card: Partial<RateCard>) =>
  needing({ collaboration_models: card.collaboration_models, deliverables: card.deliverables }, () =>
    ApiClient.post(rateCardAction(isGiven(card.id) ? 'update' : 'create'), card),
  )

/**
 * The flag is sent as 1 or 0, not as a boolean.
 */
export const setRateCardHidden = (id: Id, isHidden: boolean) =>
  needing({ id }, () => ApiClient.post(rateCardAction('hidden'), { id, is_hidden: Number(isHidden) }))

/**
 * The answer may be a bare array or a record with a `list`; null gives an empty array.
 */
export const getAddresses = async () =>
  reading(await listAddresses(), (data: SavedAddress[] | { list?: SavedAddress[] } | null) =>
    Array.isArray(data) ? data : (data?.list ?? []),
  )
