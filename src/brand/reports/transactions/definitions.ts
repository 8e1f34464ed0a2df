/*
 * Describes the filters of the transaction report in one table: title, choices, the brand types a
 * filter suits and whether it takes one value. The keys of that table serve as query names and
 * request names alike. selectedBrandTypes works out the types from the chosen brands;
 * transactionFilterDefinitions keeps the filters that suit them and fills in their choices from
 * the store, from fixed words or from a list page.
 */
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'
import { groupChoices } from '@/shared/reports/filters'
import type { FilterDefinition } from '../filters/filterValues'
import {
  channelTypeOptions,
  countryOptions,
  deviceOptions,
  transactionCategoryOptions,
  transactionStatusOptions,
  worded,
} from '../filters/options'
import type { BrandType } from '../orders/columns'
import { type ReportText, t } from '../texts'
import type { TransactionListPage, TransactionMetric } from './transactions.api'

export const transactionMetricCards: Record<TransactionMetric, ReportText> = {
  transactions: 'TRANS_KEY31',
  quantities: 'QUANTITY',
  sales: 'SALES',
  commissions: 'DETAILS_TAP3',
  network_fee: 'TRANS_TH_FEE',
  total_spend: 'TRANS_TH_SPEND',
}

/**
 * A brand marked mixed counts as two types; a mark that is not listed here adds none.
 */
const typesOf: Record<string, BrandType[]> = {
  amazon: ['amz'],
  dtc: ['dtc'],
  walmart: ['wmt'],
  mixed: ['dtc', 'amz'],
}

/** The types of the chosen brands, or of all; while none is known, every type counts. */
export function selectedBrandTypes(merchantIds: Id[]): BrandType[] {
  // An empty choice means all brands, so merchantIds then limits nothing. Brands marked 'none' are
  // gone before the result is checked for being empty below.
  const brands = useBrandStore().merchants.filter(
    ({ m_id, direct_brand_type }) =>
      direct_brand_type !== 'none' && (!merchantIds.length || merchantIds.some((id) => sameId(id, m_id))),
  )
  const present = brands.flatMap(({ direct_brand_type = '' }) => typesOf[direct_brand_type] ?? [])
  // Filtering a fixed tuple gives each type once and in the same order, whatever the order of the
  // brands: a mixed and an amazon brand yield ['amz', 'dtc']. If brands are found but none has a
  // listed mark, the result is empty.
  return (['amz', 'dtc', 'wmt'] as const).filter((type) => !brands.length || present.includes(type))
}

/**
 * A filter without merchantType suits every brand. One that has it needs a single type in common:
 * ['dtc', 'wmt'] is offered to ['amz', 'dtc'] but not to ['amz'].
 */
export const offeredTo =
  (types: BrandType[]) =>
  ({ merchantType }: { merchantType?: BrandType[] }) =>
    merchantType?.some((type) => types.includes(type)) ?? true

export const attributions = {
  amazon_attribution: 'TRANS_KEY_AFFILIATE_KEY2',
  amazon_associate_amazon_creator_connection: 'TRANS_KEY_AFFILIATE_ACC_CREATOR',
  walmart_attribution: 'TRANS_KEY_AFFILIATE_WALMART_ATTRIBUTION',
  walmart_associate: 'TRANS_KEY_AFFILIATE_WALMART_ASSOCIATE',
  amazon_cpc: 'TRANS_KEY_AFFILIATE_AMAZON_CPC',
} as const

/**
 * Options are functions so that labels and the store's groups are read when the definitions are
 * built, not when the module loads. The page may lack any part, so a function that reads it needs
 * a fallback.
 */
interface Filter extends Pick<FilterDefinition, 'searchable' | 'multiple' | 'linkOnly'> {
  title: ReportText
  options: (page: Partial<TransactionListPage>) => FilterDefinition['options']
  merchantType?: BrandType[]
}

/** A filter that only links set. It has one value, and no options that would name it. */
const oneLinked = (title: ReportText): Filter => ({
  title,
  linkOnly: true,
  multiple: false,
  options: () => [],
})

const itself = (value: Id) => ({ value, label: String(value) })

