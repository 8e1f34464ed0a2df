/*
 * Builds the filters of a portal and turns what was chosen in them into request fields.
 * `usePortalFilters` combines the brands with the worded option tables, and its list is computed
 * again when the portal or the sign changes. `offerFields` needs that same list to read the
 * choices; it handles the coupon and the promo days itself and leaves the others to
 * `requestFields`.
 */
import { computed } from 'vue'
import { useRoute } from 'vue-router'
import { done } from '@/core/answer'
import { type Chosen, type Filter, requestFields, useTicks, useWords } from '@/partner/offers'
import { assumed } from '../networks/assumed'
import { usePortal } from '../networks/portal'
import { listBrands } from '../portal.api'
import { t as texts } from '../texts'
import { optionTables } from './options'

const MOST_BRANDS = 30

/** All filters but the country. */
export function usePortalFilters(sign: () => string) {
  const t = useWords(texts)
  const route = useRoute()
  const portal = usePortal()
  // A reduced portal has no brand menu, so it asks for no brands and answers with an empty list of
  // the same shape.
  const brands = useTicks(
    async (): ReturnType<typeof listBrands> => (portal.value.isReduced ? done([]) : listBrands(portal.value)),
    ({ m_id, sitename }) => ({ value: m_id, label: sitename }),
    () => route.query.tab,
  )

  return computed((): Filter[] => {
    // Without a `couponSign` the coupon amounts read "5 or more"; with "£" they read "£5 or more".
    const { isGerman = false, couponSign, isReduced, hasPromoCodes } = portal.value
    const tables = optionTables(isGerman, sign(), couponSign)
    const range = (prefix: string) => ({ prefix, mayBeEmpty: true })
    // Built for each portal, but added at the end of the list only where `hasPromoCodes` is set.
    // Commission and buyer's share use the same table of percentages.
    const ofPromoCodes: Filter[] = [
      { field: assumed.commission, title: t('ADVERTISEMENT_TABLE_TH4'), options: tables.shares },
      {
        field: assumed.promoStatus,
        title: t('PRODUCTS_MENU_TITLE_ADD_1_1'),
        options: tables.promoStates,
        multiple: true,
      },
      { field: 'promo_days', title: t('PRODUCTS_MENU_TITLE_ADD_1_12'), kind: 'days' },
      { field: assumed.buyerGets, title: t('PRODUCTS_MENU_TITLE_ADD_1_11'), options: tables.shares },
    ]
    return [
      {
        ...brands(),
        field: 'm_id',
        title: t('PRODUCTS_MENU_TITLE_ADD_1'),
        limit: MOST_BRANDS,
        hasNoMenu: isReduced,
      },
      { field: 'price_range', title: t('PRODUCTS_MENU_TITLE2'), options: tables.price, range: range(sign()) },
      { field: 'min_discount', title: t('PRODUCTS_MENU_TITLE3'), options: tables.discount },
      { field: 'availability', title: t('PRODUCTS_MENU_TITLE4'), options: tables.availability },
      {
        field: 'coupon',
        title: t('PRODUCTS_MENU_TITLE5'),
        kind: 'discount',
        bands: tables.coupon,
        sign: couponSign,
      },
      { field: 'min_rating', title: t('PRODUCTS_MENU_TITLE6'), options: tables.rating },
      { field: 'reviews_range', title: t('PRODUCTS_MENU_TITLE7'), options: tables.reviews, range: range('') },
      { field: 'best_sellers_rank_max', title: t('PRODUCTS_MENU_TITLE8'), kind: 'rank' },
      {
        field: 'is_amazons_choice',
        title: t('PRODUCTS_MENU_TITLE9'),
        kind: 'switch',
        // Its chip is English on every site.
        options: [{ value: 1, label: texts('PRODUCTS_MENU_TITLE9') }],
      },
      ...(hasPromoCodes ? ofPromoCodes : []),
    ]
  })
}

/** A coupon's unit picks its field, and the days take two. */
export function offerFields(filters: Filter[], { coupon: coupons, promo_days, ...others }: Chosen) {
  // Only the first choice of each counts. Both are taken out of `others`, so `requestFields`
  // doesn't send them a second time under their filter names.
  const [coupon, days] = [coupons?.[0], promo_days?.[0]]
  // A coupon of unit 'amount' and value 5 gives `min_coupon_value: 5`; with another unit it gives
  // `min_coupon: 5`. The two ends of the days' range become `promo_start_date` and
  // `promo_end_date`.
  return {
    ...requestFields(filters, others),
    ...(coupon && { [coupon.unit === 'amount' ? 'min_coupon_value' : 'min_coupon']: coupon.value }),
    ...(days?.range && { [assumed.promoStart]: days.range[0], [assumed.promoEnd]: days.range[1] }),
  }
}
