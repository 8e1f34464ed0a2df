/*
 * Searches approved channels and publishers by keyword. Both searches unwrap `data`, and an answer
 * without it becomes an empty list.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface Publisher {
  uid: Id
  nickname: string
}

type Found<Row> = { data?: Row[] }

/** Approved channels. They are known by `medium_id`; conditions name them by `site_id`. */
const channelSearch =
  (address: string) =>
  async (keyword: string, more: Record<string, number | undefined> = {}) =>
    reading(
      await ApiClient.get<Found<{ medium_id: Id; site_id: Id; title: string }>>(address, {
        params: { status: ['adopt'], simple: 1, keyword: keyword || undefined, ...more },
      }),
      ({ data = [] }) => data,
    )
/**
 * The paging and `business_type` come in through `more`, which is spread last and wins over a
 * parameter of the same name.
 */
export const findConditionChannels = channelSearch('/a/medium/list')
export const findRateChannels = channelSearch('/api_admin.php?a=medium/list')

/**
 * Sends an empty keyword as it is, where the channel search leaves it out.
 */
export const findPublishers = async (keyword: string) =>
  reading(
    await ApiClient.get<Found<Publisher>>('/api_admin.php?a=medium/publisher_list', { params: { keyword } }),
    ({ data = [] }) => data,
  )
