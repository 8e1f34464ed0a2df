import { isNativeApp } from '@/core/native'
import { toast } from '@/core/toast'
import { t } from './texts'

/** In the phone app no payment starts, and no payment method changes. */
export const isAppPaymentBlocked = () => isNativeApp()

/** False, and said, where nothing can be paid. */
export function ensurePaymentAllowed() {
  if (isAppPaymentBlocked()) toast.info(t('APP_PAYMENT_NOT_SUPPORTED'), { key: 'payment' })
  return !isAppPaymentBlocked()
}
