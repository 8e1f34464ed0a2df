/*
 * Declares routes for both sides: `link_transfer` is shared, the downloads page belongs to
 * partners alone.
 */
import { linkedPage } from '@/core/links'
import type { BrandPage, PartnerPage } from '@/core/pages/pageNames'
import { type PageRoute, defineRoutes } from '@/core/router/featureRoutes'

/** Links that name a page instead of its address; the page takes their place. */
const outside: PageRoute<BrandPage & PartnerPage>[] = [
  {
    path: 'link_transfer',
    name: 'link_transfer',
    // A query that names no page leads to `page404`. The page's own parameters are spread last, so
    // a `lang` among them wins over that of the address.
    redirect({ params: { lang }, query }) {
      const page = linkedPage(query) ?? { name: 'page404', query: {} }
      return { ...page, params: { lang, ...page.params } }
    },
  },
]

export default defineRoutes({
  brand: { outside },
  partner: {
    outside,
    pages: [
      { path: 'downloads', name: 'appDownloads', component: () => import('./downloads/AppDownloads.vue') },
    ],
  },
})
