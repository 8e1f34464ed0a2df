/*
 * Supplies the building blocks of the documentation pages: description rows, matching sample
 * values, error codes and two partial records that pages spread and then override. What calls t
 * directly or through another row is a function, so its text is looked up at each call; fixed text
 * can be a constant.
 */
import type { PartnerUserInfo } from '@/core/session/records'
import { APP_CONFIG } from '@/core/settings'
import { optionList } from '../apiDoc'
import { t } from '../texts'

const FORM_POST = 'POST application/x-www-form-urlencoded'
/**
 * The form POST is named apart because the datafeed calls list it alone.
 */
export const methods = [FORM_POST, 'POST application/json', 'GET']

/**
 * Spread into the optional rows, because the answer is JSON unless xml is asked for.
 */
export const typeRow = () => ({ type: optionList(t('RETURN_FORMAT'), ['json (default)', 'xml']) })

/**
 * The default text speaks of transactions, so pages that list something else pass their own. It is
 * looked up at each call that leaves the argument out.
 */
export const pageRows = (limit = t('NUMBER_OF_TRANSACTIONS_SHOWN_PER_PAGE')) => ({
  page: t('CURRENT_PAGE_INDEX'),
  limit,
})

export const brandIdRow = () => ({ brand_id: t('MCID_DES2') })
export const brandRows = () => ({ ...brandIdRow(), mcid: t('MCID_DES1'), merchant_name: t('BRAND_NAME') })
export const sampleBrand = { brand_id: '66303', mcid: 'northloom', merchant_name: 'North Loom' }

export const periodRows = (what: string) => ({
  begin_date: `First day of the ${what}. Format: YYYY-MM-DD`,
  end_date: `Last day of the ${what}. Format: YYYY-MM-DD`,
})

export const trackingUrl = (target: string) =>
  `${APP_CONFIG.AFF_HOST}/track/5c1fQm8Zr2Lk?url=${encodeURIComponent(target)}`

/** A first page that holds all there is. */
export const listExample = (list: object[]) => ({
  msg: 'Success',
  data: { total_items: String(list.length), list, page: 1, limit: 100 },
})

/**
 * Whole-number keys are listed in ascending order, so a code that a page adds, such as 1005, comes
 * after 1003.
 */
export const commonCodes = {
  0: 'Success',
  1000: 'Publisher does not exist',
  1001: 'Invalid token',
  1002: 'Call frequency too high',
  1003: 'Missing required parameters or incorrect format',
}

/**
 * A page that gives its own `optional` loses this typeRow and has to spread it again.
 */
export const datafeedDoc = () => ({
  layout: 'datafeed' as const,
  updates: ['<p>V1.0 --- 2022/06/01 --- Add Datafeed API</p>'],
  methods: [FORM_POST],
  optional: typeRow(),
})

const paidPeriod =
  'Paid date period. Format: YYYY-MM-DD(Payment_id or paid_date_begin and paid_date_end are mandatory)'
/**
 * Holds no translated text, so one object serves both payment pages; they spread it and must not
 * change it.
 */
export const paymentDoc = {
  methods,
  required: {
    payment_id: 'Payment id(Payment_id or paid_date_begin and paid_date_end are mandatory)',
    paid_date_begin: paidPeriod,
    paid_date_end: paidPeriod,
  },
  codes: {
    ...commonCodes,
    1005: 'uid can not exceed 200 characters',
    1011: 'The span of start and end date parameter values cannot exceed one hour',
    1012: 'No more than ten requests per minute',
  },
  // Only an empty currency list withholds the field. When the list is missing, the comparison is
  // undefined === 0, which is false, and the field stays.
  withheld: ({ payment_currency_list }: PartnerUserInfo) =>
    payment_currency_list?.length === 0 ? ['payment_currency'] : [],
}
export const currencyRow = () => ({ payment_currency: t('COMMON_CURRENCY_API_DES2') })
