import { type Component, defineComponent, h } from 'vue'
import type { PartnerPage } from '@/core/pages/pageNames'
import { defineRoutes } from '@/core/router/featureRoutes'
import type { BrandType, ListSettings } from './list/useBrandList'

/** A page that is kept while one of its brands is open, and found again by its name. */
const keptPage = (
  name: PartnerPage,
  path: string,
  load: () => Promise<{ default: Component }>,
  props?: object,
) => ({
  path: `brands/${path}`,
  name,
  meta: { keepAlive: true },
  component: async () => {
    const { default: Page } = await load()
    return defineComponent({ name, render: () => h(Page, props) })
  },
})

/** Its name, its path, and which brands it shows; the path also names it among the lists to be loaded again. */
type List = [
  name: PartnerPage,
  path: ListSettings['cacheField'],
  brandType: string,
  defaultBrandType?: BrandType,
]
const lists: List[] = [
  ['all_brands', 'all', 'all'],
  ['new_brands', 'news', 'new'],
  ['my_brands', 'mine', 'my_brand'],
  ['applied', 'applied', 'applied'],
  ['followed', 'followed', 'followed'],
  ['declined', 'declined', 'declined'],
  ['suspended', 'suspended', 'suspended'],
  ['amazon_brands', 'amazon', 'all', 'amz'],
  ['walmart_brands', 'walmart', 'all', 'wmt'],
]
const listPage = ([name, path, brandType, defaultBrandType]: List) =>
  keptPage(name, path, () => import('./list/ListMix.vue'), {
    brandType,
    defaultBrandType,
    cacheField: path,
    paramsStorageKey: `${name.replace('_brands', '')}_brands_page_search`,
  } satisfies ListSettings)

export default defineRoutes({
  partner: {
    pages: [
      keptPage('featured_brands', 'featured', () => import('./featured/FeaturedBrands.vue')),
      keptPage('featured_list', 'featured/list', () => import('./featured/FeaturedList.vue')),
      ...lists.map(listPage),
      { path: 'brands/detail', name: 'detail', component: () => import('./detail/Detail.vue') },
      { path: 'brands/invites', name: 'invites', component: () => import('./invites/BrandInvites.vue') },
    ],
    layouts: { brands: () => import('./shell/BrandsShell.vue') },
  },
})
