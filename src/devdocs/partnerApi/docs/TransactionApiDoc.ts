/*
 * Describes the call that lists transactions with their commission and status. It adds
 * conversion_id to the shared order rows and sample, and offers more filters than the other lists.
 */
import { optionList } from '../apiDoc'
import { docPage } from '../docPage'
import { brandIdRow, commonCodes, listExample, methods, pageRows, periodRows, typeRow } from './common'
import { channelRows, orderRows, sampleOrder } from './orders'

/**
 * Of the channel rows only uid is a filter here; medium_id appears just in the answer.
 */
export default docPage(() => ({
  summary: 'Lists the transactions that your links brought, with their commission and status.',
  path: '/api.php?mod=medium&op=transaction',
  methods,
  isWithAllChannels: true,
  required: periodRows('orders'),
  optional: {
    ...typeRow(),
    ...brandIdRow(),
    order_id: "The brand's order number",
    status: optionList('Filter by status', ['Pending', 'Approved', 'Rejected']),
    uid: channelRows.uid,
    ...pageRows(),
  },
  returned: { conversion_id: 'ID of the transaction', ...orderRows() },
  codes: commonCodes,
  example: listExample([{ conversion_id: '220715083000X41', ...sampleOrder }]),
}))
