import { lazy } from '@/core/lazy'

export { type NetworkAuthRecord, type NetworkRecord, listNetworks } from './networks/networks.api'
export const NetworkFrame = lazy(() => import('./networks/NetworkFrame.vue'))
