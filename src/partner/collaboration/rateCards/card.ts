/*
 * Carries a rate card through its form. `valuesOf` turns a stored card, or none, into the form's
 * values, `cardProblems` tells what is lacking, and `cardPayload` turns the values back into what
 * is sent. A custom deliverable is unfolded by `rowOf` on the way in and folded again by `nameOf`
 * on the way out. `cardPayload` checks nothing itself, so `cardProblems` has to come first.
 */
import { pick } from 'es-toolkit'
import { type Id, isSet, sameId } from '@/core/session/records'
import { type Deliverable, type PostalAddress, type RateCard, numberOf } from '@/shared/collab/records'
import { hasRights, rightsPayload, rightsProblems, rightsValuesOf } from '@/shared/collab/terms'
import { collabText } from '@/shared/collab/texts'
import { type EditorChannel, deliverableGroupsFor, offers } from './options'
import type { RateCardOptions, SavedAddress } from './rateCards.api'
import { t } from './texts'

/**
 * The parts an address must have. `address2` is left out because it is optional: it is copied when
 * filled, but its absence never makes an address incomplete.
 */
const addressFields = ['country_id', 'full_name', 'phone', 'address1', 'city', 'state', 'zip_code'] as const

/** A card keeps a copy, which later edits of the saved address don't reach. */
export const pickShippingAddress = (address: PostalAddress | undefined): PostalAddress | null =>
  address ? pick(address, address.address2 ? [...addressFields, 'address2'] : addressFields) : null

/**
 * A missing address fails at the first field, and blanks count as empty: a state of ' ' is
 * incomplete.
 */
const isShippingAddressComplete = (address: PostalAddress | null) =>
  addressFields.every((field) => String(address?.[field] ?? '').trim())

/**
 * Compared as text, so a country id of 1 equals '1', and a missing field equals an empty one.
 */
export const isSameAddress = (one: PostalAddress, other: PostalAddress) =>
  addressFields.every((field) => String(one[field] ?? '') === String(other[field] ?? ''))

/**
 * Takes the address marked as default, else the first. Without any addresses the result is null.
 */
export const usualAddress = (addresses: SavedAddress[]) =>
  pickShippingAddress(addresses.find(({ is_default }) => isSet(is_default)) ?? addresses[0])

export const isCustom = (deliverable: string) => deliverable.toLowerCase() === 'custom'

/**
 * Null stands for what isn't chosen or entered yet. `custom_name` counts only while the
 * deliverable is custom.
 */
export interface Row {
  channel_id: Id | null
  deliverable: string
  custom_name: string
  price: number | null
}

/**
 * A sole channel is chosen in advance; with several, or none, the field stays open.
 */
export const emptyRow = (channels: EditorChannel[]): Row => ({
  channel_id: channels.length === 1 ? channels[0]!.id : null,
  deliverable: '',
  custom_name: '',
  price: null,
})

/** A custom deliverable is stored under the partner's own name for it. */
function rowOf(
  { channel_id, deliverable = '', custom_name, price }: Deliverable,
  options: RateCardOptions,
  channels: EditorChannel[],
): Row {
  // The select finds its option only by the very same id, number or text.
  const channel = channels.find(({ id }) => sameId(id, channel_id))
  // An id that matches no channel is kept as stored rather than lost.
  const row = {
    channel_id: channel?.id ?? channel_id ?? null,
    deliverable,
    custom_name: '',
    price: numberOf(price),
  }
  // A card that says 'Custom' without a name gets that word as its name, so the row isn't reported
  // as lacking one.
  if (isCustom(deliverable)) return { ...row, custom_name: custom_name || deliverable }
  // An empty deliverable counts as known; otherwise it would reopen as a custom one without a
  // name.
  const isKnown = !deliverable || offers(deliverableGroupsFor(options, []), deliverable)
  // A stored 'Podcast' that isn't on offer is shown as 'Custom' with the name 'Podcast', and
  // `nameOf` sends 'Podcast' again.
  return isKnown ? row : { ...row, deliverable: 'Custom', custom_name: deliverable }
}

