export type { BrandAccount, TestOrder, TestRow, TrackSetupEntry } from './account.api'
export { checkOrderConnected, updateMerchantInfo } from './updates'
