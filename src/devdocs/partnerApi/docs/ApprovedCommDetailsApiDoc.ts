/*
 * Describes the call that opens up one settlement: the settlement_id returned by the validation
 * call is what this one requires. Its records are the shared order rows with a validation_date
 * added.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import { commonCodes, listExample, methods, pageRows, typeRow } from './common'
import { orderRows, sampleOrder } from './orders'

export default docPage(() => ({
  summary: 'Lists the transactions that one settlement holds.',
  path: '/api.php?mod=medium&op=commission_details',
  methods,
  required: { settlement_id: t('TOOLS_API_RETURN_MIXTEXT58') },
  optional: { ...typeRow(), ...pageRows() },
  returned: { ...orderRows(), validation_date: t('TOOLS_API_RETURN_MIXTEXT55') },
  codes: commonCodes,
  example: listExample([{ ...sampleOrder, validation_date: '2022-08-03' }]),
}))
