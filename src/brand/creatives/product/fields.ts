/*
 * Turns a product of the feed into the texts of a form, and checks such texts. The keys of
 * `labels` drive both: they name the fields, set their order and give the messages their words.
 * The custom fields are filled in but not checked.
 */
import { formRegex } from '@/core/constants'
import type { ProductFeedItem, ProductFields } from '../feed/feed.api'
import { t } from './texts'

/** In the order of the screen. */
export const labels = {
  sku: 'MODAL_CREATIVE_PROD_FEED_KEY22',
  name: 'MODAL_CREATIVE_PROD_FEED_KEY24',
  description: 'MODAL_CREATIVE_PROD_FEED_KEY25',
  url: 'MODAL_CREATIVE_PROD_FEED_KEY26',
  image: 'MODAL_CREATIVE_PROD_FEED_KEY27',
  category: 'MODAL_CREATIVE_PROD_FEED_KEY28',
  brand: 'MODAL_CREATIVE_PROD_FEED_KEY29',
  price: 'MODAL_CREATIVE_PROD_FEED_KEY30',
  old_price: 'MODAL_CREATIVE_PROD_FEED_KEY31',
  currency: 'MODAL_CREATIVE_PROD_FEED_KEY32',
  availability: 'MODAL_CREATIVE_PROD_FEED_KEY33',
  gtin: 'MODAL_CREATIVE_PROD_FEED_KEY74',
  mpn: 'MODAL_CREATIVE_PROD_FEED_KEY75',
} as const
export type Labelled = keyof typeof labels

export const customFields = ['custom1', 'custom2', 'custom3'] as const

export const pleaseEnter = (label: string) => `${t('MODAL_CREATIVE_PROD_FEED_KEY23')} ${label}`

/** Prices start as they were entered, not as the list shows them. */
export function fieldsOf(product: Partial<ProductFeedItem> = {}) {
  // The spread must come first, so that the `ori_` values replace the listed ones; a product with
  // a `price` but no `ori_price` starts with an empty price.
  const read: Partial<Record<keyof ProductFields, unknown>> = {
    ...product,
    category: product.category_name,
    brand: product.brand_name,
    price: product.ori_price,
    old_price: product.ori_old_price,
    currency: product.ori_currency,
  }
  const names = [...(Object.keys(labels) as Labelled[]), ...customFields]
  // Null and undefined become '', but 0 becomes '0'.
  return Object.fromEntries(names.map((name) => [name, String(read[name] ?? '')])) as ProductFields
}

export function productProblems(fields: ProductFields) {
  // Gives the message to show, or false when the field is fine.
  function problemOf(name: Labelled) {
    const value = fields[name]
    // These two may stay empty and take any text.
    if (name === 'gtin' || name === 'mpn') return false
    if (name !== 'price' && name !== 'old_price') return !value && pleaseEnter(t(labels[name]))
    // Both prices are required, and what is entered must also match the pattern for positive
    // numbers.
    return value ? !formRegex.positive.test(value) && t('PRODUCT_PRICE_WRONG') : t('PRODUCT_PRICE_MISSING')
  }
  return Object.fromEntries((Object.keys(labels) as Labelled[]).map((name) => [name, problemOf(name)]))
}
