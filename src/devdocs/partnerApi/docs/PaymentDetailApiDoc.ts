/*
 * Describes the call that lists the single commissions inside payments. It starts from the record
 * shared with the payment summary, which brings the required rows, the codes and the rule for
 * withheld fields.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import { brandIdRow, currencyRow, pageRows, paymentDoc, sampleBrand, typeRow } from './common'

/**
 * The sample records differ only in id, amount and sign_id. payment_id 4105 and its paid_date are
 * those of the last payment in the summary's sample, so the two pages tell one story.
 */
const commission = (id: string, amount: string, sign_id: string) => ({
  id,
  brand_id: sampleBrand.brand_id,
  mcid: sampleBrand.mcid,
  m_id: sampleBrand.brand_id,
  amount,
  validation_date: '2022-08-03',
  type: 'Commission',
  note: 'July, 2022',
  settlement_id: '7be04c19a2d85f3620220803',
  merchant_name: sampleBrand.merchant_name,
  date: '',
  payment_id: '4105',
  paid_date: '2022-08-10',
  sign_id,
  payment_currency: 'USD',
})
/**
 * The amounts add up to $17.74, the settlement shown on the commission validation page.
 */
const list = [
  commission('90211', '$5.14', '3f9a1c7e5b2d48f0a6c3e1d97b5f2a84'),
  commission('90212', '$12.60', 'c81d4e2f7a9b3056e8f1a2c4d6b70935'),
]
/**
 * Shared by both ends of the period, whose descriptions are the same.
 */
const validationPeriod = 'Validation date period. Format: YYYY-MM-DD'

/**
 * The example is written out because it shows the first page of several: 6 items at 2 a page.
 * listExample would give a total of 2 and a limit of 100.
 */
export default docPage(() => ({
  ...paymentDoc,
  summary: t('THIS_API_SHOWS_YOUR_DETAILED_PAYMENT'),
  path: '/api.php?mod=medium&op=payment_detail',
  optional: {
    ...typeRow(),
    validation_date_begin: validationPeriod,
    validation_date_end: validationPeriod,
    ...pageRows(),
    ...currencyRow(),
  },
  returned: {
    ...brandIdRow(),
    mcid: t('MCID_DES1'),
    m_id: t('MCID_DES3'),
    amount: t('TOOLS_API_RETURN_MIXTEXT54'),
    validation_date: t('TOOLS_API_RETURN_MIXTEXT55'),
    type: t('TOOLS_API_RETURN_MIXTEXT56'),
    note: t('TOOLS_API_RETURN_MIXTEXT57'),
    settlement_id: t('TOOLS_API_RETURN_MIXTEXT58'),
    merchant_name: t('TOOLS_API_RETURN_MIXTEXT61'),
    payment_id: t('TOOLS_API_RETURN_MIXTEXT59'),
    paid_date: t('TOOLS_API_RETURN_MIXTEXT60'),
    sign_id: t('TOOLS_SIGNID_DES'),
    ...currencyRow(),
  },
  example: { msg: 'Success', data: { total_items: '6', list, page: 1, limit: 2 }, xml: { isBare: true } },
}))
