import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    AVATAR_PREVIEW: 'Larger picture',
    PANEL_FAILED: "This didn't load",
    PANEL_OFFLINE: 'You are offline',
    PANEL_OFFLINE_HINT: 'Try again once you are connected.',
    PANEL_TRY_AGAIN: 'Try again',
  },
  () => import('./texts.zh'),
)
