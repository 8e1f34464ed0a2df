/*
 * Wraps the requests for a campaign's newsletters: a paged list, one letter in full, the people
 * who can receive one, and sending.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Page } from '../campaigns.api'

export interface Letter {
  id: Id
  recipients: string[]
  subjects: string
  message: string
  /** The text "0" while it goes out. */
  send_time: Id
  from?: string
}

export interface Recipient {
  userid: Id
  uname: string
}

/**
 * The action name goes into the `a` parameter, as in `/api_admin.php?a=campaign/newsletters`, so
 * further `params` join a URL that already has a query.
 */
const action = (name: string) => `/api_admin.php?a=campaign/${name}`

export const listLetters = (params: { campaign_id: Id; page_num: number; page_size: number }) =>
  ApiClient.get<Page<Letter>>(action('newsletters'), { params })
export const getLetter = (newsletter_id: Id) =>
  ApiClient.get<Letter>(action('newsletter_detail'), { params: { newsletter_id } })
export const listRecipients = (campaign_id: Id) =>
  ApiClient.get<{ list: Recipient[]; count: Id }>(action('search_recipients'), {
    params: { search: '', campaign_id },
  })
export const sendLetter = (letter: {
  /**
   * One text for all the recipients, where a stored `Letter` lists them in an array.
   */
  uids: string
  campaign_id: Id
  subject: string
  body: string
  /** 0 for at once. */
  send_time: number
  send_via_brand_email: number
}) => ApiClient.post(action('send_newsletters'), letter)
