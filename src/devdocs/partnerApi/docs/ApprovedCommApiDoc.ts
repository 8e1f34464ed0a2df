/*
 * Describes the call that lists validated commission, with its rows and codes taken mostly from
 * the shared builders. The sample settlement is the one whose two commissions the payment detail
 * page shows: $5.14 + $12.60 = $17.74. A change to one of these samples has to be carried to the
 * other.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import {
  brandIdRow,
  brandRows,
  commonCodes,
  listExample,
  methods,
  pageRows,
  periodRows,
  sampleBrand,
  typeRow,
} from './common'

export default docPage(() => ({
  summary: 'Lists the commission that brands have validated, one record for each settlement.',
  path: '/api.php?mod=medium&op=commission_validation',
  methods,
  required: periodRows('validations'),
  optional: { ...typeRow(), ...brandIdRow(), ...pageRows('Settlements per page') },
  returned: {
    settlement_id: t('TOOLS_API_RETURN_MIXTEXT58'),
    ...brandRows(),
    amount: t('TOOLS_API_RETURN_MIXTEXT54'),
    validation_date: t('TOOLS_API_RETURN_MIXTEXT55'),
    type: t('TOOLS_API_RETURN_MIXTEXT56'),
    note: t('TOOLS_API_RETURN_MIXTEXT57'),
  },
  codes: commonCodes,
  example: listExample([
    {
      settlement_id: '7be04c19a2d85f3620220803',
      ...sampleBrand,
      amount: '$17.74',
      validation_date: '2022-08-03',
      type: 'Commission',
      note: 'July, 2022',
    },
  ]),
}))
