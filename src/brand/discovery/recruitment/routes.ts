/*
 * Registers the brand's recruitment routes: two under `pages`, which share one scope, and two
 * under `outside`, which carry no `meta`.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const meta = { scope: 'view_recruitment_page' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'partners/RecruitmentPage',
        name: 'RecruitmentPage',
        component: () => import('./RecruitmentPage.vue'),
        meta,
      },
      {
        path: 'partners/RecruitmentPage/edit/:id?',
        name: 'CreateNewPage',
        // `:id?` is optional, so the same route opens with an id or without one.
        component: () => import('./CreateNewPage.vue'),
        meta,
      },
    ],
    outside: [
      {
        path: 'recruitment/:pathMatch(.*)*',
        name: 'Old_Recruitment',
        // The repeatable pattern matches `recruitment` alone as well as any path below it.
        component: () => import('./OldRecruitmentRedirect.vue'),
      },
      {
        path: ':id/recruitment/:pathMatch(.*)*',
        name: 'Recruitment',
        component: () => import('./Recruitment.vue'),
      },
    ],
  },
})
