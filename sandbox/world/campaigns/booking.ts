/*
 * Finds the offer that a brand wants to book and prepares the placement without making it.
 * `bookingOf` checks the scope and the offer at once, while `book` adds the pending placement when
 * it is called.
 */
import type { Deal } from '@/brand/campaigns/deals/deals.api'
import { checkScope, refuse, type BrandCall } from '~sandbox/core'
import { placements } from '../catalogue/placements.records'
import { offers } from './offers.records'

/** What a payment would book; the price is the offer's own, whatever the brand sent. */
export function bookingOf(call: BrandCall) {
  // Comes first, so that a user without this scope learns nothing about the offers.
  checkScope(call, 'view_deal_site_campaign')
  const { world, brand, input } = call
  const offer =
    world.get(offers).find(({ id }) => id === input.number('deal_site_id')) ??
    refuse(1, 'This place is not on offer')
  return {
    offer,
    // Reads the typed fields only now, from the same call. Units other than "ORIC" become "%".
    // `product` takes the first product's description, or stays blank without one, while `typed`
    // keeps the whole list.
    book() {
      world.get(placements).unshift({
        id: world.newId(),
        uid: offer.uid,
        brand: brand.id,
        site: offer.site_name,
        campaign_name: input.text('campaign_name'),
        price: offer.price,
        aff_ba: input.text('aff_ba'),
        aff_ba_unit: input.text('aff_ba_unit') === 'ORIC' ? 'ORIC' : '%',
        coupon_discount: input.number('coupon_discount'),
        from: input.number('discount_start_time'),
        to: input.number('discount_end_time'),
        product: input.raw<Deal['products']>('products')?.[0]?.description ?? '',
        remarks: [offer.remark ?? '', input.text('remark')],
        status: 'pending',
        typed: {
          brand_name: input.text('brand_name'),
          landing_url: input.text('landing_url'),
          attribution: input.text('attribution') === 'link' ? 'link' : 'coupon_and_link',
          coupon_code: input.text('coupon_code'),
          coupon_discount_unit: input.text('coupon_discount_unit') === 'ORIC' ? 'ORIC' : '%',
          products: input.raw<NonNullable<Deal['products']>>('products') ?? [],
        },
      })
    },
  }
}
