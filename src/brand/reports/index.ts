/*
 * Gathers what the rest of the program takes from the reports: types and helpers directly,
 * components through `lazy` with a dynamic import each.
 */
import { lazy } from '@/core/lazy'

export { type NetworkAuthRecord, type NetworkRecord, listNetworks } from './networks/networks.api'
export const NetworkFrame = lazy(() => import('./networks/NetworkFrame.vue'))
export { optionsOf } from './filters/filterValues'
export { type CompareMode, last30Days } from './filters/periods'
export const ChoiceButton = lazy(() => import('./filters/ChoiceButton.vue'))
export const CompareButton = lazy(() => import('./filters/CompareButton.vue'))
