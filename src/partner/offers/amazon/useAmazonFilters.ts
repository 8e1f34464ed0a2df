/*
 * Builds the filters of the Amazon product list as one computed array. Countries and merchants are
 * loaded from the server, some filters are shared with other product lists, and the rest are
 * written out here. `useAmazonOffers` shows the array and turns the choices made in it into
 * request fields.
 */
import { computed } from 'vue'
import type { Filter } from '../filters/filters'
import { MOST_TICKS, productFilters } from '../filters/productFilters'
import { t } from '../filters/texts'
import { useTicks } from '../filters/useTicks'
import { listAmazonMerchants, listMarketplaces } from './amazon.api'
import { promotionTypeNames } from './promotions'

export function useAmazonFilters(listType: () => string | undefined) {
  const countries = useTicks(listMarketplaces, ({ code, name, site }) => ({
    value: code,
    label: name,
    face: [code, site],
  }))
  // The list type is read anew at each request, so the merchants asked for are those of the tab
  // then open.
  const merchants = useTicks(
    () => listAmazonMerchants(listType()),
    ({ m_id, sitename }) => ({ value: String(m_id), label: sitename }),
    listType,
  )
  // Each of these is called twice below: the first call gives a function, and that one gives the
  // filter.
  const { price, discount, inStock, rate, review } = productFilters

  // The country must stay first. `useAmazonOffers` reads its options from place 0 and cuts that
  // place off before building the other request fields, so another filter put there would be
  // missing from requests.
  return computed((): Filter[] => [
    {
      ...countries(),
      field: 'country_code',
      title: t('COUNTRY'),
      multiple: false,
      searchable: false,
      required: true,
    },
    { ...merchants(), field: 'm_id', title: t('PRODUCTS_MENU_TITLE_ADD_1'), limit: MOST_TICKS },
    { ...price()(), range: { prefix: '$', mayBeEmpty: true } },
    ...[discount, inStock, rate, review].map((make) => make()()),
    { field: 'best_sellers_rank_max', title: t('PRODUCTS_MENU_TITLE8'), kind: 'rank' },
    { field: 'is_amazons_choice', title: t('PRODUCTS_MENU_TITLE9'), kind: 'switch' },
    { field: 'has_cv', title: t('AMAZON_FILTER_CREATOR_VANTOR'), kind: 'switch' },
    {
      field: 'promotion_type',
      title: t('AMAZON_PROMO_V2_KEY_TYPE'),
      options: Object.entries(promotionTypeNames).map(([value, label]) => ({ value, label })),
      notOnPhones: true,
    },
    {
      field: 'promotion_status',
      title: t('AMAZON_PROMO_V2_KEY_PROMOTION_STATUS'),
      options: ['Active', 'Upcoming'].map((value) => ({ value, label: value })),
      notOnPhones: true,
    },
    {
      field: 'promotion_discount',
      title: t('AMAZON_PROMO_V2_KEY_PROMO_DISCOUNT'),
      kind: 'discount',
      notOnPhones: true,
    },
  ])
}
