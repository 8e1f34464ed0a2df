/*
 * Asks the server for what a rule's conditions can name: parent ASINs, campaigns, channels and
 * publishers. The first two come page by page and are searched by keyword, the others in one
 * answer.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Campaign, ParentAsin } from '@/shared/commission/rule'
import type { Publisher } from '../members.api'

export interface AmazonCampaign extends Campaign {
  status: string
  start_date: string
  end_date: string
  budget: number
}

interface Search {
  keywords?: string
  page_num: number
  page_size: number
}

/**
 * Tells by `has_more` whether another page follows, where `listCampaigns` gives a total.
 */
export const listParentAsins = (query: Search) =>
  ApiClient.get<{ list?: ParentAsin[]; has_more?: boolean }>('/a/datafeed/amazon_parent_asin_list', {
    params: { ...query },
  })

export const listCampaigns = (query: Search) =>
  ApiClient.get<{ data?: AmazonCampaign[]; total_size?: Id }>('/a/amazon_acc_v2/sub_account_campaign_list', {
    params: { ...query },
  })

export const listAssociates = () => ApiClient.get<Publisher[]>('/a/medium/associate_publisher_set_commission')

/**
 * One answer holds both channels and publishers; either may be absent.
 */
export const listWalmartAssociates = () =>
  ApiClient.get<{ channel?: { channel_id: Id; channel_title: string }[]; publisher?: Publisher[] }>(
    '/a/medium/walmart_associate_publisher_set_commission',
  )
