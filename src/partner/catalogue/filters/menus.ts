/*
 * Builds the short tick lists for a list of brands from the kind of brand, the marketplace and the
 * known currencies. `menusFor` writes its menus in a fixed order and lastly drops those without
 * options, so a menu that doesn't apply is expressed as an empty option list.
 */
import type { CurrencyRecord, Id } from '@/core/session/records'
import { currenciesToPick } from '@/shared/global/commonLists'
import type { BrandType } from '../list/useBrandList'
import { t } from './texts'

/** A short list to tick; each is named as the request's field. */
export interface FilterMenu {
  field: 'approval_type' | 'affiliate_type' | 'attribution' | 'asset_types' | 'currency' | 'pricing_model'
  title: string
  /**
   * Values are compared strictly when ticked, so a currency id of 2 and the text '2' are different
   * choices.
   */
  options: { value: Id; label: string }[]
}

/**
 * For names that need no translation: 'CPS' is both the value and the label.
 */
const same = (values: string[]) => values.map((value) => ({ value, label: value }))

/** How a marketplace pays: Amazon has more than one way in the United States only. */
function affiliateTypes(type: BrandType, country: string) {
  // Walmart has both ways in every marketplace, so the country isn't looked at.
  if (type === 'wmt')
    return [
      { value: 'attribution', label: 'Attribution' },
      { value: 'affiliate_vantor', label: 'Affiliate Vantor' },
    ]
  // For 'amz' with 'US' there are two options; with 'DE' there are none, which removes the whole
  // menu.
  return type === 'amz' && country === 'US'
    ? [
        { value: '0', label: t('BRAND_LIST_MENU_TXT8') },
        { value: '3', label: t('BRAND_LIST_MENU_TXT9') },
      ]
    : []
}

/**
 * The currency menu also goes when no currency is left to pick.
 */
export const menusFor = (type: BrandType, country: string, currencies: CurrencyRecord[]): FilterMenu[] =>
  (
    [
      {
        field: 'approval_type',
        title: t('MIX_LIST_TITLE4'),
        options: [
          { value: 'manual', label: t('BRAND_LIST_MENU_TXT1') },
          { value: 'auto', label: t('BRAND_LIST_MENU_TXT2') },
        ],
      },
      {
        field: 'affiliate_type',
        title: t('TRANS_KEY_AFFILIATE_KEY3'),
        options: affiliateTypes(type, country),
      },
      {
        field: 'attribution',
        title: t('MIX_LIST_TITLE5'),
        options: [{ value: 'coupon_attribution', label: t('BRAND_LIST_MENU_TXT3') }],
      },
      {
        field: 'asset_types',
        title: t('MIX_LIST_TITLE6'),
        options: [
          { value: 'product', label: t('BRAND_LIST_MENU_TXT4') },
          { value: 'banner', label: t('BRAND_LIST_MENU_TXT5') },
          { value: 'text_link', label: t('BRAND_LIST_MENU_TXT6') },
          { value: 'coupon', label: t('BRAND_LIST_MENU_TXT7') },
        ],
      },
      {
        field: 'currency',
        title: t('MIX_LIST_TITLE7'),
        options: currenciesToPick(currencies).map(({ id, simple_name }) => ({
          value: id,
          label: simple_name,
        })),
      },
      {
        field: 'pricing_model',
        title: t('MIX_LIST_TITLE9'),
        options: same(['CPS', 'CPA', 'CPC', 'CPL', 'CPX', 'CPM']),
      },
    ] satisfies FilterMenu[]
  ).filter(({ options }) => options.length)
