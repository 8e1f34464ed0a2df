/*
 * Forms the entrance to the offers folder for other features. Components go out wrapped in lazy,
 * so importing from here doesn't load them, while the helpers, composables and types below are
 * plain exports, and the code among them loads with this module. fetchAmazonList starts four of
 * the component imports side by side, ahead of their drawing.
 */
import { lazy } from '@/core/lazy'

/** What other features use of the products; each loads when it is first shown. */
export const DtcCard = lazy(() => import('./card/DtcCard.vue'))
export const DtcDrawer = lazy(() => import('./drawer/DtcDrawer.vue'))
/**
 * Each path is written out in its own import, because a bundler can split off a chunk only for a
 * target that it can read at build time.
 */
export const CampaignProductCard = lazy(() => import('./card/CampaignProductCard.vue'))
/**
 * FilterBar, EndlessGrid, AmazonProductCard and CategoryColumns are named again in
 * fetchAmazonList. Both imports lead to the same module, which is fetched once, so a path changed
 * here must change there too, or the early fetch no longer helps.
 */
export const FilterBar = lazy(() => import('./filters/FilterBar.vue'))
export const EndlessGrid = lazy(() => import('./list/EndlessGrid.vue'))
export const AmazonProductCard = lazy(() => import('./amazon/AmazonProductCard.vue'))
export const AmazonDrawer = lazy(() => import('./amazon/AmazonDrawer.vue'))
export const AmazonFacts = lazy(() => import('./amazon/AmazonFacts.vue'))
export const ProgramApply = lazy(() => import('./drawer/ProgramApply.vue'))
export const ProductGrid = lazy(() => import('./list/ProductGrid.vue'))
export const Deals = lazy(() => import('./amazon/Deals.vue'))
export const CategoryColumns = lazy(() => import('./amazon/CategoryColumns.vue'))
export const CardLines = lazy(() => import('./card/CardLines.vue'))
export const ProductPrice = lazy(() => import('./card/ProductPrice.vue'))
export const FoldedDescription = lazy(() => import('./drawer/FoldedDescription.vue'))
export const ProductHead = lazy(() => import('./drawer/ProductHead.vue'))
export const NoProducts = lazy(() => import('./list/NoProducts.vue'))
export const ProductSearchHead = lazy(() => import('./list/ProductSearchHead.vue'))
export const SortMenu = lazy(() => import('./list/SortMenu.vue'))
/**
 * A new component should take this same form: exported plainly, it would be loaded by everyone who
 * imports even one helper from here.
 */
export const QuickLinksGenerator = lazy(() => import('./quick/QuickLinksGenerator.vue'))

/** These stand inside one another, and would each wait for the one round it. */
export const fetchAmazonList = () =>
  void Promise.allSettled([
    import('./filters/FilterBar.vue'),
    import('./amazon/CategoryColumns.vue'),
    import('./list/EndlessGrid.vue'),
    import('./amazon/AmazonProductCard.vue'),
  ])

export { promoCodeStatusOptions, promotionTimeOptions, timeFormat } from './amazon/promoCodes'
export { getAmazonProduct } from './amazon/amazon.api'
export { attributionOf, pricesOf } from './amazon/commissions'
export { ALL_CATEGORIES } from './amazon/records'
export type { AmazonProduct, ProductPromoCode } from './amazon/records'
export { categoryIds, shownTree, tickedGroups } from './filters/categories'
export { formatDateMMDD, utcOffset } from './amazon/wording'
export { useEndlessList } from './list/useEndlessList'
export { getRelatedChannels } from './channels.api'
export { useHearts } from './favorites'
export { useTicks } from './filters/useTicks'
export { requestFields } from './filters/filters'
export type { SortKey } from './list/feeds'
export { offerFilterOptions } from './options'
export { provideWords, useWords } from './ownWords'
export { formatStatus } from './standing'
export type { Chosen, Filter, FilterOption } from './filters/filters'
export type { BrandStanding, CampaignProduct, DatafeedProduct, Product } from './records'
