/*
 * Picks and orders a brand's products for its feed, and shapes a product into a feed row.
 * Filtering and sorting work on the stored products; prices, image address and commission join
 * them only in the row. The price order uses the same pricesOf as the row, so it agrees with the
 * prices shown.
 */
import { labelId, pricesOf, productsOf, wholeAddress, type BrandCall, type Product } from '~sandbox/core'
import { feedAdjustment } from '../amazon/promotions/adjustments'
import { specialRuleFor } from '../earnings/rates'

const byText =
  (field: 'sku' | 'parent_asin' | 'brand_name' | 'availability') => (one: Product, other: Product) =>
    one[field].localeCompare(other[field])

/**
 * The keys are the names that a request may sort by; brand stands for brand_name.
 */
const orders: Record<string, (one: Product, other: Product) => number> = {
  sku: byText('sku'),
  parent_asin: byText('parent_asin'),
  brand: byText('brand_name'),
  availability: byText('availability'),
  price: (one, other) => pricesOf(one).price - pricesOf(other).price,
}

/** What the filters leave of the brand's feed, in the order asked for; otherwise the newest first. */
export function matchingProducts({ world, brand, input }: BrandCall) {
  // filter makes a new array, so reversing and sorting it in place leaves its source as it was.
  const found = productsOf(world, { brand: brand.id })
    .filter(
      (one) =>
        input.finds('keywords', one.name, one.sku, one.parent_asin) &&
        input.allows('category_id', labelId(world, one.category_name)) &&
        input.allows('brand_id', labelId(world, one.brand_name)) &&
        input.allows('availability', one.availability) &&
        input.allows('amazon_shop_id', one.amazon_shop_id) &&
        input.allows('datafeed_id', one.id) &&
        (input.text('scope') !== 'amazon_promotion' || one.feed === 'amazon'),
    )
    .reverse()
  // The greedy first group keeps underscores in the field: parent_asin_desc gives parent_asin and
  // desc. Text that doesn't match leaves the field empty, which finds no order.
  const [, field = '', direction] = /^(.+)_(asc|desc)$/.exec(input.text('sort')) ?? []
  const by = orders[field]
  // Descending swaps the arguments instead of reversing the result, so equal products stay newest
  // first either way.
  return by ? found.sort((one, other) => (direction === 'asc' ? by(one, other) : by(other, one))) : found
}

/**
 * The prices and the image come after the product's own fields and replace those of the same name.
 */
export const feedRow = (call: BrandCall, product: Product) => ({
  ...product,
  ...pricesOf(product),
  image: wholeAddress(call, product.image),
  active_commission: product.hasCommission
    ? {
        // Rules for some partners only don't count here.
        aff_ba: specialRuleFor(call.world, call.brand, product, [])?.aff_ba ?? call.brand.commission,
        aff_ba_unit: '%',
        comm_adj: feedAdjustment(call, product),
      }
    : undefined,
  is_free_product: product.isFreeSample ? 1 : 0,
})
