import { type BrandMerchant, type Flag, type Id, isSet } from '@/core/session/records'
import type { PerformanceBonus } from './bonus'

export type RuleStatus = 'active' | 'offline' | 'expired' | 'schedule'
/** "ORIC" is a fixed amount in the brand's currency. */
export type RateUnit = '%' | 'ORIC'

export interface Campaign {
  campaign_id: Id
  campaign_name: string
}
export interface ParentAsin {
  parent_asin: string
  variants?: string[]
}
export interface ParentAsins {
  parent_asin?: string[]
  variants?: ParentAsin[]
}

// prettier-ignore
type ListField =
  | 'skus' | 'skus_not' | 'sku_contains' | 'sku_begin_with' | 'sku_end_with' | 'cates' | 'coupon' | 'device'
  | 'medium' | 'medium_not' | 'medium_name' | 'publisher' | 'publisher_not' | 'publisher_name'
  | 'partner_group' | 'partner_group_name' | 'promotional'

/** What a rule is limited to. The lists of names run beside those of ids. */
export interface RuleConditions extends Partial<Record<ListField, Id[]>> {
  /** "old" or "new". */
  customer_type?: string
  parent_asin?: ParentAsins
  parent_asin_not?: ParentAsins
  acc_campaign?: { acc_campaign?: Id[]; list?: Campaign[] }
  /** The campaigns, where `acc_campaign` lacks them. */
  list?: Campaign[]
}

export interface CommissionRule {
  id: Id
  name: string
  aff_ba: Id
  aff_ba_unit: RateUnit
  /** Unix seconds. */
  start_timestamp: Id
  end_timestamp: Id
  desc?: string
  process_status: RuleStatus
  can_edit_end_time?: Flag
  /** Set by the platform for whitelisted ASINs; the brand neither edits nor moves it. */
  is_white_asin_commission?: Flag
  conditions?: RuleConditions
  performance_bonus?: PerformanceBonus
}

export type CommissionModel = 'cps' | 'cpi' | 'cpc' | 'associate' | 'walmart_associate'

/** What names each model in a request, and the kind of shop that has it. */
export const models: Record<
  CommissionModel,
  { field: { norm_type: string } | { business_type: number }; shop?: 'DTC' | 'AMZ' | 'WMT' }
> = {
  cps: { field: { norm_type: 'cps' } },
  cpi: { field: { norm_type: 'cpi' }, shop: 'DTC' },
  cpc: { field: { business_type: 5 }, shop: 'DTC' },
  associate: { field: { business_type: 3 }, shop: 'AMZ' },
  walmart_associate: { field: { business_type: 4 }, shop: 'WMT' },
}

export const isModel = (name: unknown): name is CommissionModel => Object.hasOwn(models, String(name))

/** The models by which a merchant may pay. */
export function modelsOf(merchant: Pick<BrandMerchant, 'special_type' | 'is_bw' | 'cpc_open'>) {
  const type = merchant.special_type?.toUpperCase() ?? ''
  const own = type.includes('AMAZON') ? 'AMZ' : type.includes('WALMART') ? 'WMT' : type && 'DTC'
  return (Object.keys(models) as CommissionModel[]).filter((model) => {
    const { shop } = models[model]
    if (!shop) return true
    return !isSet(merchant.is_bw) && (!own || own === shop) && (model !== 'cpc' || isSet(merchant.cpc_open))
  })
}

/** "10%", or "$2.5" for a fixed amount. */
export const rateText = ({ aff_ba, aff_ba_unit }: { aff_ba: Id; aff_ba_unit: string }, sign = '') =>
  aff_ba_unit === 'ORIC' ? `${sign}${aff_ba}` : `${aff_ba}${aff_ba_unit}`

/** What is wrong with a typed rate; each form has its own words for it. An amount has no bounds. */
export function rateFault(rate: string, unit: RateUnit, floor = 0) {
  if (!/^\d+(\.\d+)?$/.test(rate)) return 'format'
  if (unit !== 'ORIC' && (Number(rate) < floor || Number(rate) > 100)) return 'range'
}
