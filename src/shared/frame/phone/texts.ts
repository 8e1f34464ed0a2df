/*
 * Holds the words of the phone's frame, in English here and in Chinese behind a dynamic import,
 * which keeps those out of this module.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    APP_MENU: 'Main menu',
    APP_OPEN_OUTSIDE: 'Open in the browser',
    APP_REFRESHING: 'Loading what is new',
    APP_RELOAD: 'Load the page anew',
    APP_SAVE_PICTURE: 'Save to Photos',
    APP_SAVING_PICTURE: 'Saving...',
    APP_TAB_MORE: 'More',
    APP_UNREAD: '{title}, {count} unread',
    ID: 'ID',
  },
  () => import('./texts.zh'),
)
