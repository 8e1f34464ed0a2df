import { type Component, defineComponent, h } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import type { ListSettings } from './list/useBrandList'

/** A page that is kept while one of its brands is open, and found again by its name. */
const keptPage = (
  name: string,
  path: string,
  load: () => Promise<{ default: Component }>,
  props?: object,
): RouteRecordRaw => ({
  path: `brands/${path}`,
  name,
  meta: { keepAlive: true },
  component: async () => {
    const { default: Page } = await load()
    return defineComponent({ name, render: () => h(Page, props) })
  },
})
const listPage = (name: string, path: string, settings: ListSettings) =>
  keptPage(name, path, () => import('./list/ListMix.vue'), settings)

export const routes: RouteRecordRaw[] = [
  keptPage('featured_brands', 'featured', () => import('./featured/FeaturedBrands.vue')),
  keptPage('featured_list', 'featured/list', () => import('./featured/FeaturedList.vue')),
  listPage('all_brands', 'all', {
    brandType: 'all',
    cacheField: 'all',
    paramsStorageKey: 'all_brands_page_search',
  }),
  listPage('new_brands', 'news', {
    brandType: 'new',
    cacheField: 'news',
    paramsStorageKey: 'new_brands_page_search',
  }),
  listPage('my_brands', 'mine', {
    brandType: 'my_brand',
    cacheField: 'mine',
    paramsStorageKey: 'my_brands_page_search',
  }),
  listPage('applied', 'applied', {
    brandType: 'applied',
    cacheField: 'applied',
    paramsStorageKey: 'applied_brands_page_search',
  }),
  listPage('followed', 'followed', {
    brandType: 'followed',
    cacheField: 'followed',
    paramsStorageKey: 'followed_brands_page_search',
  }),
  listPage('declined', 'declined', {
    brandType: 'declined',
    cacheField: 'declined',
    paramsStorageKey: 'declined_brands_page_search',
  }),
  listPage('suspended', 'suspended', {
    brandType: 'suspended',
    cacheField: 'suspended',
    paramsStorageKey: 'suspended_brands_page_search',
  }),
  listPage('amazon_brands', 'amazon', {
    brandType: 'all',
    cacheField: 'amazon',
    paramsStorageKey: 'amazon_brands_page_search',
    defaultBrandType: 'amz',
  }),
  listPage('walmart_brands', 'walmart', {
    brandType: 'all',
    cacheField: 'walmart',
    paramsStorageKey: 'walmart_brands_page_search',
    defaultBrandType: 'wmt',
  }),
  { path: 'brands/detail', name: 'detail', component: () => import('./detail/Detail.vue') },
  { path: 'brands/invites', name: 'invites', component: () => import('./invites/BrandInvites.vue') },
]

/** Opened by people who may not be signed in. */
export const publicRoutes: RouteRecordRaw[] = [
  { path: 'accept_invite', name: 'accept_invite', component: () => import('./invites/AcceptInvite.vue') },
]
