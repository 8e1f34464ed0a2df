/*
 * Holds the values and checks of the form for a new shipment. `addressFields` drives both:
 * `eachField` walks its keys to build the starting address and again to build the problems, so a
 * field added there appears in both. The country stands apart because it is an id, not a text.
 */
import type { Id } from '@/core/session/records'
import type { Recipient } from '@/shared/fulfillment/shipments'
import { t } from './texts'

/** In the order in which they are shown and checked: title, and what is said when it is empty. */
export const addressFields = {
  full_name: ['SHIPPING_ADDRESS_TITLE2', 'CAMP_FULFILLMENT_KEY24'],
  phone: ['SHIPPING_ADDRESS_TITLE3', 'CAMP_FULFILLMENT_KEY25'],
  address1: ['SHIPPING_ADDRESS_TITLE4', 'CAMP_FULFILLMENT_KEY26'],
  address2: ['CAMP_FULFILLMENT_ADDRESS2', undefined],
  city: ['SHIPPING_ADDRESS_TITLE5', 'CAMP_FULFILLMENT_KEY27'],
  state: ['SHIPPING_ADDRESS_TITLE6', 'CAMP_FULFILLMENT_KEY28'],
  zip_code: ['SHIPPING_ADDRESS_TITLE7', 'CAMP_FULFILLMENT_KEY29'],
} as const
type Field = keyof typeof addressFields

/**
 * `Object.fromEntries` forgets which keys it was given; the cast restores them and is right only
 * while each field is visited.
 */
const eachField = <Value>(valueOf: (field: Field) => Value) =>
  Object.fromEntries(Object.keys(addressFields).map((field) => [field, valueOf(field as Field)])) as Record<
    Field,
    Value
  >

export const addressValues = (address?: Recipient) => ({
  country_id: (address?.country_id || null) as Id | null,
  ...eachField((field) => address?.[field] ?? ''),
})

export interface ShipmentValues {
  proposal?: Id
  /** A row that is left empty keeps its place. */
  products: (string | undefined)[]
  address: ReturnType<typeof addressValues>
}

/**
 * Empty product rows are fine as long as one row is filled.
 */
export const shipmentProblems = ({ proposal, products, address }: ShipmentValues) => ({
  proposal: !proposal && t('CAMP_FULFILLMENT_KEY30'),
  products: !products.some(Boolean) && t('CAMP_FULFILLMENT_KEY22'),
  address: {
    country_id: !address.country_id && t('CAMP_FULFILLMENT_KEY23'),
    ...eachField((field) => {
      // `address2` has no such text, so leaving it empty raises no problem.
      const [, missing] = addressFields[field]
      return !address[field] && missing && t(missing)
    }),
  },
})
