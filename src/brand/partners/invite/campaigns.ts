import { computed, shallowReactive } from 'vue'
import { useBrandStore } from '@/core/session/brandStore'
import { type Campaign, listValidCampaigns } from './invite.api'

const byBrand = shallowReactive(new Map<string, Campaign[]>())

/** After a launch: whoever needs them next asks anew. */
export const forgetValidCampaigns = () => byBrand.clear()

/** The campaigns that partners can be invited to; asked once for a brand, and again only after a failure. */
export function useValidCampaigns() {
  const brand = String(useBrandStore().brandId)
  async function load() {
    byBrand.set(brand, [])
    const answer = await listValidCampaigns(1, '/a/campaign/list')
    if (answer.ok) byBrand.set(brand, answer.data.data ?? [])
    else byBrand.delete(brand)
  }
  if (!byBrand.has(brand)) void load()
  return computed(() =>
    (byBrand.get(brand) ?? []).filter(({ end_time }) => Number(end_time) > Date.now() / 1000),
  )
}
