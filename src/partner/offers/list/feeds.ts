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
  /** What brings products here, said while there are none. */
  hint?: ListText
}

/** Without a key it is the server's own order. */
export interface SortKey {
  key?: string
  label: ListText
  /** Can't be turned round. */
  onlyFalls?: boolean
}

/** All that a list of products needs to know of its source. */
export interface Feed {
  kind: FeedKind
  tabs: Tab[]
  firstTab: string
  filters: FilterMaker[]
  sorts: SortKey[]
  /** After an application the page in sight is loaded again, not the first. */
  keepsPage?: boolean
  /** Products can be selected and exported. */
  hasSelection?: boolean
}

export const marketplaceLists = [
  { name: 'all', label: 'PRODUCTS_TAP2' },
  { name: 'my', label: 'PRODUCTS_TAP4', hint: 'PRODUCTS_OWN_HINT' },
  { name: 'favorite', label: 'PRODUCTS_TAP3', hint: 'PRODUCTS_FAVORITES_HINT' },
] satisfies Tab[]

function marketplaceTabs(list: ListProducts): Pick<Feed, 'tabs' | 'firstTab'> {
  const tab = (own: Tab): Tab => ({
    ...own,
    list: (query) => list({ ...query, product_list_type: listTypeOf(own.name) }),
    isFavorites: own.name === 'favorite',
  })
  return {
    tabs: marketplaceLists.map(tab),
    firstTab: 'all',
  }
}

const { brand, category, products, price, discount, availability, inStock, rate, review, promotionTag } =
  productFilters
export const byWalmartRatings: SortKey[] = [
  { key: 'average', label: 'PRODUCTS_SORT_TXT10' },
  { key: 'reviews', label: 'PRODUCTS_SORT_TXT11' },
]
const byPrice = { key: 'price', label: 'PRODUCTS_SORT_TXT1' } as const

export const feeds: Record<FeedKind, Feed> = {
  dtc: {
    kind: 'dtc',
    tabs: [
      { name: 'products_featured', label: 'PRODUCTS_TAP1' },
      { name: 'products_list', label: 'PRODUCTS_TAP2', list: listShopProducts },
      {
        name: 'products_favorite',
        label: 'PRODUCTS_TAP3',
        list: listFavorites,
        isFavorites: true,
        hint: 'PRODUCTS_FAVORITES_HINT',
      },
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
    sorts: [byPrice, ...byWalmartRatings],
  },
}

/** The orders of a marketplace's own page; each has its own names for stars and ratings. */
export function offerSorts(byRatings: SortKey[], hidesCommissions: boolean): SortKey[] {
  const byCommission: SortKey[] = [
    { key: 'commissionRate', label: 'PRODUCTS_SORT_TXT3' },
    { key: 'commissionValue', label: 'PRODUCTS_SORT_TXT4' },
  ]
  return [
    { label: 'PRODUCTS_SORT_TXT7' },
    { key: 'createdTime', label: 'PRODUCTS_SORT_TXT1_1' },
    { key: 'updatedTime', label: 'PRODUCTS_SORT_TXT1_2' },
    ...feeds.dtc.sorts,
    ...byRatings,
    ...(hidesCommissions ? [] : byCommission),
    { key: 'likes', label: 'PRODUCTS_SORT_TXT5' },
  ]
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
