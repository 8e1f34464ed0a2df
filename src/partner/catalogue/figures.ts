import type { Id } from '@/core/session/records'
import type { Brand } from './records'
import { t } from './texts'

export interface BrandFigure {
  label: string
  value: Id
  /** Explains it. */
  tip?: string
}

/** What a brand pays: "8%", or a share of its revenue, which is told as "Revenue share 14%". */
export function commissionOf({ per_sale }: { per_sale?: string | null }): BrandFigure {
  const [whole = '', share] = String(per_sale ?? '').split('share')
  const value = (share ?? whole).trim() || '--'
  return share === undefined
    ? { label: t('MIX_CARD_COPYWRITING1'), value }
    : {
        label: t('MIX_CARD_COPYWRITING2'),
        value,
        tip: `${t('DETAILS_POPOVER_TEXT1')} ${t('DETAILS_POPOVER_TEXT2')}`,
      }
}

const percent = (value: Id | null | undefined) => (value === '' || value == null ? '--' : `${value}%`)

/** What a brand pays and how it treats its partners. */
export const mainFigures = (
  brand: Pick<Brand, 'per_sale' | 'day_30_epc' | 'CR' | 'acceptance'>,
): BrandFigure[] => [
  commissionOf(brand),
  { label: t('MIX_CARD_COPYWRITING3'), value: brand.day_30_epc || '--' },
  { label: t('MIX_CARD_COPYWRITING4'), value: percent(brand.CR) },
  { label: t('MIX_CARD_COPYWRITING5'), value: percent(brand.acceptance) },
]
