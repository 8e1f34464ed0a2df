/*
 * Answers a partner's calls about Amazon links and about the commission rates of Amazon products
 * over time. The two list handlers build their rows from the world's records, filter them and cut
 * out a page last, so the totals count what passed the filters. The link list can also go out as a
 * file, and a third handler gives the choices for the commission filters.
 */
import dayjs from 'dayjs'
import type { CommissionFilterData, CommissionList } from '@/partner/reports/commission/commission.api'
import type { listLinks } from '@/partner/reports/links/links.api'
import {
  actions,
  brands,
  channels,
  csvFile,
  page,
  partner,
  products,
  productsOf,
  relations,
  wholeAddress,
  xlsxFile,
  type PartnerCall,
} from '~sandbox/core'
import { amazonBrandsOf } from '~sandbox/world/earnings/facts'
import { amazonLinks } from '~sandbox/world/earnings/links.records'
import { rateHistory } from '~sandbox/world/earnings/rates'

/**
 * Days are texts of the form YYYY-MM-DD, so comparing them as text puts them in order. Both ends
 * are included, and without an end_date the span stays open.
 */
const isWithin = ({ input }: PartnerCall, day: string) =>
  day >= input.text('start_date') && (!input.has('end_date') || day <= input.text('end_date'))

export default actions({
  'datafeed/amazon_link_list': partner<typeof listLinks>((call) => {
    const { world, partner, input } = call
    // Anything other than 'brand' is treated as a product list.
    const link_type = input.text('link_type') === 'brand' ? 'brand' : 'product'
    // A link without a product is a brand link. The partner's uid is dropped from the row, while
    // brand and product are renamed to make room for the records looked up below.
    const rows = world
      .get(amazonLinks)
      .filter(({ uid, product }) => uid === partner.uid && (link_type === 'brand') === !product)
      .map(({ uid: _, brand: brand_id, product: id, ...link }) => {
        // Each link's brand has to exist, or reading its names fails.
        const { m_id, sitename } = world.get(brands).find((one) => one.id === brand_id)!
        // Stays undefined for a brand link, and the row then has no product fields. The link's own
        // fields are spread after the product's, and the two whole addresses come after the link
        // so that they replace its short paths.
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
    // An export takes all filtered rows, whichever page was asked for. In the filters above, the
    // query's uid is matched with the link's utag, not with the partner.
    if (input.text('act') !== 'export') return { ...page(rows, input, 10), link_type }
    return input.text('export_type') === 'csv'
      ? csvFile('amazon-links.csv', rows)
      : xlsxFile('amazon-links.xlsx', rows)
  }),

  'product/commission_filter': partner<CommissionFilterData>(({ world, partner }) => {
    // Only channels with status 1 are offered. If none of them is marked as default,
    // default_channel_id is undefined.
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
    // The relations decide which rates a product's history shows, so choosing a channel narrows
    // them here, before any history is built.
    const approved = world
      .get(relations)
      .filter(
        ({ uid, status, channel }) =>
          uid === partner.uid && status === 'adopt' && input.allows('channel_id', channel),
      )
    const rows = amazonBrandsOf(world, partner.uid)
      .filter(({ m_id }) => input.allows('m_ids', m_id))
      .flatMap((brand) =>
        productsOf(world, { brand: brand.id, feed: 'amazon' }).map((product) => {
          const { id, sku, image, marketplace } = product
          // Works with the relations of this product's brand and then keeps the points inside the
          // asked days.
          const history = rateHistory(
            world,
            brand,
            product,
            approved.filter((one) => one.brand === brand.id),
          ).filter(({ datetime }) => isWithin(call, datetime))
          // The change is the last rate minus the one before it, which needs the history to run
          // from old to new: 5 then 7 gives 2. With a single point, that point lands in before and
          // last is undefined, so the change is 0, as it is for an empty history.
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
    // The sku filter has run by now, so total counts the matching products and not the brand's
    // whole range.
    const { data, total_size } = page(rows, input)
    return { data, total: total_size }
  }),
})
