import { lazy } from '@/core/lazy'

/** The first line of a page in the settings frame, with its buttons in the slot. */
export const SettingsHead = lazy(() => import('./frame/SettingsHead.vue'))

/** Place it with `ref="tfaVerifyModal"`, hand the operation to `withTfaVerify`, and send it with `needsTfaCode`. */
export const TfaVerifyModal = lazy(() => import('./login/TfaVerifyModal.vue'))

export const AddressListModal = lazy(() => import('./addresses/AddressListModal.vue'))
export * from './addresses/addresses.api'
export { addressLine } from './addresses/addressLine'
