/*
 * Holds the prompt to choose dates, with Chinese behind a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({ DATES_CHOOSE: 'Choose dates' }, () => import('./texts.zh'))
