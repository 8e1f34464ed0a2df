/*
 * Makes the menus of the product lists in two stages. The first call takes the feed and tab and,
 * for menus filled by the server, starts the request through useTicks. The function it returns
 * builds a Filter from the state of that moment, so it can be run at each drawing without asking
 * again. The first stage sets up watchers and belongs in a component's setup.
 */
import { isEmptyObject } from 'es-toolkit'
import { ensureConfig } from '@/core/account/ensureConfig'
import { usePartnerStore } from '@/core/session/partnerStore'
import { offerFilterOptions as lists } from '../options'
import { listFeedBrands, listFeedCategories, listPromotionTags } from '../products.api'
import type { FeedKind } from '../records'
import type { Filter, FilterOption } from './filters'
import { t } from './texts'
import { useTicks } from './useTicks'

/** Called once by a list, so that it can ask for its options; what it gives back is read when drawing. */
export type FilterMaker = (feed: FeedKind, tab: string) => () => Filter

export const MOST_TICKS = 30

/**
 * The value must be text because chips find their label with ===, and 7 would not match '7'. The
 * id is part of the search text, so a brand can be found by either.
 */
const brand: FilterMaker = (feed) => {
  const ticks = useTicks(
    () => listFeedBrands(feed),
    // As text, since the address names a brand so.
    ({ id, m_id, sitename }) => ({ value: String(m_id), label: sitename, search: `${sitename}${id}` }),
  )
  return () => ({ ...ticks(), field: 'm_id', title: t('PRODUCTS_MENU_TITLE_ADD_1'), limit: MOST_TICKS })
}

/**
 * Sends no request of its own but reads the shared config. While that is empty the tree is empty
 * too, and the menu carries a failure whose retry loads the config.
 */
const category: FilterMaker = () => {
  const store = usePartnerStore()
  return () => ({
    field: 'categories',
    title: t('PRODUCTS_MENU_TITLE0'),
    categories: store.commonConfig.categories_tree ?? [],
    failure: isEmptyObject(store.commonConfig)
      ? { message: t('CATEGORIES_FAILED'), retry: ensureConfig }
      : undefined,
  })
}

/** The brands' own categories. */
const products: FilterMaker = (feed, tab) => {
  // The feed and tab are fixed when the maker is called; no reads are passed to useTicks, so
  // another tab needs a new call.
  const ticks = useTicks(
    () => listFeedCategories(feed, tab),
    (row) => ({ value: row.category_id, label: row.category_name }),
  )
  return () => ({
    ...ticks(),
    field: 'product_category_ids',
    title: t('PRODUCTS_MENU_TITLE_ADD_2'),
    limit: MOST_TICKS,
  })
}

const promotionTag: FilterMaker = () => {
  const ticks = useTicks(listPromotionTags, ({ id, name }) => ({ value: id, label: name }))
  return () => ({
    ...ticks(),
    field: 'tag_ids',
    title: t('PRODUCTS_MENU_TITLE_PROMOTION_TAG'),
    selectAll: true,
    notOnPhones: true,
  })
}

/**
 * Takes no notice of feed or tab, as its options are fixed. The title is looked up in the
 * innermost call, not when the module loads.
 */
const oneOf =
  (field: string, title: Parameters<typeof t>[0], options: FilterOption[], range?: Filter['range']) =>
  () =>
  (): Filter => ({ field, title: t(title), options, range })

/**
 * availability and inStock differ in their options but share one field, and so one choice. For
 * reviews both bounds may be left empty, which gives the value '0-'; for a price that is an error.
 */
export const productFilters = {
  brand,
  category,
  products,
  promotionTag,
  price: oneOf('price_range', 'PRODUCTS_MENU_TITLE2', lists.priceList, { prefix: '$' }),
  discount: oneOf('min_discount', 'PRODUCTS_MENU_TITLE3', lists.discountList),
  availability: oneOf('availability', 'PRODUCTS_MENU_TITLE4', lists.availabilityWithPreorder),
  inStock: oneOf('availability', 'PRODUCTS_MENU_TITLE4', lists.availabilityList),
  rate: oneOf('min_rating', 'PRODUCTS_MENU_TITLE6', lists.rateList),
  review: oneOf('reviews_range', 'PRODUCTS_MENU_TITLE7', lists.reviewList, { prefix: '', mayBeEmpty: true }),
  affiliateType: oneOf('affiliate_type', 'TRANS_KEY_AFFILIATE_KEY3', lists.affiliateTypes),
}
