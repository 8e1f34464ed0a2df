/*
 * Holds the default wording of the commission texts by key, and loads the Chinese wording through
 * a dynamic import. Placeholders such as `{name}` must match in both.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BREAD_COMMISSION_RULES: 'Commission rules',
    BREAD_TOOLS: 'Tools',
    COMMISSION_BULK_KEY1: 'Upload history',
    COMMISSION_BULK_KEY2: 'Bulk commissions',
    COMMISSION_EXPIRE: 'Expire',
    COMMISSION_EXPIRE_HINT: "It ends at once, and can't be started again.",
    COMMISSION_EXPIRE_TITLE: 'Expire “{name}”?',
    MODAL_TOOLS_RULES_KEY6: 'Choose a unit',
  },
  () => import('./texts.zh'),
)
