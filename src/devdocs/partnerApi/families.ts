import { t as title } from '../frame/texts'
import { t } from './texts'

/** The pages that share an entry of the menu with this one. The menu leads only to the first of them. */
export const familyOf = (page: unknown) =>
  [
    [
      { name: t('DATAFEED_LIST'), path: 'datafeed_api' },
      { name: t('NAV_TYPE5_7'), path: 'datafeed_amazon_link_api' },
      { name: t('REQUEST_DOWNLOAD'), path: 'datafeed_request_download_api' },
      { name: t('GET_DOWNLOAD_URL'), path: 'datafeed_get_download_url_api' },
    ],
    [
      { name: title('COMMISSION_VALIDATION_API'), path: 'approved_comm_api' },
      { name: title('COMMISSION_DETAILS_API'), path: 'approved_comm_details_api' },
    ],
    [
      { name: title('NAV_TYPE6_1_8'), path: 'payment_summary_api' },
      { name: title('NAV_TYPE6_1_9'), path: 'payment_detail_api' },
    ],
  ].find((pages) => pages.some(({ path }) => path === page))
