/*
 * Describes the call that trades the id of a requested download for the file's URL and status. The
 * sample file 371.csv matches the id 371 that the request page answers with.
 */
import { APP_CONFIG } from '@/core/settings'
import { docPage } from '../docPage'
import { datafeedDoc } from './common'

export default docPage(() => ({
  ...datafeedDoc(),
  path: '/api.php?mod=datafeed&op=get_download_url',
  required: { id: 'id from Request Download' },
  returned: { url: 'File URL', status: 'One of OK,FAIL,PENDING' },
  example: {
    msg: 'success',
    data: { url: `${APP_CONFIG.OSS_HOST}data/datafeed/371.csv`, status: 'PENDING' },
  },
}))
