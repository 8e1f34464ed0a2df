export type { MerchantInfoUpdate } from './account.api'
export { checkOrderConnected, updateMerchantInfo } from './updates'
