import type { NewShipment, SentTracking } from '@/brand/campaigns'
import type { ProductFeedItem } from '@/brand/creatives'
import { ApiClient, reading } from '@/core/api'
import type { Amount, UnixTime } from '@/core/format'
import type { Id } from '@/core/session/records'
import {
  type CollabProposal,
  type CollabTask,
  type ContentRights,
  type OfferedCard,
  type PlatformRecord,
  readOfferedCard,
  readProposal,
} from '@/shared/collab/records'
import { type RowsPage, needing, rateCardAction, readRows, withoutEmpty } from '@/shared/collab/requests'
import type { LogEntry } from '@/shared/fulfillment/log'
import type { CampaignFulfillment } from '@/shared/fulfillment/shipments'

export interface ProposalCreative {
  creative_id: Id
  title?: string
  creative_obj?: {
    title?: string
    texts?: { text: string }[]
    images?: { image_url: string }[]
    videos?: { video_url?: string; url?: string }[]
  }
}

export interface ProposalShipment extends CampaignFulfillment {
  product_list?: { name: string; sku: string; image?: string; img?: string }[]
}

export interface ProposalCoupon {
  id: Id
  code: string
  status: string
  discount?: Amount
  /** "percent", or else dollars; so is the commission's. */
  discount_type?: string
  attribution_commission?: Amount
  attribution_commission_type?: string
}

export interface ProposalDetail extends ProposalRow {
  brand_name?: string
  socials?: ProposalRow['platforms']
  fulfillments?: ProposalShipment[]
  coupon_list?: ProposalCoupon[]
  proposal_log?: LogEntry[]
  free_products?: ProductFeedItem[]
  other_products?: ProductFeedItem[]
  creatives?: Partial<Record<'text' | 'image' | 'video', ProposalCreative[]>>
}

type OneOrMore<Entry> = Entry | Entry[] | null
export type Named = OneOrMore<Id | Pick<PlatformRecord, 'platform' | 'name' | 'label'>>

/** A proposal as the list answers it. */
export interface ProposalRow extends CollabProposal {
  partner_avatar?: string
  location?: string
  language?: OneOrMore<string>
  category?: Named
  category_labels?: string[]
  custom_coupon?: Named
  coupon_cps?: string
  platforms?: OneOrMore<PlatformRecord | Id>
  shipping_address?: string | { name?: string | null; address?: string; country_id?: Id } | null
  shipping_address_country_id?: Id
  content_rights_price?: Amount
  content_rights_duration?: Amount
  engagements?: Amount
  clicks?: Amount
  orders?: Amount
  /** The number of orders, under another name. */
  sales?: Amount
  sales_amount?: Amount
  commission?: Amount
  first_click_time?: UnixTime
  first_order_time?: UnixTime
}

interface Paged {
  page_num: number
  page_size: number
}

// prettier-ignore
export type DiscoveryQuery = Partial<
  & Record<'search_word' | 'partner_type' | 'collaboration_models' | 'platforms' | 'category_ids', string>
  & Record<`${'price' | 'followers'}_${'min' | 'max'}` | `${'min' | 'max'}_monthly_visits`, number | null>
>

export const getDiscoveryList = async (query: DiscoveryQuery & Paged) =>
  readRows(
    await ApiClient.get<RowsPage<OfferedCard>>(rateCardAction('discovery_list'), {
      params: withoutEmpty(query),
    }),
    readOfferedCard,
  )

export const getRateCardDetail = (id: Id | undefined, uid: Id | undefined) =>
  needing({ id, uid }, async () =>
    reading(
      await ApiClient.get<OfferedCard | null>(rateCardAction('detail'), { params: { id, uid } }),
      (card) => readOfferedCard(card ?? {}),
    ),
  )

