/*
 * Puts a programme's figures into one list: the shared main ones under the page's labels, then the
 * terms and the product count. Cookie days lose their decimals, and zero or unreadable days become
 * '--'.
 */
import { timeToUsFormat } from '@/core/format'
import type { PageLocation } from '@/core/pages/pageNames'
import { type BrandFigure, mainFigures } from '../figures'
import type { BrandProgramRecord } from '../records'
import { productPage } from './productPage'
import { t } from './texts'

/**
 * Only a count above zero gets a link to the products.
 */
const productsOf = (brand: BrandProgramRecord) => (Number(brand.product) > 0 ? productPage(brand) : undefined)

/** What a programme is worth, and how it is run. */
export const programmeFigures = (brand: BrandProgramRecord): (BrandFigure & { to?: PageLocation })[] => [
  ...mainFigures(brand, 'page'),
  { label: t('DETAILS_CARD1_COPYWRITING6'), value: Math.trunc(Number(brand.cookie_days)) || '--' },
  {
    label: t('DETAILS_CARD1_COPYWRITING7'),
    value: `${Number(brand.billing_cycle_unit) || 'NA'} (${t('DAYS')})`,
  },
  { label: t('DETAILS_CARD1_COPYWRITING8'), value: brand.product || '--', to: productsOf(brand) },
  { label: t('DETAILS_CARD1_COPYWRITING9'), value: timeToUsFormat(brand.createdtime) },
]
