import type { Answer } from '@/core/api'
import type { Amount, UnixTime } from '@/core/format'
import type { Id } from '@/core/session/records'

export type EarningsTab = 'earnings' | 'estimated'

/** In dollars; `products` is a count. */
export type EarningsOverview = Partial<
  Record<EarningsTab, Partial<Record<'money' | 'bonus' | 'products' | 'giftcard', Amount>>>
>

export const compensationTypes = {
  free_product: { label: 'Free Product', type: 'info' },
  proposal_price: { label: 'Proposal Price', type: 'primary' },
  gift_card: { label: 'Gift Card', type: 'warning' },
  bonus: { label: 'Bonus', type: 'success' },
} as const

export interface EarningRow {
  id: Id
  proposal_id?: Id
  proposal_no?: Id
  campaign_id?: Id
  campaign_name?: string
  collaboration_name?: string
  collaboration_type?: string
  brand_logo?: string
  brand_name: string
  type: keyof typeof compensationTypes
  amount: Amount
  currency_id?: Id
  paid_time: UnixTime
}

/** The names by id fill the filters. */
export interface EarningsPage extends Partial<
  Record<'brands' | 'campaigns' | 'proposals', Record<string, string>>
> {
  data?: EarningRow[]
  list?: EarningRow[]
  total_size?: Id
}

/** Several values are joined by commas. */
export type EarningsFilter = Partial<
  Record<'compensation' | 'campaign_id' | 'm_id' | 'proposal_id' | 'start_time' | 'end_time', string>
>
export type EarningsQuery = EarningsFilter & { page_num: number; page_size: number }

/** The earnings of one kind of proposal. */
export interface EarningsSource {
  overview(tab: EarningsTab): Promise<Answer<EarningsOverview>>
  list(query: EarningsQuery, tab: EarningsTab): Promise<Answer<EarningsPage>>
  /** Both are asked again for the other tab. */
  isPerTab?: boolean
  hideGiftCard?: boolean
  /** While nothing is earned: what it comes from, in words and as a page. */
  hint: string
  from: 'campaigns' | 'cards'
  idOf(row: EarningRow): Id | undefined
  /** What the earnings come from: its column and its filter. */
  origin: {
    column: string
    nameOf(row: EarningRow): Id | undefined
    title: string
    field: 'campaign_id' | 'proposal_id'
    options: 'campaigns' | 'proposals'
  }
}
