/*
 * Holds the English text and loads the Chinese table through a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({ COMMON_VIEW_MORE: 'View more' }, () => import('./texts.zh'))
