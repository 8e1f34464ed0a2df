import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BREAD_COMMISSION_RULES: 'Commission rules',
    BREAD_TOOLS: 'Tools',
    COMMISSION_BULK_KEY1: 'Upload history',
    COMMISSION_BULK_KEY2: 'Bulk commissions',
    MODAL_TOOLS_RULES_KEY6: 'Choose a unit',
  },
  () => import('./texts.zh'),
)
