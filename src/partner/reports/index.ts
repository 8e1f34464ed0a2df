export { findBrandsAt } from './table/report'
export { openTransactions } from './transactions/handOver'
