/*
 * Gives a component the brand store with computed views of its account and merchant, which follow
 * the store. `isDue` reads the store at each call, so it stays current inside a template.
 */
import { computed } from 'vue'
import { useBrandStore } from '@/core/session/brandStore'
import type { BrandAccount } from '@/brand/merchant'

export function useAccount() {
  const store = useBrandStore()
  const account = computed(() => store.accountDetails as BrandAccount)
  return {
    store,
    account,
    merchant: computed(() => account.value.merchant),
    /** The onboarding runs and still waits for this step. */
    isDue: (step: keyof typeof store.amazonOnboardData) =>
      store.amazonOnboardData.showGuide && !store.amazonOnboardData[step],
  }
}