export function valuesOf(card: RateCard | undefined, options: RateCardOptions, channels: EditorChannel[]) {
  // May be something other than an object; the form then starts without an address.
  const address = card?.shipping_address
  // No card means a new one, which starts with 'Flat Fee' and one empty row. An existing card
  // without models keeps an empty choice, which `cardProblems` reports.
  return {
    id: card?.id,
    models: card ? (card.collaboration_models ?? []) : ['Flat Fee'],
    rates: { min: numberOf(card?.cps_rate_min), max: numberOf(card?.cps_rate_max) },
    address: address && typeof address === 'object' ? pickShippingAddress(address) : null,
    rows: card?.deliverables?.length
      ? card.deliverables.map((one) => rowOf(one, options, channels))
      : [emptyRow(channels)],
    categoryIds: (card?.category_ids ?? []).map(
      (id) => options.categories?.find((category) => sameId(category.id, id))?.id ?? id,
    ),
    rights: rightsValuesOf(card?.content_rights, hasRights(card?.content_rights)),
    case_text: card?.case_text ?? '',
  }
}
/**
 * Inferred, so a field added to `valuesOf` is at once known to the functions below.
 */
export type CardValues = ReturnType<typeof valuesOf>

const nameOf = ({ deliverable, custom_name }: Row) =>
  isCustom(deliverable) ? custom_name.trim() : deliverable

function ratesProblem({ min, max }: CardValues['rates']) {
  // `== null` lets 0 through: 0 to 0 is a valid range, 5 without an upper end is lacking, and 10
  // to 5 is refused by the next line.
  if (min == null || max == null) return collabText('COLLAB_COMMISSION_REQUIRED')
  return min > max && t('COLLAB_COMMISSION_RANGE_INVALID')
}

/** In the order in which they are said. */
export function cardProblems({ models, rates, address, rows, categoryIds, rights }: CardValues) {
  // Gives the text where something is lacking and false where not; the checks below follow the
  // same pattern.
  const lacks = (isLacking: boolean) => isLacking && collabText('COLLAB_DELIVERABLE_REQUIRED')
  // An unentered price is lacking under any model, but a price of 0 only with 'Flat Fee', where
  // the price is what the brand pays.
  const rowProblems = ({ channel_id, deliverable, custom_name, price }: Row) => ({
    channel_id: lacks(channel_id == null),
    deliverable: lacks(!deliverable),
    custom_name: lacks(isCustom(deliverable) && !custom_name.trim()),
    price: lacks(price == null || (models.includes('Flat Fee') && price <= 0)),
  })
  // The order of the keys decides which problem is named first: with neither models nor categories
  // it is `models`. Rates and address are checked only while their model is chosen, so leftovers
  // of another model can't block the form.
  return {
    models: !models.length && collabText('COLLAB_MODEL_REQUIRED'),
    rates: models.includes('CPAi') && ratesProblem(rates),
    address:
      models.includes('Free Sample') && !isShippingAddressComplete(address) && t('COLLAB_SHIPPING_REQUIRED'),
    rows: rows.map(rowProblems),
    categoryIds: !categoryIds.length && t('MEDIA_CAMPAIGN_SELECT_CATEGORY'),
    rights: rightsProblems(rights),
  }
}

/** What was entered for a model that is no longer chosen isn't sent. */
export const cardPayload = ({
  id,
  models,
  rates,
  address,
  rows,
  categoryIds,
  rights,
  case_text,
}: CardValues): Partial<RateCard> => ({
  collaboration_models: models,
  deliverables: rows.map((row) => ({
    channel_id: row.channel_id!,
    deliverable: nameOf(row),
    price: row.price,
  })),
  case_text,
  category_ids: categoryIds,
  id,
  ...(models.includes('Free Sample') && { shipping_address: address }),
  ...(models.includes('CPAi') && { cps_rate_min: rates.min, cps_rate_max: rates.max }),
  content_rights: rightsPayload(rights),
})
