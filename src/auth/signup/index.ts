import { lazy } from '@/core/lazy'

/** What other areas use of signing up: the way itself, its fields, and what a channel's address must look like. */
export const CustomerCountry = lazy(() => import('./fields/CustomerCountry.vue'))
export * from './partner/channels'
export const SignUp = lazy(() => import('./partner/SignUp.vue'))
