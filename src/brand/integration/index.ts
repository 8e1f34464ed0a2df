/*
 * Exposes the sub-account status request and the lazily loaded `TrackSetup` view.
 */
import { lazy } from '@/core/lazy'

export { fetchSubAccountAuthStatus } from './marketplaces/marketplaces.api'
export const TrackSetup = lazy(() => import('./TrackSetup.vue'))
