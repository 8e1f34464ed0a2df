import { defineComponent, h } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import type { ListSettings } from './list/useBrandList'

/** A list is kept while one of its brands is open, and found again by its page's name. */
const listPage = (name: string, path: string, settings: ListSettings): RouteRecordRaw => ({
  path: `brands/${path}`,
  name,
  meta: { keepAlive: true },
  component: async () => {
    const { default: ListMix } = await import('./list/ListMix.vue')
    return defineComponent({ name, render: () => h(ListMix, settings) })
  },
})

export const routes: RouteRecordRaw[] = [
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
]
