/*
 * Builds the columns of the transaction table, in the order in which they are listed. An entry
 * joins a row's key, a text key for the heading and options spread from shared pieces such as
 * figure, hidden, amazon and shops; a text function takes over where a value needs joining or
 * wording. Of the current brand, isAmz sets the date format and brandId decides whether the bonus
 * columns follow at the end.
 */
import { formatMDY } from '@/core/format'
import { useBrandStore } from '@/core/session/brandStore'
import { PERFORMANCE_BONUS_BRAND_IDS } from '@/core/settings'
import { type OrderColumn, column, figure, hidden, orderTime, typeColumn } from '../orders/columns'
import { accSuffix } from '../orders/rows'
import { wordFor } from '../orders/words'
import { deviceName } from '../performance/reportDefinitions'
import { t } from '../texts'
import { attributions } from './definitions'

const amazon: Partial<OrderColumn> = { merchantType: ['amz'] }
const shops: Partial<OrderColumn> = { merchantType: ['dtc', 'wmt'] }

/**
 * Labels two kinds more than the affiliate_type filter offers; adding them to attributions itself
 * would make them filter choices too.
 */
const attributionLabels = {
  ...attributions,
  amazon_associate: 'TRANS_KEY_AFFILIATE_KEY1',
  amazon_sp_api: 'TRANS_KEY_AFFILIATE_KEY4',
} as const
const customerLabels = { 0: 'REPORT_EXISTING', 1: 'TRANS_KEY4' } as const

/**
 * The caller converts brandId with Number because includes compares strictly: '12' would never
 * match 12 in the list.
 */
const bonusColumns = () => [
  column('performance_bonus', 'TRANS_TH_KEY1', figure),
  column('performance_bonus_fee', 'TRANS_TH_KEY2', figure),
  column('performance_bonus_total', 'TRANS_TH_KEY3', figure),
]

export function transactionColumns(): OrderColumn[] {
  // Copies both values at the time of the call, so a change of brand shows only in columns built
  // anew.
  const { brandId, isAmz } = useBrandStore()
  return [
    // The blank keeps the table from writing a dash.
    column('oid', 'TRANS_TH_OID', { text: (row) => (row.sku_list ? row.oid : ' ') }),
    column('trans_time', 'TRANS_TH_DATE', orderTime('trans_time', isAmz ? formatMDY : undefined)),
    column('item', 'TRANS_KEY35', { ...figure, ...shops }),
    column('quantity', 'TRANS_KEY66', figure),
    column('sku_id', 'TRANS_TH_SKU'),
    column('amount', 'TRANS_TH_SALE_AMOUNT', {
      ...figure,
      // Stands after figure so that it wins over any text there. A missing amount gives an empty
      // string before the suffix, not the word undefined.
      text: (row) => `${row.amount ?? ''}${accSuffix(row)}`,
    }),
    column('norm_id', 'TRANS_TH_COMM_ID'),
    column('medium_commission', 'TRANS_TH_COMM', figure),
    column('channel_name', 'TRANS_TH_PUB_NAME_1'),
    column('channel_url', 'TRANS_TH_CURL'),
    column('publisher_name', 'TRANS_TH_PUB_NAME', {
      // Without a name the falsy value itself is returned, so no lone id appears in brackets.
      text: ({ publisher_name, userid }) => publisher_name && `${publisher_name}（${userid})`,
    }),
    column('acc_creator_name', 'TRANS_TH_ACC_CREATOR_NAME', { ...amazon, ...hidden }),
    column('acc_campaign_id', 'ROUTE_CAMP_ACC_KEY32', { ...amazon, ...hidden }),
    column('acc_campaign_name', 'CAMPAIGN_NAME', { ...amazon, ...hidden }),
    column('partner_group', 'GROUP', {
      ...hidden,
      text: ({ partner_group: group }) => (group?.is_default ? `${group.name}(${group.id})` : ''),
    }),
    column('promo_code', 'PRODUCTS_MENU_TITLE_ADD_1_1', amazon),
    column('couponcode', 'TRANS_TH_COUPON', shops),
    column('promotion_method', 'TRANS_TH_METHOD', hidden),
    column('device', 'TRANS_TH_DEVICE', { ...hidden, text: ({ device }) => deviceName(device) }),
    column('customer_country', 'TRANS_TH_PUB_COUNTRY', hidden),
    column('amazon_shop_country', 'COUNTRY', { ...amazon, ...hidden }),
    column('amazon_product_brand', 'TRANS_KEY67', { ...amazon, ...hidden }),
    column('affiliate_type', 'TRANS_KEY_AFFILIATE_KEY3', {
      merchantType: ['amz', 'wmt'],
      text: (row) => wordFor(attributionLabels, row.affiliate_type),
    }),
    column('sub_affiliate_name', 'TRANS_TH_SUB_NAME', amazon),
    column('sub_affiliate_url', 'TRANS_TH_SUB_URL', amazon),
    column('is_new_customer', 'TRANS_TH_CUS_TYPE', {
      ...hidden,
      // String turns 0 and 1 into the keys of customerLabels; a missing value becomes 'undefined',
      // which has no label there, and an empty result falls through to the REPORT_NA text.
      text: (row) => wordFor(customerLabels, String(row.is_new_customer)) || t('REPORT_NA'),
    }),
    typeColumn(),
    column('local_profit', 'TRANS_TH_FEE', figure),
    column('total_spend', 'TRANS_TH_SPEND', figure),
    column('ori_uid', 'TRANS_TH_UID', hidden),
    ...['tag', 'tag2', 'tag3', 'tag4', 'tag5'].map((key, place) => ({
      key,
      label: `${t('COMMON_UID')}${place + 1}`,
      ...hidden,
    })),
    column('click_time', 'TRANS_TH_CLICK_TIME', { merchantType: ['dtc'], ...orderTime('click_time') }),
    ...(PERFORMANCE_BONUS_BRAND_IDS.includes(Number(brandId)) ? bonusColumns() : []),
  ]
}
