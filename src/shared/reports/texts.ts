import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    REPORT_FELL: 'down',
    REPORT_ROSE: 'up',
    REPORT_VS: 'vs',
  },
  () => import('./texts.zh'),
)
