import { lazy } from '@/core/lazy'

export { type SubAccountAuthStatus, fetchSubAccountAuthStatus } from './marketplaces/marketplaces.api'
export const TrackSetup = lazy(() => import('./TrackSetup.vue'))
