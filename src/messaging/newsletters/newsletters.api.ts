/*
 * Describes the letters, recipients and pages that the newsletter endpoints exchange, with one
 * function for each request. All requests but the test letter's go to one PHP address, where
 * `newsletter` fills in the action. Recipients have several shapes because search results, stored
 * letters and requests name them differently; the code in `recipients/choice` converts between
 * these. An `Id` can be text or a number, so totals and times pass through `Number` before they
 * are used in arithmetic.
 */
import type { ContactEntry, LegacyPartner, Mail, RelationshipRecord, SocialAccount } from '@/brand/partners'
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

/** A whole set of partners. */
export type Tag = 'all' | 'communicated' | 'followed'
export type ListType = 'send' | 'schedule'

export interface Person {
  nickname?: string
  avatar?: string
  email?: string
  /** Names the sets that the partner is in. */
  tag?: string | string[]
}

/** The search calls a partner's id `uid`, sent letters call it `userid`. */
export interface FoundPartner extends Person, Partial<Record<'name' | 'channel_name' | 'uname', string>> {
  uid: Id
}
export interface AddressedPartner extends Person {
  userid: Id
  recipient_name?: string
}

/**
 * `isLastPage` compares the page number with `total_page`, so a list that uses it stops growing
 * once that page has loaded.
 */
interface Page<Row> {
  data: Row[]
  total_size: Id
  total_page: Id
}

export interface NewsletterRecipientPage extends Page<FoundPartner> {
  page_size: Id
  campaign?: { id: Id; name: string }[]
  group?: { id: Id; name: string }[]
}

/**
 * For a partner `userid` is the id that counts, and `recipient_id` stands in only if it is
 * missing: `recipient_id` 1 with `userid` 101 is read as partner 101. For a campaign or group
 * `recipient_id` is the id itself.
 */
export interface StoredRecipient extends Partial<AddressedPartner> {
  recipient_type: 'user' | 'campaign' | 'group'
  recipient_id: Id
  recipient_name: string
  /** A campaign's partners. */
  list?: AddressedPartner[]
}

export interface SentNewsletter extends Mail {
  id: Id
  recipients?: StoredRecipient[]
  /**
   * Partners left out of a whole set. `choiceOf` reads them only if `is_select_all` is set, and
   * then takes each as a user whatever its `recipient_type`.
   */
  lack_user_list?: StoredRecipient[]
  is_select_all: Flag
  /**
   * Empty or absent beside a whole set, it is read as "all".
   */
  tag_type?: Tag | ''
  /**
   * In seconds, so it is multiplied by 1000 before it is compared with `Date.now()`.
   */
  send_time: Id
  /**
   * When a letter to a whole set is read back, this becomes the size of the set.
   */
  send_count: Id
  /** 0 when the platform sent it; only then is anything counted. */
  email_setting_id?: Id
  open_count: Id
  /** Rates are fractions of 1. */
  open_count_rate: Id
  success_count: Id
  success_count_rate: Id
}

export type LetterFilter = {
  start_date?: number
  end_date?: number
  search_word?: string
  sort_type?: string
  sort_order?: string
}

export interface TestLetter extends Mail {
  send_via_brand_email: 0 | 1
}

export interface Newsletter extends TestLetter {
  /** Replaces that scheduled letter. */
  id?: Id
  /** Such as "101|user,7|campaign" or "followed|all,3|group". */
  recipient_ids: string
  /**
   * With 1, `recipient_ids` holds the tag in place of partners, `tag_type` repeats it and
   * `lack_user_id` lists those left out. With 0, `describeChoice` leaves `lack_user_id` empty and
   * `tag_type` out.
   */
  select_all: 0 | 1
  tag_type?: Tag
  lack_user_id: Id[]
  /** Without it the letter leaves at once. */
  send_date?: number
}

export interface NewsletterRecipientDetail extends LegacyPartner, Pick<Person, 'avatar' | 'email'> {
  site_list?: SocialAccount[] | null
  relationship_history?: RelationshipRecord[] | null
  contact_history?: ContactEntry[] | null
}

type Paging = Partial<Record<'page_num' | 'page_size' | 'total_size' | 'total_page', Id>>

const newsletter = (action: string) => `/api_admin.php?a=newsletter/${action}`

/**
 * Serves both the paged search and "select all", which adds `select_all: 1` and takes the rows of
 * that single answer as the partners to name.
 */
export const searchRecipients = (
  params: Paging & { word?: string; tag_type?: Tag; select_all?: 1; uids?: string },
) => ApiClient.get<NewsletterRecipientPage>(newsletter('search_recipient'), { params })
export const saveNewsletter = (letter: Newsletter) => ApiClient.post(newsletter('save_newsletter'), letter)
export const sendTestNewsletter = (letter: TestLetter) =>
  ApiClient.post('a/newsletter/send_test_newsletter', letter)

export const searchNewsletters = (
  params: LetterFilter & { list_type: ListType; page_num: number; page_size: number },
) =>
  ApiClient.get<{ data: SentNewsletter[]; total_size: Id; schedule_count?: Id }>(newsletter('search'), {
    params,
  })
/**
 * The ids travel as one text, so [4, 9] is sent as "4,9".
 */
export const deleteNewsletters = (ids: Id[]) =>
  ApiClient.get(newsletter('del_newsletter'), { params: { ids: ids.join(',') } })
/** Who is in the whole set of a letter. */
export const listAddressed = (id: Id, page_num: number) =>
  ApiClient.post<Page<AddressedPartner>>(newsletter('newsletter_detail'), { id, page_num })
export const getRecipientDetail = (userid: Id) =>
  ApiClient.get<NewsletterRecipientDetail>(newsletter('recipients_detail'), { params: { userid } })

export const deleteFolder = (id: Id) => ApiClient.post(newsletter('del_group'), { id })
export const deleteTemplates = (ids: Id[]) =>
  ApiClient.post(newsletter('del_template'), { ids: ids.join(',') })
