import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    COMPONENT_HEADER_KEY1: 'You have no exports yet',
    DOWNLOAD_BUSY: 'Sorry, server is busy. please try later.',
    DOWNLOAD_DELETE: 'Delete {title}',
    DOWNLOAD_NEWS: 'Downloads, with new files',
    DOWNLOAD_STATE: 'is {state}.',
  },
  () => import('./texts.zh'),
)
