import { ApiClient } from '@/core/api'
import type { SwitchBrand } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { post } from '@/brand/merchant'

/** "1": what is decided about a partner in one brand holds in all. */
export type ApprovalSetting = Record<`chain_${'approve' | 'decline' | 'block' | 'unblock'}`, Id>

export type NewBrand = { siteurl: string; sitename: string; brand_type: string; from_kestrom?: 1 }

const APPROVAL = '/a/business_group/approval_setting'

export const listGroupBrands = () =>
  // The frame asks the same for its switcher: neither request may cancel the other.
  ApiClient.get<(SwitchBrand & { logo?: string })[]>('/a/business_group/my_brands_list', {
    skipPending: true,
  })
export const fetchBrandPrice = () => ApiClient.get<Id | null>('/a/business_group/new_brand_cost')
export const checkNewBrand = (brand: NewBrand) => post('/a/business_group/new_brand_check', brand)
export const fetchChains = () => ApiClient.get<ApprovalSetting>(APPROVAL)
export const saveChains = (setting: ApprovalSetting) => post(APPROVAL, setting)
