import type { Distribution, PartnerChannelRecord, Share } from '../records'

/** As the cells show it: a name that is never empty. */
export interface NamedShare {
  name: string
  code?: string
  ratio?: number
}

const MOST = 5
const isChinese = (name: string) => /[\u4e00-\u9fff]/.test(name)
const byRatio = (one: NamedShare, other: NamedShare) => (other.ratio ?? 0) - (one.ratio ?? 0)

const toShares = (list: (Share | string)[] | null | undefined): NamedShare[] =>
  (list ?? []).flatMap((entry) => {
    const share = typeof entry === 'string' ? { name: entry } : entry
    const name = share.name || share.code
    return name ? { ...share, name } : []
  })

const older = (list: Distribution[] | null | undefined) =>
  toShares(
    (list ?? []).map(({ name, country, percent, ratio }) => ({
      name: country ?? name,
      ratio: percent ?? ratio,
    })),
  )

type Categories = Pick<PartnerChannelRecord, 'category_ratio' | 'category_list' | 'category_distribution'>

/** What a partner writes about, the largest share first. */
export function getCategoryShares({ category_ratio, category_distribution }: Categories) {
  const shares = toShares(category_ratio).sort(byRatio)
  return shares.length ? shares : older(category_distribution)
}

/**
 * The same to be named in a line: shares written in another script than the reader's give way to the plain list,
 * which comes in the reader's language.
 */
export function getDisplayCategories(record: Categories, language = 'en'): NamedShare[] {
  const shares = toShares(record.category_ratio).sort(byRatio)
  const plain = toShares(record.category_list)
  const chinese = shares.filter(({ name }) => isChinese(name)).length
  const isForeign = chinese === (language === 'zh' ? 0 : shares.length)
  return isForeign && plain.length ? plain : shares
}

type Regions = Pick<PartnerChannelRecord, 'target_region_ratio' | 'region_distribution'>

/** Where a partner's readers are, in the server's order; a bare text is a country's code. */
export function getRegions({ target_region_ratio, region_distribution }: Regions): NamedShare[] {
  const regions = toShares(target_region_ratio).map((region) => ({
    ...region,
    code: region.code || region.name,
  }))
  return regions.length
    ? regions
    : older(region_distribution).map((region) => ({ ...region, code: region.name }))
}

/** At most five: the first four, and the rest as one. */
export function topShares(shares: NamedShare[], other: string): NamedShare[] {
  if (shares.length <= MOST) return shares
  const rest = shares.slice(MOST - 1).reduce((sum, { ratio = 0 }) => sum + ratio, 0)
  return [...shares.slice(0, MOST - 1), { name: other, ratio: rest }]
}

/** Such as "12.3"; a share that nobody measured counts as nothing. */
export const percentOf = ({ ratio = 0 }: NamedShare) => (100 * ratio).toFixed(1)
