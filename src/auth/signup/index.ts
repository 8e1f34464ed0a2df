import { lazy } from '@/core/lazy'

/** What other areas use of signing up. */
export const SignUp = lazy(() => import('./partner/SignUp.vue'))
