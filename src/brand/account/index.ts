export type { BrandAccount, MerchantInfoUpdate, TestOrder, TestRow, TrackSetupEntry } from './account.api'
export { checkOrderConnected, updateMerchantInfo } from './updates'
