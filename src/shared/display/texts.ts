import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    AVATAR_PREVIEW: 'Larger picture',
    COMMON_LOADING: 'Loading',
    COMMON_NO_DATA: 'Nothing to show',
    COMMON_SELECT_ALL: 'Select all',
    PANEL_FAILED: "This didn't load",
    PANEL_OFFLINE: 'You are offline',
    PANEL_OFFLINE_HINT: 'It loads as soon as you are connected and try again.',
    PANEL_TRY_AGAIN: 'Try again',
  },
  () => import('./texts.zh'),
)
