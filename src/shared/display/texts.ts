import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    ACCOUNT_PERMISSION_KEY3: 'Full access',
    ACCOUNT_PERMISSION_KEY4: 'Partial access',
    ALL_COPY: 'Copy',
    ALL_COPY_FAILED: 'Your browser did not allow copying. Select the text and copy it yourself.',
    ALL_COPY_SUCCESS: 'Copied',
    AVATAR_PREVIEW: 'Larger picture',
    PANEL_FAILED: "This didn't load",
    PANEL_OFFLINE: 'You are offline',
    PANEL_OFFLINE_HINT: 'Try again once you are connected.',
  },
  () => import('./texts.zh'),
)