export interface ProposalTerms {
  collaboration_models: string[]
  deliverables: CollabTask[]
  coupon_enabled: number
  coupon_discount?: number | null
  coupon_duration?: number
  coupon_duration_start?: number
  coupon_duration_end?: number
  enable_content_rights: number
  content_rights?: ContentRights
  /** Joined by ",". */
  product_ids?: string
  commission_rate?: number | null
  creatives?: Record<'text' | 'image' | 'video', { creative_id: Id }[]>
}

export function sendProposal(proposal: ProposalTerms & { uid?: Id; rate_card_id?: Id }) {
  const { uid, rate_card_id, collaboration_models, deliverables } = proposal
  return needing({ uid, rate_card_id, collaboration_models, deliverables }, () =>
    ApiClient.post(rateCardAction('send_proposal'), proposal),
  )
}

export const editProposal = (proposal: ProposalTerms & { id: Id }) =>
  needing({ id: proposal.id }, () => ApiClient.post(rateCardAction('edit_proposal'), proposal))

export const cancelProposal = (id: Id) =>
  needing({ id }, () => ApiClient.post(rateCardAction('cancel_proposal'), { id }))

export const getProposalDetail = (id: Id) =>
  needing({ id }, async () =>
    reading(
      await ApiClient.get<ProposalDetail | null>(rateCardAction('proposal_detail'), { params: { id } }),
      (proposal): ProposalDetail | undefined => (proposal ? readProposal(proposal) : undefined),
    ),
  )

/** Refused when there is nothing to negotiate; the brand then goes on at the partner's page. */
export const getCounterTarget = (id: Id) =>
  needing({ id }, () => ApiClient.get(rateCardAction('counter_target'), { params: { id } }))

export const approveDraft = (id: Id | undefined) =>
  needing({ id }, () => ApiClient.post(rateCardAction('approve_draft'), { id }))

export const confirmLaunch = (id: Id) =>
  needing({ id }, () => ApiClient.post(rateCardAction('confirm_launch'), { id }))

export interface SavedTracking {
  /** False when the code is kept, but the carrier doesn't know it. */
  logistics_lookup_ok?: boolean
  logistics_lookup_message?: string
}

export const updateFulfillment = (tracking: SentTracking) =>
  needing({ id: tracking.id }, () =>
    ApiClient.post<SavedTracking | null>(rateCardAction('update_fulfillment'), tracking),
  )

export const createFulfillment = ({ proposal_id: id, ...shipment }: NewShipment) =>
  needing({ id }, () =>
    ApiClient.post(rateCardAction('create_fulfillment'), {
      ...shipment,
      id,
      address2: shipment.address2 ?? '',
    }),
  )

export type ProposalQuery = Partial<{
  collaboration_type: string
  search_word: string
  need_attention: 1
  status: Id[]
  collaboration_name: string | string[]
  partner_uid: Id | Id[]
  sort: string
  sort_by: 'asc' | 'desc'
}>

export const listProposals = async (query: ProposalQuery & Paged) =>
  readRows(
    await ApiClient.get<RowsPage<ProposalRow>>(rateCardAction('proposal_list'), {
      params: withoutEmpty(query),
    }),
    (row): ProposalRow => readProposal(row),
  )

export const exportProposals = (query: ProposalQuery) =>
  ApiClient.getFile(rateCardAction('proposal_list'), { params: { export: 1, ...withoutEmpty(query) } })

interface ByStatus {
  by_status?: Record<string, Amount>
}

export const getProposalOverview = () =>
  ApiClient.get<{ need_attention?: Amount; total?: Amount; rate_card?: ByStatus; campaign?: ByStatus }>(
    rateCardAction('proposal_overview'),
  )

export const getCollaborationOptions = () =>
  ApiClient.get<{ list?: { name: string }[] }>(rateCardAction('collaboration_options'))

export const searchProposalPartners = (keyword: string) =>
  ApiClient.get<{ list?: { uid: Id; name?: string; nickname?: string; uname?: string }[] }>(
    rateCardAction('partner_search'),
    { params: withoutEmpty({ keyword }) },
  )
