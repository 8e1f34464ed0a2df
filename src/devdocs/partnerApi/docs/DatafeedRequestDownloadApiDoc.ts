/*
 * Describes the call that requests a brand's file and answers with its id.
 */
import { docPage } from '../docPage'
import { brandIdRow, datafeedDoc } from './common'

export default docPage(() => ({
  ...datafeedDoc(),
  path: '/api.php?mod=datafeed&op=request_download',
  required: brandIdRow(),
  example: { msg: 'success', data: { id: 371 } },
}))
