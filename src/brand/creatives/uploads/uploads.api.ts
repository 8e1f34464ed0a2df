import { ApiClient } from '@/core/api'

/** Has a stored file parsed; associate-extra accounts have a door of their own. */
export const announceFile = (file_name: string, address: string, amazonExtra: boolean) =>
  ApiClient.post(amazonExtra ? 'a/datafeed/upload_amazon_associate_extra' : 'a/datafeed/upload', {
    file_name,
    file_url: address,
    file: address,
  })

export const saveFeedLink = (link: { fetch_url: string; fetch_period: string }) =>
  ApiClient.post('a/datafeed/update_fetch', link)
