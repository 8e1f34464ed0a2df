import { lazy } from '@/core/lazy'

/** Labelled filters with Search and Reset, and the export as a spreadsheet or CSV file. */
export const FilterCard = lazy(() => import('@/shared/reports/FilterCard.vue'))
export const FileExport = lazy(() => import('./links/FileExport.vue'))

export { findBrandsAt } from './table/report'
export { openTransactions } from './transactions/handOver'
