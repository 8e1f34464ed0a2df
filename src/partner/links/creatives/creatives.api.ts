/*
 * Loads pages of link creatives, turns them into table rows and asks the server for a tracking
 * link to one of them. The answer keeps merchants, joined brands and channels in lookups beside
 * the list, and `toRows` joins them to each creative by `mid`. A row from there can go straight to
 * `getCreativeLink`, which adds the chosen channel and tag. The brand search stands apart and
 * yields options for a choice of `mids`.
 */
import { uniqBy } from 'es-toolkit'
import { ApiClient, reading } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { Banner, Coupon, TextCreative } from '@/partner/catalogue'
import { decodedTarget, siteIdOf } from './linkFields'

export interface LinkCreative {
  id: Id
  mid: Id
  title: string
  category: string
  start_time: Id
  end_time: Id
  /** URL-encoded. */
  link: string
  images?: Pick<Banner, 'image_url' | 'width' | 'height' | 'size'>[]
  texts?: { text: string }[]
  coupons?: Omit<Coupon, keyof LinkCreative>[]
}

interface LinkMerchant {
  id: Id
  sitename: string
  cname: string
  site_url: string
  logo: string
}

/** The records beside the list are keyed by the creatives' `mid`. */
export interface LinkListAnswer {
  list?: LinkCreative[]
  total: Id
  merchants?: Record<Id, LinkMerchant>
  adoptMap?: Record<Id, Flag>
  applySiteList?: Record<Id, { medium_id: string; title: string }[]>
}

export interface CreativeFilter {
  mids: string[]
  mode: 'mine' | 'all'
  keyword: string
}

/** A creative with its own first picture, text or coupon, and what its brand is to the partner. */
export function toRows({ list, merchants, adoptMap, applySiteList }: LinkListAnswer) {
  // Later spreads win: a coupon's fields replace those of the text and picture, and the creative's
  // own fields in `head` replace them all. An answer without `list` gives no rows, and a creative
  // without texts still gets `text: ''`.
  return (list ?? []).map(({ images, texts, coupons, ...head }) => ({
    ...({ text: '', ...images?.[0], ...texts?.[0], ...coupons?.[0] } as Banner & TextCreative & Coupon),
    ...head,
    link: decodedTarget(head.link ?? ''),
    brand: merchants?.[head.mid],
    isJoined: Boolean(adoptMap?.[head.mid]),
    channels: uniqBy(applySiteList?.[head.mid] ?? [], ({ medium_id }) => medium_id).map(
      ({ medium_id, title }) => ({ medium_id, title }),
    ),
  }))
}
export type CreativeRow = ReturnType<typeof toRows>[number]

/** The server's own; requests can't choose another. */
export const PAGE_SIZE = 28

type Query = CreativeFilter & { op: string; brand_type: string; page_num: number }

export const listCreatives = async ({ mids, mode, keyword, op, brand_type, page_num: page }: Query) =>
  reading(
    await ApiClient.get<LinkListAnswer>('/api_admin.php?a=link/search_link_list', {
      params: { mids, mode, keyword, op, page, brand_type },
    }),
    (answer) => ({ data: toRows(answer), total_size: answer.total }),
  )

/**
 * `brandOption(12, 'Shop', 7)` gives the value '12' and the label 'Shop / 7'. The value is a
 * string because `mids` in the filter holds strings.
 */
export const brandOption = (m_id: Id, sitename: string, id: Id) => ({
  value: String(m_id),
  label: `${sitename} / ${id}`,
})

export type LinkBrands = { m_id: Id; id: Id; sitename: string }[] | null

export const findBrands = async (text: string) =>
  reading(
    await ApiClient.get<LinkBrands>('/api_admin.php?a=link/link_brands', {
      params: { q: text, keywords: text, limit: 25 },
    }),
    (brands) => (brands || []).map(({ m_id, sitename, id }) => brandOption(m_id, sitename, id)),
  )

/**
 * The row's `link` was already decoded by `toRows`, so `url` is the plain target. The channel goes
 * as a number: 'QX00001234' is sent as 1234.
 */
export const getCreativeLink = ({ id, mid, link }: CreativeRow, mediumId: string, tag: string) =>
  ApiClient.post<{ track_url: string }>('/api_admin.php?a=creatives/creatives_link', {
    type: 'creative',
    m_id: mid,
    url: link,
    siteid: siteIdOf(mediumId),
    tag,
    id,
  })
