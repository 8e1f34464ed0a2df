import { computed, ref } from 'vue'
import { toast } from '@/core/toast'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import { t } from '../list/texts'
import { isLiveAndVerified, useGroupBrands } from './useGroupBrands'

/** Who may share the brand's partners with its group, and whether the dialog for it is open. */
export function usePartnerSync() {
  const { isMainUser, accountDetails } = useBrandGlobal()
  const { others } = useGroupBrands()
  const isSyncing = ref(false)
  function handleSync() {
    const { program_status, status } = accountDetails.value.merchant
    if (isLiveAndVerified({ program_status, status: Number(status) })) isSyncing.value = true
    else toast.error(t('BRAND_NOT_VERIFIED'))
  }
  return { canSync: computed(() => isMainUser.value && others.value.length > 0), isSyncing, handleSync }
}