const filters: Record<string, Filter> = {
  trans_status: { title: 'TRANS_KEY25', options: transactionStatusOptions },
  trans_sku_status: {
    title: 'TRANS_KEY65',
    merchantType: ['dtc', 'wmt'],
    options: () => transactionStatusOptions().filter(({ value }) => value !== 'mixed'),
  },
  partner_group: {
    title: 'GROUP',
    searchable: true,
    options: () => groupChoices(useBrandStore().accountDetails.group_list),
  },
  transaction_category: {
    title: 'PERFORMANCE_FILTER_TRANSACTION_CATEGORY',
    options: transactionCategoryOptions,
  },
  partner_id: {
    title: 'TRANS_KEY27',
    searchable: true,
    options: ({ partners }) =>
      (partners ?? []).map(({ uid, nickname }) => ({ value: uid, label: `${nickname} (${uid})` })),
  },
  partner_channel_id: {
    title: 'PERFORMANCE_CHANNEL',
    searchable: true,
    options: ({ mediums }) =>
      (mediums ?? []).map(({ id, title }) => ({ value: id, label: `${title || '-'} (${id})` })),
  },
  trans_norm_id: {
    title: 'TRANS_KEY29',
    options: ({ norms }) => Object.values(norms ?? {}).map(({ id }) => itself(id)),
  },
  amazon_shop_country: {
    title: 'COUNTRY',
    merchantType: ['amz'],
    searchable: true,
    options: (page) =>
      (page.amazon_shop_countries ?? []).map(({ code, domain }) => ({
        value: code,
        label: `${code} ${domain}`,
      })),
  },
  amazon_product_brand: {
    title: 'TRANS_KEY67',
    merchantType: ['amz'],
    options: (page) => (page.amazon_product_brands ?? []).map(itself),
  },
  affiliate_type: {
    title: 'TRANS_KEY_AFFILIATE_KEY3',
    merchantType: ['amz', 'wmt'],
    options: () => worded(attributions),
  },
  trans_comm_adj: {
    title: 'AMAZON_PROMO_V2_KEY_COMM_ADJUSTMENT',
    multiple: false,
    // Integer-like keys are enumerated in ascending order however the literal is written, so the
    // reversal is what puts 1 ahead of 0.
    options: () => worded({ 0: 'AMAZON_PROMO_V2_KEY_NO', 1: 'AMAZON_PROMO_V2_KEY_YES' }).reverse(),
  },
  payment_id: oneLinked('CONPONENT_BILL_MODAL_KEY6'),
  pre_payment_id: oneLinked('REPORT_PREPAYMENT'),
  performance_bonus_type_id: oneLinked('TRANS_TH_KEY1'),
  acc_upload_id: oneLinked('REPORT_UPLOAD'),
  trans_tag: oneLinked('REPORT_TAG'),
  custom_group: {
    title: 'GROUP',
    linkOnly: true,
    options: () => groupChoices(useBrandStore().accountDetails.group_list),
  },
  partner_channel_type: {
    title: 'PERFORMANCE_CHANNEL_TYPE',
    linkOnly: true,
    options: channelTypeOptions,
  },
  trans_client_device: { title: 'DEVICE', linkOnly: true, options: deviceOptions },
  partner_location: { title: 'PERFORMANCE_PUB_LOC', linkOnly: true, options: countryOptions },
}

/**
 * Takes in link-only filters and those for other brand types; the latter are dropped later, by
 * offered in useTransactions.
 */
export const filterKeys = Object.keys(filters)
/** Requests take one value for it, not a list. */
export const isSingle = (key: string) => filters[key]?.multiple === false

/**
 * Without a page, the choices drawn from one are empty but the keys are complete, which is enough
 * for a caller that wants only keys. merchantType and the flags pass through in rest.
 */
export const transactionFilterDefinitions = (
  types: BrandType[],
  page: Partial<TransactionListPage> = {},
): FilterDefinition[] =>
  Object.entries(filters)
    .filter(([, filter]) => offeredTo(types)(filter))
    .map(([key, { title, options, ...rest }]) => ({
      ...rest,
      key,
      label: t(title),
      options: options(page),
    }))
