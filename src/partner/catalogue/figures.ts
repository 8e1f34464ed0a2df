import type { Id } from '@/core/session/records'
import type { Brand } from './records'
import { t } from './texts'

export interface BrandFigure {
  label: string
  value: Id
  /** Explains it. */
  tip?: string
}

/** Lists, a brand's own page and the featured cards each have their names for the figures. */
const names = {
  list: {
    pays: 'MIX_CARD_COPYWRITING1',
    shares: 'MIX_CARD_COPYWRITING2',
    epc: 'MIX_CARD_COPYWRITING3',
    converts: 'MIX_CARD_COPYWRITING4',
    accepts: 'MIX_CARD_COPYWRITING5',
  },
  page: {
    pays: 'DETAILS_CARD1_COPYWRITING1',
    shares: 'DETAILS_CARD1_COPYWRITING2',
    epc: 'DETAILS_CARD1_COPYWRITING3',
    converts: 'DETAILS_CARD1_COPYWRITING4',
    accepts: 'DETAILS_CARD1_COPYWRITING5',
  },
  featured: { pays: 'FEATURED_TYPE1_SHOW1', shares: 'FEATURED_TYPE1_SHOW2' },
} as const

/** What a brand pays: "8%", or a share of its revenue, which is told as "Revenue share 14%". */
export function commissionOf(
  { per_sale }: { per_sale?: string | null },
  place: keyof typeof names = 'list',
): BrandFigure {
  const [whole = '', share] = String(per_sale ?? '').split('share')
  const value = (share ?? whole).trim() || '--'
  return share === undefined
    ? { label: t(names[place].pays), value }
    : {
        label: t(names[place].shares),
        value,
        tip: `${t('DETAILS_POPOVER_TEXT1')} ${t('DETAILS_POPOVER_TEXT2')}`,
      }
}

const percent = (value: Id | null | undefined) => (value === '' || value == null ? '--' : `${value}%`)

/** What a brand pays and how it treats its partners. */
export const mainFigures = (
  brand: Pick<Brand, 'per_sale' | 'day_30_epc' | 'CR' | 'acceptance'>,
  place: 'list' | 'page' = 'list',
): BrandFigure[] => [
  commissionOf(brand, place),
  { label: t(names[place].epc), value: brand.day_30_epc || '--' },
  { label: t(names[place].converts), value: percent(brand.CR) },
  { label: t(names[place].accepts), value: percent(brand.acceptance) },
]
