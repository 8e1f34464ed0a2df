/*
 * Registers the partner's link pages. The three creative kinds share one component and differ in
 * path, name and the `kind` prop, and each page's code is imported when its route needs it.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      ...(['banner', 'text', 'coupon'] as const).map((kind) => ({
        path: `link/${kind}`,
        name: kind,
        component: () => import('./creatives/LinksPage.vue'),
        props: { kind },
      })),
      { path: 'tools/broken-link', name: 'broken_link', component: () => import('./broken/BrokenLinks.vue') },
    ],
    outside: [
      { path: 'invalid-link', name: 'invalid_link', component: () => import('./invalid/InvalidLink.vue') },
    ],
  },
})
