/*
 * Describes the call that lists payments, one record for each. Its sample is computed from five
 * amounts, and the page is built on the record shared with payment detail.
 */
import { APP_CONFIG } from '@/core/settings'
import { docPage } from '../docPage'
import { t } from '../texts'
import { currencyRow, listExample, pageRows, paymentDoc, typeRow } from './common'

/**
 * The place in the list gives the id and the month: index 0 is payment 4101, requested on
 * 2022-04-08, and index 4 is 4105, paid on 2022-08-10. The month has a fixed leading zero, so the
 * list can hold six amounts at most before the dates go wrong.
 */
const payments = ['$20.00', '$148.35', '$96.10', '$310.72', '$57.48'].map((amount, index) => {
  // Even places are bank wires with an invoice; odd ones are Paypal payments with an empty
  // invoice.
  const isWire = index % 2 === 0
  return {
    payment_id: String(4101 + index),
    request_date: `2022-0${index + 4}-08`,
    paid_date: `2022-0${index + 4}-10`,
    invoice: isWire ? `${APP_CONFIG.OSS_HOST}data/invoice/${4101 + index}.pdf` : '',
    amount,
    payment_details: isWire ? 'Harbour Bank 4417' : 'payouts@example.com',
    payment_type: isWire ? 'Bank Wire' : 'Paypal',
    payment_currency: 'USD',
  }
})

/**
 * Only the xml setting is added to the shared list example, so that its XML has the bare form.
 */
export default docPage(() => ({
  ...paymentDoc,
  summary: t('THIS_API_SHOWS_YOUR_PAYMENT_HISTORY'),
  path: '/api.php?mod=medium&op=payment_summary',
  optional: { ...typeRow(), ...pageRows(), ...currencyRow() },
  returned: {
    payment_id: t('TOOLS_API_RETURN_MIXTEXT62'),
    request_date: t('TOOLS_API_RETURN_MIXTEXT63'),
    paid_date: t('TOOLS_API_RETURN_MIXTEXT60'),
    payment_type: t('TOOLS_API_RETURN_MIXTEXT64'),
    payment_details: t('TOOLS_API_RETURN_MIXTEXT65'),
    invoice: t('TOOLS_API_RETURN_MIXTEXT66'),
    amount: t('TOOLS_API_RETURN_MIXTEXT67'),
    ...currencyRow(),
  },
  example: { ...listExample(payments), xml: { isBare: true } },
}))
