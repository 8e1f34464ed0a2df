/*
 * Gives partners and brands their sign-up routes, with each page behind a dynamic import so that
 * its code isn't loaded up front. `signup` and `affiliate/:id` open the same partner page; only
 * the second has an id in its path.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const partnerSignUp = () => import('./partner/SignUpPage.vue')

export default defineRoutes({
  partner: {
    outside: [
      { path: 'signup', name: 'signup', component: partnerSignUp },
      { path: 'affiliate/:id', name: 'affiliate', component: partnerSignUp },
      { path: 'signupsuccess', name: 'success', component: () => import('./partner/SignUpSuccess.vue') },
    ],
  },
  brand: {
    outside: [{ path: 'signup', name: 'signup', component: () => import('./brand/BrandSignUpPage.vue') }],
  },
})
