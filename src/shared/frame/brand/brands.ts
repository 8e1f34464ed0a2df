import { ref } from 'vue'
import { ApiClient, isSilent } from '@/core/api'
import { type SwitchBrand, useBrandStore } from '@/core/session/brandStore'
import { toast } from '@/core/toast'

export const isLoadingBrands = ref(false)

/** The brands to switch between, asked for once a session; after a failure, whenever they are wanted again. */
export async function loadBrands() {
  const store = useBrandStore()
  if (store.merchants.length || isLoadingBrands.value) return
  isLoadingBrands.value = true
  const answer = await ApiClient.get<SwitchBrand[]>('/a/business_group/my_brands_list', { skipPending: true })
  isLoadingBrands.value = false
  if (answer.ok) store.merchants = answer.data
  else if (!isSilent(answer)) toast.error(answer.message, { key: 'request' })
}
