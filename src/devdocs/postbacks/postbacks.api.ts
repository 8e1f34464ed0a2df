/*
 * Wraps the server's postback calls: listing, reading, saving, deleting and testing. Reading one
 * postback needs a token and gives the stored form, which the settings module turns into what the
 * editor holds and later back into fields to save. A test takes two calls, the second of which
 * sends on what the first one answered.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface PostbackParameter {
  /** As it stands in the partner's address. */
  name: string
  desc: string
  /** The value that the platform fills in; no two chosen parameters share one. */
  data: string
}

export interface PostbackRow {
  id: Id
  channel: string
  event: string
  parameters: string
  delivery: string
  mids: string
}

/**
 * Field names differ from those of the editor: link_url becomes url there, and site_id becomes
 * channel. `parameters` and `mids` may be missing, which the editor reads as empty lists.
 */
export interface StoredPostback {
  event_type: string
  delivery_type: string
  link_url: string
  edit_mode: number
  site_id: Id
  parameters?: { select?: string[]; return?: PostbackParameter[] }
  mids?: { m_id: Id }[]
}

/**
 * What one event type offers: parameters to choose from and statuses to filter by. Either may be
 * absent.
 */
export interface PostbackTypeInfo {
  parameter?: PostbackParameter[]
  select?: { status?: { value: string }[] }
}

/** Goes back whole, with whatever else the server put in. */
export interface PostbackTestCall {
  url: string
  parameters: string
}

export interface PostbackChannel {
  id: Id
  title: string
  medium_id: string
}

/**
 * Builds the address from the action alone, so that the prefix stands in one place.
 */
const address = (action: string) => `/api_admin.php?a=postback/${action}`

export const listPostbacks = () =>
  ApiClient.get<{ list?: PostbackRow[]; track_code: string }>(address('tableinfo'))

export const deletePostback = (id: Id, token: string) => ApiClient.post(address('delinfo'), { id, token })

export const listPostbackChannels = () =>
  ApiClient.get<{ sites?: PostbackChannel[]; track_code: string }>(address('sites'))

export const getPostbackType = (type: string, token: string) =>
  ApiClient.post<{ payload?: PostbackTypeInfo }>(address('postback_type'), { token, type })

/**
 * Answers with an array even though one id is asked for, while settingOf takes a single record.
 */
export const getPostback = (id: string, token: string) =>
  ApiClient.post<StoredPostback[]>(address('getinfo'), { id, token })

/**
 * Asks for at most 25 matches, so a brand that isn't found may need more exact keywords.
 */
export const searchJoinedBrands = (keywords: string) =>
  ApiClient.get<{ m_id: Id }[]>(address('searchinfo'), {
    params: { limit: 25, keywords, joined: 1, site_id: 0 },
  })

export const savePostback = (fields: object) => ApiClient.post(address('saving'), fields)

export const prepareTestCall = (fields: object) =>
  ApiClient.post<PostbackTestCall>(address('testInfoReturn'), fields)

/**
 * The token is spread in last, so it wins over a token that the prepared call might carry.
 */
export const makeTestCall = (call: PostbackTestCall, token: string) =>
  ApiClient.post(address('doTestInfo'), { ...call, token })
