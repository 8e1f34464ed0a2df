/*
 * Lists a brand's products page by page and offers the categories and product brands to filter
 * them by. Both choices are drawn from the brand's own products, so a name that no product has
 * isn't offered.
 */
import type { listProductBrands, listProductCategories, listProducts } from '@/brand/creatives'
import { actions, labelId, page, productsOf } from '~sandbox/core'
import { feedRow, matchingProducts } from '~sandbox/world/account/feed'
import { reader } from '~sandbox/world/creatives/allowed'

export default actions({
  'datafeed/list': reader<typeof listProducts>((call) => {
    // Paging comes before `feedRow`, so only the rows shown are built, while the counts describe
    // all matching products.
    const { data, ...counts } = page(matchingProducts(call), call.input)
    return {
      data: data.map((product) => feedRow(call, product)),
      ...counts,
      current_size: data.length,
      schedule_count: 0,
    }
  }),

  'datafeed/categories': reader<typeof listProductCategories>(({ world, brand }) => {
    // The set removes repeats: three products in two categories give two entries.
    const names = new Set(productsOf(world, { brand: brand.id }).map(({ category_name }) => category_name))
    return [...names]
      .sort()
      .map((category_name) => ({ category_id: labelId(world, category_name), category_name }))
  }),

  'datafeed/brands': reader<typeof listProductBrands>(({ world, brand }) => {
    const names = new Set(productsOf(world, { brand: brand.id }).map(({ brand_name }) => brand_name))
    return [...names].sort().map((brand_name) => ({ brand_id: labelId(world, brand_name), brand_name }))
  }),
})
