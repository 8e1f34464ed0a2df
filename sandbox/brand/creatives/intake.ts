/*
 * Checks product entries and brings them into a brand's feed, matched by SKU. takeIn runs a whole
 * batch: errorsOf judges an entry, withSku looks for a known product, and then `update` or `add`
 * writes it. An entry must pass errorsOf before it is written, because the writing functions do
 * not check it again. The outcome tells what was added, changed or refused.
 */
import type { RunProduct } from '@/brand/creatives/history/history.api'
import { products, productsOf, type BrandCall, type Product } from '~sandbox/core'
import { currencies } from '~sandbox/core/lists'

/** A product as the form, a file or a feed link gives it. */
export type Entry = Partial<Record<string, string>>

const needed = [
  'name',
  'url',
  'image',
  'price',
  'currency',
  'availability',
  'category',
  'brand',
  'description',
  'old_price',
]

/**
 * Returns codes, missing fields first. An entry that lacks just its SKU and has the price 'abc'
 * gives SKU_MISS and PRICE_INVALID. An empty text counts as missing and is not reported as invalid
 * as well.
 */
export function errorsOf(entry: Entry) {
  const { price, old_price, currency, availability } = entry
  const invalid = {
    PRICE_INVALID: [price, old_price].some((amount) => amount && !/^\d+(\.\d+)?$/.test(amount)),
    CURRENCY_INVALID: currency && !currencies.some(({ simple_name }) => simple_name === currency),
    AVAILABILITY_INVALID: availability && !['IN_STOCK', 'OUT_STOCK', 'PRE_ORDER'].includes(availability),
  }
  return [
    ...['sku', ...needed].filter((name) => !entry[name]).map((name) => `${name.toUpperCase()}_MISS`),
    ...Object.entries(invalid).flatMap(([code, isWrong]) => (isWrong ? code : [])),
  ]
}

/** The names under which a product keeps what is entered. */
const storedAs = {
  name: 'name',
  description: 'description',
  url: 'url',
  image: 'image',
  category: 'category_name',
  brand: 'brand_name',
  price: 'ori_price',
  old_price: 'ori_old_price',
  currency: 'ori_currency',
  availability: 'availability',
  gtin: 'gtin',
  mpn: 'mpn',
  custom1: 'custom1',
  custom2: 'custom2',
  custom3: 'custom3',
} as const

/** Writes a sound entry into a product, and tells what has changed. */
export function update(product: Product, entry: Entry) {
  // Keyed by the entry's field names, with the former and the new value: a price going from 10 to
  // 12.5 gives price: [10, 12.5].
  const changes: NonNullable<RunProduct['detail']['changes']> = {}
  for (const [name, field] of Object.entries(storedAs)) {
    const given = entry[name]
    // Stored prices are numbers, so '12.50' equals a stored 12.5 and counts as no change. Both
    // prices must be present, since a missing one would turn into NaN, which differs from whatever
    // is stored.
    const value = name.endsWith('price') ? Number(given) : given
    // A field absent from the entry keeps its value, while an empty text overwrites it.
    if (value === undefined || value === product[field]) continue
    changes[name] = [product[field], value]
    Object.assign(product, { [field]: value })
  }
  return changes
}

export const withSku = ({ world, brand }: BrandCall, sku?: string) =>
  productsOf(world, { brand: brand.id }).find((one) => one.sku === sku)

/** A SKU never repeats within a brand, so a withdrawn product comes back. */
export function add({ world, brand }: BrandCall, entry: Entry) {
  const all = world.get(products)
  // Searches the stored list directly, where withdrawn products remain.
  let product = all.find((one) => one.brand === brand.id && one.sku === entry.sku)
  // A new product starts with blank values, and `update` then fills them by the same path as for a
  // revived one.
  if (!product) {
    // prettier-ignore
    product = {
      id: world.newId(), brand: brand.id, feed: 'dtc', sku: entry.sku!, category: brand.category,
      name: '', description: '', url: '', image: '', category_name: '', brand_name: '', availability: 'IN_STOCK',
      ori_price: 0, ori_old_price: 0, ori_currency: '', gtin: '', mpn: '', custom1: '', custom2: '', custom3: '',
      apply_style: 0, source_type: 1, can_build_track_url: true, hasCommission: true, isWithdrawn: false,
      rating: 0, reviews: 0, marketplace: '', amazon_shop_id: 0, parent_asin: '', manual_update_status: 0,
      bestsellers_rank: [],
    }
    all.push(product)
  }
  product.isWithdrawn = false
  update(product, entry)
}

/** Adds and updates by SKU; a broken entry changes nothing. */
export function takeIn(call: BrandCall, entries: Entry[]) {
  const outcome = { added: 0, UPDATED: [] as RunProduct[], FAIL: [] as RunProduct[] }
  const seen = new Set<string>()
  entries.forEach((entry, id) => {
    const sku = entry.sku ?? ''
    // A SKU seen earlier in the batch is refused even if its first entry failed. Entries without a
    // SKU are not duplicates of one another; they get SKU_MISS.
    const errors = sku && seen.has(sku) ? ['SKU_DUPLICATE'] : errorsOf(entry)
    seen.add(sku)
    const known = withSku(call, sku)
    if (errors.length) outcome.FAIL.push({ id, sku, detail: { errors } })
    else if (known) {
      const changes = update(known, entry)
      // A known product whose entry changes nothing appears nowhere in the outcome.
      if (Object.keys(changes).length) outcome.UPDATED.push({ id, sku, detail: { changes } })
    } else {
      add(call, entry)
      outcome.added++
    }
  })
  return outcome
}
