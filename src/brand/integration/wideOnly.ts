import { isMobileLayout } from '@/core/layout'
import { toast } from '@/core/toast'
import { t } from './texts'

/** Does what phones don't offer, or says so there. */
export function wideOnly(
  work: () => unknown,
  refusal: 'APP_EDIT_NOT_SUPPORTED' | 'APP_AUTH_NOT_SUPPORTED' = 'APP_EDIT_NOT_SUPPORTED',
) {
  if (isMobileLayout.value) toast.info(t(refusal))
  else work()
}
