/*
 * Holds the click tracker's calls to the server, typed by the records next to it. Reads send their
 * parameters in the query, and changes are posted with a body. Lists are asked for page by page,
 * and the calls that take an optional channel cover all channels without it. Apart from the list
 * of channels, the answers are handed on as they come.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { ConversionFilter } from './conversions'
import type {
  LinkPool,
  PoolCandidate,
  PoolClick,
  PoolPreview,
  TrackerChannel,
  TrackerConversion,
  TrackerStats,
  Uids,
} from './records'

/** Without it, all channels. */
type OfChannel = { channel_id?: Id }
type Paging = { page_num: number; page_size: number }
/**
 * Both parts may be missing, so callers must be ready for an answer without rows or a total.
 */
type Page<Row> = { data?: Row[]; total_size?: Id }
/**
 * Preview and creation take the same order, so what was previewed can be sent on unchanged with
 * the UIDs added.
 */
export type PoolOrder = { channel_id: Id; product_id: Id; asin: string; forecast_clicks: number }

/**
 * at('stats') gives "/a/clicktracker/stats"; the list of channels lies outside this path and is
 * written in full.
 */
const at = (action: string) => `/a/clicktracker/${action}`

/**
 * The channels may come under any of three names, and the first one present is taken, even when it
 * is empty. Number() lets a status of "1" pass like 1.
 */
export const listApprovedChannels = async () =>
  reading(
    await ApiClient.get<Partial<Record<'list' | 'data' | 'allChannels', TrackerChannel[]>>>(
      '/a/channel/list',
    ),
    ({ list, data, allChannels }) =>
      (list ?? data ?? allChannels ?? []).filter(({ status }) => Number(status) === 1),
  )

/**
 * The answer's shape is left unknown, so a caller must check it before reading anything from it.
 */
export const getConfig = (channel_id: Id) => ApiClient.get<unknown>(at('config'), { params: { channel_id } })
export const getStats = (params: OfChannel) => ApiClient.get<TrackerStats | null>(at('stats'), { params })
export const listPools = (params: OfChannel & Paging) =>
  ApiClient.get<Page<LinkPool>>(at('pools'), { params })
export const getPool = (pool_id: Id) =>
  ApiClient.get<LinkPool | null>(at('pool_detail'), { params: { pool_id } })
export const listClicks = (params: { pool_id: Id } & Paging) =>
  ApiClient.get<Page<PoolClick>>(at('pool_clicks'), { params })

/**
 * The reason is fixed, as this call stands for a person switching the pool off.
 */
export const disablePool = (pool_id: Id) =>
  ApiClient.post<LinkPool | null>(at('pool_disable'), { pool_id, reason: 'manual' })
export const enablePool = (pool_id: Id) => ApiClient.post<LinkPool | null>(at('pool_enable'), { pool_id })

export const listConversions = (params: OfChannel & ConversionFilter & Paging) =>
  ApiClient.get<Page<TrackerConversion>>(at('conversions'), { params })
/**
 * Takes the same filter as the list but no paging, so the file isn't bound to the page on screen.
 */
export const exportConversions = (params: OfChannel & ConversionFilter) =>
  ApiClient.getFile(at('conversions_export'), { params })

/**
 * The answer may be null or lack its list, and one ASIN may bring several candidates.
 */
export const lookUpProduct = (channel_id: Id, asin: string) =>
  ApiClient.get<{ list?: PoolCandidate[] } | null>(at('product_lookup'), { params: { channel_id, asin } })
export const previewPool = (order: PoolOrder) => ApiClient.post<PoolPreview>(at('pools_preview'), order)
/**
 * Posts to the address that listPools reads from; only the method tells the two apart.
 */
export const createPool = (order: PoolOrder & Uids) => ApiClient.post(at('pools'), order)
