import { type InjectionKey, type ShallowRef, inject } from 'vue'
import type { CampaignRecord } from '../records'

interface OpenCampaign {
  data: ShallowRef<CampaignRecord | undefined>
  reload(): Promise<unknown>
}

/** What the frame knows of the campaign whose pages it shows. It may not come: the pages do without. */
export const openCampaign: InjectionKey<OpenCampaign> = Symbol()
export const useOpenCampaign = () => inject(openCampaign)!
