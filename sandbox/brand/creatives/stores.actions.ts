/*
 * Answers requests about a brand's Amazon stores and the sync settings of its Shopify or Walmart
 * feed. Store records are derived from the products that name a store, and `storesOf` adds
 * connected stores on demand, so both filter actions go through it. Saving a filter changes two
 * things together: the withdrawn mark on the products and the rule on the store, whose `ruledOut`
 * list the next save depends on. Sync settings are kept apart, by brand id.
 */
import type { StoreRule, listAmazonStores } from '@/brand/creatives'
import type { SyncValues, getSyncStatus, saveShopifySync } from '@/brand/creatives/stores/stores.api'
import { actions, products, records, refuse, type BrandCall } from '~sandbox/core'
import { zoneOf } from '~sandbox/world/amazon/promotions/clock'
import { storeAccess } from '~sandbox/world/billing/shopify.records'
import { feed, reader } from '~sandbox/world/creatives/allowed'
import { trackingOf } from '~sandbox/world/integration/setups.records'

interface Store extends StoreRule {
  brand: number
  /** The products that its rule has taken out of the feed, and may let in again. */
  ruledOut: number[]
}

/** Each store that has products. Those in Germany still have a rule of the old kind. */
const stores = records('amazon-stores', (world): Store[] => {
  // Products with no store id are dropped here, so a store can't arise from them.
  const all = world.get(products).filter(({ amazon_shop_id }) => amazon_shop_id)
  return [...new Set(all.map(({ amazon_shop_id }) => amazon_shop_id))].map((id) => {
    const own = all.filter(({ amazon_shop_id }) => amazon_shop_id === id)
    // `own` can't be empty, as the id was read from the same list. The first product speaks for
    // the whole store's brand, marketplace and currency.
    const { brand, marketplace, brand_name, ori_currency } = own[0]!
    // The old kind lists products in two shapes, an object with `asin` and plain sku strings, so
    // readers of `asin_list` must cope with both.
    const rule =
      marketplace === 'DE'
        ? { type: 'WHITELIST', asin_list: [{ asin: 'B0GONE0001', type: '1' }, ...own.map(({ sku }) => sku)] }
        : { type: 'ALL', product_brand_setting: `${brand_name}, Old Label`, last_missing_brands: 'Old Label' }
    return {
      brand,
      amazon_shop_id: id,
      profile_id: 7_000_000 + id,
      country_code: marketplace,
      currency_code: ori_currency,
      timezone: zoneOf(marketplace),
      ruledOut: [],
      ...rule,
    }
  })
})

/**
 * A country that isn't listed falls back to USD in `storesOf`.
 */
const currencies: Record<string, string> = { CA: 'CAD', DE: 'EUR', UK: 'GBP', JP: 'JPY', AU: 'AUD' }

/** Those with products, and those that were connected here and have none yet. */
export function storesOf({ world, brand }: BrandCall) {
  // A connected store is added only if no entry has its id yet, so asking again doesn't list it
  // twice.
  const all = world.get(stores)
  for (const { store } of trackingOf(world, brand).setups)
    if (store && !all.some(({ amazon_shop_id }) => amazon_shop_id === store.amazon_shop_id))
      all.push({
        ...store,
        currency_code: currencies[store.country_code] ?? 'USD',
        timezone: zoneOf(store.country_code),
        brand: brand.id,
        ruledOut: [],
      })
  // The filter keeps the record objects themselves, which lets `datafeed/save_filter` change a
  // store by writing to the one it finds.
  return all.filter((one) => one.brand === brand.id)
}

const syncs = records('store-syncs', (): Record<number, SyncValues> => ({
  12960: { product_category_sign: 'CATEGORY', product_unique_sign: 'PID', product_sync_period: 'DAILY' },
  12118: { display_item_type: 'by_sku', update_frequency: 'daily' },
}))

function keep({ world, brand, input }: BrandCall, ...fields: (keyof SyncValues)[]) {
  // Every field is checked before the first is written, so a refused request leaves the old
  // settings whole.
  if (!fields.every((field) => input.has(field))) refuse(1, 'A setting is missing')
  // Fields that aren't named in the call keep their values, since the existing object is added to
  // and not replaced.
  const settings = (world.get(syncs)[brand.id] ??= {})
  for (const field of fields) settings[field] = input.text(field)
}

export default actions({
  'datafeed/filter': reader<typeof listAmazonStores>(storesOf),

  'datafeed/save_filter': feed((call) => {
    const { world, input } = call
    const store =
      storesOf(call).find((one) => one.amazon_shop_id === input.number('amazon_shop_id')) ??
      refuse(1, 'Connect an Amazon store first')
    const [list_include, list_exclude] = [input.list('list_include'), input.list('list_exclude')]
    const type = input.text('type')
    const product_brand_setting = input.text('product_brand_setting')
    // A product that was withdrawn for another reason is left out, so no filter can bring it back.
    // One that this store's earlier rule withdrew is included and judged anew.
    const own = world
      .get(products)
      .filter(
        (one) =>
          one.amazon_shop_id === store.amazon_shop_id &&
          (!one.isWithdrawn || store.ruledOut.includes(one.id)),
      )
    // Blank parts are dropped: "Acme, ,Old" gives Acme and Old. A blank name would otherwise match
    // each product, since any text starts with an empty one.
    const names = product_brand_setting
      .split(',')
      .map((name) => name.trim())
      .filter(Boolean)
    // Case is ignored and only the beginning counts: "acme" fits "Acme Home", but "home" doesn't.
    const isOfMake = (make: string, name: string) => make.toLowerCase().startsWith(name.toLowerCase())

    for (const product of own) {
      const isLetIn =
        list_include.includes(product.sku) || names.some((name) => isOfMake(product.brand_name, name))
      // Exclusion wins: a sku on both lists is withdrawn.
      product.isWithdrawn = !isLetIn || list_exclude.includes(product.sku)
    }
    // This must follow the loop, because `ruledOut` is read from the marks just set. With the
    // names Acme and Foo and products only of "Acme Home", the missing brands are "Foo".
    Object.assign(store, {
      ...{ type, list_include, list_exclude, product_brand_setting, asin_list: [] },
      last_missing_brands: names
        .filter((name) => !own.some(({ brand_name }) => isOfMake(brand_name, name)))
        .join(', '),
      ruledOut: own.filter(({ isWithdrawn }) => isWithdrawn).map(({ id }) => id),
    })
  }),

  'datafeed/product_sync_status': feed<typeof getSyncStatus>(({ world, brand }) => {
    // A brand that has saved nothing has no entry; it gets status 0 and no settings.
    const settings = world.get(syncs)[brand.id]
    return { result: { ...settings, status: settings ? 1 : 0 } }
  }),

  'datafeed/set_product_sync_config': feed<typeof saveShopifySync>((call) => {
    // The platform is checked first, so a brand on another platform gets no entry in `syncs`.
    if (call.brand.platform !== 'shopify') refuse(1, 'This brand has no Shopify store')
    keep(call, 'product_category_sign', 'product_unique_sign', 'product_sync_period')
    return storeAccess(call)
  }),

  'walmart/setting': feed((call) => {
    // One of the two fields is enough to start a save, but `keep` then demands both. With neither,
    // the request succeeds and changes nothing.
    if (call.input.has('display_item_type') || call.input.has('update_frequency'))
      keep(call, 'display_item_type', 'update_frequency')
  }),
})
