/*
 * English texts by key for the account pages; those of texts.zh load through a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    ACCOUNT_DETAIL_SETTING_KEY6: 'Cancel',
    ACCOUNT_DETAIL_SETTING_KEY7: 'Save',
    APP_EDIT_NOT_SUPPORTED: 'This can only be edited on a wide screen',
    COMMON_NO_AUTH: 'You do not have permission for this',
    MODAL_ACCOUNT_DETAILS_EDIT_KEY29: 'open a ticket',
    SETTINGS_DUE: 'Still to do',
  },
  () => import('./texts.zh'),
)
