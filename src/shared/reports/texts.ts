/*
 * Gives the reports their English texts by key; the Chinese ones sit behind an import function and
 * load apart from these.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    GROUP: 'Group',
    PERFORMANCE_FILTER_KEY5: 'Channel',
    REPORT_FELL: 'down',
    REPORT_ROSE: 'up',
    REPORT_VS: 'vs',
    ROUTE_BRB_REPORT_KEY3: 'Name or id',
    TABLE_DETAILS: 'Details of {name}',
    TABLE_SELECT: 'Select {name}',
    TOTAL: 'Total',
    TRANS_KEY24: 'Date',
    TRANS_KEY27: 'Publisher',
  },
  () => import('./texts.zh'),
)
