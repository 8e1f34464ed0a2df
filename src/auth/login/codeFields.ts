import { toast } from '@/core/toast'
import type { PhoneInfo } from '../auth.api'
import { t } from '../texts'

/** What to send to sign in with a code by text message; says what is missing. */
export function codeFields({ phone, area_code }: PhoneInfo, code: string) {
  if (!phone) return void toast.warning(t('CAMP_FULFILLMENT_KEY25'))
  if (!code) return void toast.warning(t('PLEASE_ENTER_VERIFICATION_CODE'))
  return { phone, area_code, code, type: '1' }
}
