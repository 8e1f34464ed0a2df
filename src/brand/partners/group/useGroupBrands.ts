import { computed } from 'vue'
import { type SwitchBrand, useBrandStore } from '@/core/session/brandStore'
import { sameId } from '@/core/session/records'
import { loadBrands } from '@/shared/frame/brand/brands'

export const isLiveAndVerified = ({
  program_status,
  status,
}: Pick<SwitchBrand, 'program_status' | 'status'>) => Number(program_status) === 1 && Number(status) === 2

/** The other brands of the user's business group, and those of them that can let partners in. */
export function useGroupBrands() {
  const store = useBrandStore()
  void loadBrands()
  const others = computed(() =>
    store.merchants.filter(({ m_id }) => !sameId(m_id, store.accountDetails.merchant.m_id)),
  )
  return { others, liveOthers: computed(() => others.value.filter(isLiveAndVerified)) }
}
