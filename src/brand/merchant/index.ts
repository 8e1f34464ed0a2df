/** The signed-in brand's own account, as its settings and its set-up change it. */
export {
  type AutoApproval,
  type BrandAccount,
  type DocumentKind,
  type MerchantInfoUpdate,
  type Responders,
  type TestOrder,
  type TestRow,
  type TrackSetupEntry,
  type Words,
  fetchTrackingStatus,
  post,
  sendMerchantInfo,
  updateCommunicationsInfo,
  userAction,
} from './merchant.api'
export { checkOrderConnected, reloadAccount, updateMerchantInfo } from './updates'
