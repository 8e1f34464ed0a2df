import type { LocationQuery } from 'vue-router'
import { type FilterMaker, productFilters } from '../filters/productFilters'
import {
  type ListProducts,
  listFavorites,
  listShopProducts,
  listTiktokProducts,
  listTypeOf,
  listWalmartProducts,
} from '../products.api'
import type { FeedKind } from '../records'
import type { ListText } from './texts'

interface Tab {
  name: string
  label: ListText
  /** The featured products have none: they are three lists of their own. */
  list?: ListProducts
  isFavorites?: boolean
}

/** All that a list of products needs to know of its source. */
export interface Feed {
  kind: FeedKind
  tabs: Tab[]
  firstTab: string
  filters: FilterMaker[]
  sorts: { key: string; label: ListText }[]
  /** Products can be selected and exported. */
  hasSelection?: boolean
}

function marketplaceTabs(list: ListProducts): Pick<Feed, 'tabs' | 'firstTab'> {
  const tab = (name: string, label: ListText): Tab => ({
    name,
    label,
    list: (query) => list({ ...query, product_list_type: listTypeOf(name) }),
    isFavorites: name === 'favorite',
  })
  return {
    tabs: [tab('all', 'PRODUCTS_TAP2'), tab('my', 'PRODUCTS_TAP4'), tab('favorite', 'PRODUCTS_TAP3')],
    firstTab: 'all',
  }
}

const { brand, category, products, price, discount, availability, inStock, rate, review, promotionTag } =
  productFilters
const byPrice = { key: 'price', label: 'PRODUCTS_SORT_TXT1' } as const

export const feeds: Record<FeedKind, Feed> = {
  dtc: {
    kind: 'dtc',
    tabs: [
      { name: 'products_featured', label: 'PRODUCTS_TAP1' },
      { name: 'products_list', label: 'PRODUCTS_TAP2', list: listShopProducts },
      { name: 'products_favorite', label: 'PRODUCTS_TAP3', list: listFavorites, isFavorites: true },
    ],
    firstTab: 'products_list',
    filters: [brand, category, products, price, discount, availability],
    sorts: [byPrice, { key: 'discount', label: 'PRODUCTS_SORT_TXT2' }],
    hasSelection: true,
  },
  tiktok: {
    kind: 'tiktok',
    ...marketplaceTabs(listTiktokProducts),
    filters: [price, inStock],
    sorts: [byPrice],
  },
  walmart: {
    kind: 'walmart',
    ...marketplaceTabs(listWalmartProducts),
    filters: [brand, category, products, price, discount, availability, rate, review, promotionTag],
    sorts: [
      byPrice,
      { key: 'average', label: 'PRODUCTS_SORT_TXT10' },
      { key: 'reviews', label: 'PRODUCTS_SORT_TXT11' },
    ],
  },
}

/** Other pages name the feed in `type`, which the drawer uses too; the page keeps it in `tabType`. */
export const feedAsked = ({ tabType, type }: LocationQuery): FeedKind =>
  [tabType, type].find((kind): kind is 'tiktok' | 'walmart' => kind === 'tiktok' || kind === 'walmart') ??
  'dtc'

/** A key sorts falling, then rising, then not at all. */
export function sortAfter(sort: string | undefined, key: string) {
  if (sort === `${key}_asc`) return undefined
  return sort === `${key}_desc` ? `${key}_asc` : `${key}_desc`
}
