/*
 * Loads the featured brands from one address in two ways: `getFeature` asks without parameters for
 * all sections, `listFeatured` for one page of a single kind. Both turn raw rows into list items
 * before callers see them.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { patience } from '../brands.api'
import type { BrandListItem } from '../records'
import type { CampaignSummary } from '../tabs/records'
import { toListItem } from '../reading'

type Raw = Record<string, unknown>

/** The kinds of brands that are shown first, as requests call them. */
export type FeaturedKind = 'high_brand' | 'premium_brand'

/** How addresses name them, whatever the headings say: other sites link to these. */
export const sectionTitles = { high_brand: 'Recommended Brands', premium_brand: 'Premium Brands' }

export interface FeatureBanner {
  /** The brand's merchant. */
  m_id: Id
  picurl: string
  jumpurl: string
}

export interface Feature extends Record<FeaturedKind, BrandListItem[]> {
  feature_banner: FeatureBanner[]
  hot_campaign: CampaignSummary[]
}
/**
 * The answer as it arrives: each section may be absent, and the brands are still raw rows.
 */
export type RawFeature = Partial<Omit<Feature, FeaturedKind> & Record<FeaturedKind, Raw[]>>

const FEATURE = '/api_admin.php?a=brand/feature'
/**
 * An absent section becomes an empty list.
 */
const brands = (rows: Raw[] | undefined) => (rows ?? []).map(toListItem)

export const getFeature = async () =>
  reading(await ApiClient.get<{ data: RawFeature }>(FEATURE, patience), ({ data }): Feature => ({
    feature_banner: data.feature_banner ?? [],
    high_brand: brands(data.high_brand),
    premium_brand: brands(data.premium_brand),
    hot_campaign: data.hot_campaign ?? [],
  }))

export const PAGE_SIZE = 20

/**
 * The answer is read under the same `type` that was asked for. Counts may come as texts, so '41'
 * becomes 41.
 */
export const listFeatured = async (type: FeaturedKind, page_num: number) =>
  reading(
    await ApiClient.get<{ data: RawFeature; total_size: Id; page_num: Id }>(FEATURE, {
      ...patience,
      params: { page_size: PAGE_SIZE, page_num, type },
    }),
    (page) => ({
      brands: brands(page.data[type]),
      total: Number(page.total_size),
      current: Number(page.page_num),
    }),
  )
