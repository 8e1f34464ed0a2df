/*
 * Talks to the AI search endpoints. A search itself is a stream of server-sent events:
 * streamSearch fetches it, a parser cuts it into events, readEvent decodes each, and `take`
 * receives them in order. Further pages, the history and the recommendations are ordinary requests
 * through ApiClient.
 */
import { createParser } from 'eventsource-parser'
import type { PartnerQuery } from '@/brand/partners'
import { ApiClient, reading } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { APP_CONFIG } from '@/core/settings'

export type AiKind = 'channel' | 'influencer'

export interface AiSearchHistoryItem {
  id: Id
  keywords: string
}

/** `list` is the first page; `all_items` names every result, and is sent back unread for other pages. */
export interface AiResult<Row> {
  list?: Row[]
  all_items?: unknown[]
  total?: Id
  page_size?: Id
}

export type AiSearchEvent<Row> =
  | { type: 'thinking'; data: { phase?: string; delta?: string } | null }
  | { type: 'search_result'; data: AiResult<Row> | null }
  | { type: 'done' | 'error' }

/**
 * The type is only cast, not checked, so a receiver has to ignore names it doesn't know. Data that
 * isn't JSON, such as "{", gives undefined and the event is dropped.
 */
function readEvent<Row>(type: string | undefined, data: string) {
  try {
    return { type, data: JSON.parse(data) as unknown } as AiSearchEvent<Row>
  } catch {
    return undefined
  }
}

/** Not through the client, which reads no streams. It rejects when the line breaks or is given up. */
export async function streamSearch<Row>(
  kind: AiKind,
  body: object,
  signal: AbortSignal,
  take: (event: AiSearchEvent<Row>) => void,
) {
  const response = await fetch(`${APP_CONFIG.API_HOST}/api_admin.php?a=ai_search/search_${kind}`, {
    method: 'POST',
    headers: {
      Authorization: useBrandStore().token,
      'Running-Mode': 'merchant',
      Accept: 'text/event-stream',
      'Content-Type': 'application/json',
    },
    body: JSON.stringify(body),
    signal,
  })
  // A refusal by status is thrown before anything is read, so the caller meets it as a rejection.
  if (!response.ok || !response.body) throw new Error(`The search answered ${response.status}`)

  const parser = createParser({
    onEvent({ event, data }) {
      const read = readEvent<Row>(event, data)
      // One piece can hold several events; those left after an abort must not reach the caller.
      if (read && !signal.aborted) take(read)
    },
  })
  const reader = response.body.getReader()
  // One decoder serves the whole stream, because a character of several bytes may be split between
  // two pieces.
  const decoder = new TextDecoder()
  for (let piece = await reader.read(); !piece.done; piece = await reader.read())
    parser.feed(decoder.decode(piece.value, { stream: true }))
  // The last event may lack its empty line.
  parser.feed('\n\n')
}

/**
 * `items` is meant for the `all_items` of an earlier result. The query is spread after it.
 */
export const loadAiPage = <Row>(kind: AiKind, items: unknown[], query: PartnerQuery) =>
  ApiClient.post<Pick<AiResult<Row>, 'list' | 'total'> | null>(`/a/ai_search/filter_${kind}`, {
    items,
    ...query,
  })

export const listHistory = (type: AiKind) =>
  ApiClient.get<AiSearchHistoryItem[] | null>('/a/ai_search/search_history', { params: { type } })
export const deleteHistory = (id: Id) => ApiClient.post('/a/ai_search/search_history_delete', { id })

/**
 * campaign_status is sent for influencers only. The rows come either bare or under `data`;
 * whatever else arrives becomes an empty list.
 */
export async function fetchAiRecommendList<Row>(kind: AiKind, campaign_status?: unknown) {
  type Picks = Row[] | { data?: Row[] } | null
  const answer = await (kind === 'channel'
    ? ApiClient.get<Picks>('/a/ai_search/recommend_channel')
    : ApiClient.post<Picks>('/a/ai_search/recommend_influencer', { campaign_status }))
  return reading(answer, (picks): Row[] => {
    const rows = Array.isArray(picks) ? picks : picks?.data
    return Array.isArray(rows) ? rows : []
  })
}
