/*
 * Registers the brand's letter and template pages, which share one scope and load their components
 * on demand, together with the layout for `newsLetters`.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const scope = 'view_news_letters_menu'
/**
 * The detail and compose pages carry this too, so their `meta.name` is `sentBox`; only the route's
 * own `name` tells the three apart.
 */
const letters = { scope, name: 'sentBox' } as const
const templates = { scope, name: 'templates' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'newsLetters/sentBox',
        name: 'sentBox',
        component: () => import('./sent/NewsletterSentBox.vue'),
        meta: letters,
      },
      {
        path: 'newsLetters/sentBox/detail/:id?',
        name: 'newsDetail',
        // The id is optional in the path, and `useShownLetter` writes "null" there when it has no
        // letter to show.
        component: () => import('./sent/NewsletterDetail.vue'),
        meta: letters,
      },
      {
        path: 'newsLetters/sentBox/create/:isEdit?',
        name: 'createNew',
        // `editLetter` passes `isEdit` as 1 and leaves the letter itself in storage, as the path
        // has no id.
        component: () => import('./compose/NewsletterCompose.vue'),
        meta: letters,
      },
      {
        path: 'newsLetters/templates',
        name: 'templates',
        component: () => import('./templates/NewsletterTemplates.vue'),
        meta: templates,
      },
      {
        path: 'newsLetters/templates/createTemp/:id?',
        name: 'createTemp',
        component: () => import('./templates/NewsletterTemplateCreate.vue'),
        meta: templates,
      },
    ],
    layouts: { newsLetters: () => import('./NewslettersLayout.vue') },
  },
})
