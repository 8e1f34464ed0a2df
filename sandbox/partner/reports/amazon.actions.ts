import dayjs from 'dayjs'
import type { CommissionFilterData, CommissionList } from '@/partner/reports/commission/commission.api'
import type { listLinks } from '@/partner/reports/links/links.api'
import {
  actions,
  brands,
  channels,
  csvFile,
  day,
  page,
  partner,
  products,
  productsOf,
  wholeAddress,
  xlsxFile,
  type Brand,
  type PartnerCall,
} from '~sandbox/core'
import { amazonBrandsOf } from './facts'
import { amazonLinks } from './links.records'

const isWithin = ({ input }: PartnerCall, day: string) =>
  day >= input.text('start_date') && (!input.has('end_date') || day <= input.text('end_date'))

/** The brand's commission, raised while one of its special rules ran: the spring sale, and the present one. */
function historyOf({ commission }: Brand, nth: number) {
  const steps: [daysBack: number, more: number][][] = [
    [
      [365, 0],
      [300, 6],
      [240, 0],
      [120, 0],
      [20, 2],
    ],
    [
      [365, 0],
      [180, 0],
      [90, 0],
      [20, 4],
      [3, 0],
    ],
    [
      [365, 0],
      [1, 0],
    ],
    [[20, 0]],
  ]
  return steps[nth % steps.length]!.map(([daysBack, more]) => ({
    datetime: day(daysBack),
    commission_rate: commission + more,
    rule_type: more ? 'special' : 'normal',
  }))
}

export default actions({
  'datafeed/amazon_link_list': partner<typeof listLinks>((call) => {
    const { world, partner, input } = call
    const link_type = input.text('link_type') === 'brand' ? 'brand' : 'product'
    const rows = world
      .get(amazonLinks)
      .filter(({ uid, product }) => uid === partner.uid && (link_type === 'brand') === !product)
      .map(({ uid: _, brand: brand_id, product: id, ...link }) => {
        const { m_id, sitename } = world.get(brands).find((one) => one.id === brand_id)!
        const product = world.get(products).find((one) => one.id === id)
        return {
          ...(product && {
            asin: product.sku,
            name: product.name,
            datafeed_list_id: id,
            status: Number(!product.isWithdrawn),
          }),
          brand_name: sitename,
          brand_id,
          m_id,
          ...link,
          short_link: wholeAddress(call, link.short_link),
          smart_link: wholeAddress(call, link.smart_link),
        }
      })
      .filter(
        (row) =>
          input.allows('site_id', row.site_id) &&
          input.allows('brand_id', row.brand_id) &&
          input.finds('product_name', row.name) &&
          input.finds('asin', row.asin) &&
          input.finds('uid', row.utag) &&
          input.finds('amazon_associate_tag', row.amazon_associate_tag) &&
          isWithin(call, dayjs.unix(row.created_time).format('YYYY-MM-DD')),
      )
    if (input.text('act') !== 'export') return { ...page(rows, input, 10), link_type }
    return input.text('export_type') === 'csv'
      ? csvFile('amazon-links.csv', rows)
      : xlsxFile('amazon-links.xlsx', rows)
  }),

  'product/commission_filter': partner<CommissionFilterData>(({ world, partner }) => {
    const own = world.get(channels).filter(({ uid, status }) => uid === partner.uid && status === 1)
    return {
      brand_list: amazonBrandsOf(world, partner.uid).map(({ sitename, id, m_id }) => ({
        brand_name: sitename,
        id,
        m_id,
      })),
      channel_list: own.map(({ id, host }) => ({ id, host })),
      default_channel_id: own.find(({ isdefault }) => isdefault)?.id,
    }
  }),

  'product/commission_list': partner<CommissionList>((call) => {
    const { world, partner, input } = call
    const rows = amazonBrandsOf(world, partner.uid)
      .filter(({ m_id }) => input.allows('m_ids', m_id))
      .flatMap((brand) =>
        productsOf(world, { brand: brand.id, feed: 'amazon' }).map(({ id, sku, image, marketplace }, nth) => {
          const history = historyOf(brand, nth).filter(({ datetime }) => isWithin(call, datetime))
          const [before, last] = history.slice(-2).map(({ commission_rate }) => commission_rate)
          return {
            id,
            sku,
            image: wholeAddress(call, image),
            brand_name: brand.sitename,
            bid: brand.id,
            country_code: marketplace,
            commission_history: history.map((point) => ({ ...point, channel_id: input.text('channel_id') })),
            changed_rate: last === undefined ? 0 : last - before!,
          }
        }),
      )
      .filter(({ sku }) => input.finds('asin', sku))
    const { data, total_size } = page(rows, input)
    return { data, total: total_size }
  }),
})
