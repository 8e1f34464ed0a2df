export {
  type BrandAccount,
  type TestOrder,
  type TestRow,
  type TrackSetupEntry,
  fetchTrackingStatus,
} from './account.api'
export { checkOrderConnected, updateMerchantInfo } from './updates'
