import { actions, brand, labelId, page, productsOf } from '~sandbox/core'
import { feedRow, matchingProducts } from './feed'

export default actions({
  'datafeed/list': brand<unknown>((call) => {
    const { data, ...counts } = page(matchingProducts(call), call.input)
    return {
      data: data.map((product) => feedRow(call, product)),
      ...counts,
      current_size: data.length,
      schedule_count: 0,
    }
  }),

  'datafeed/categories': brand<unknown>(({ world, brand }) => {
    const names = new Set(productsOf(world, { brand: brand.id }).map(({ category_name }) => category_name))
    return [...names]
      .sort()
      .map((category_name) => ({ category_id: labelId(world, category_name), category_name }))
  }),
})
