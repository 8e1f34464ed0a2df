/*
 * English texts of the tour, with the Chinese ones imported separately.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    COMMON_FINISH: 'Finish',
    SIGNUP_BTN2: 'Skip',
    TOUR_FINDING: 'Finding...',
    TOUR_NAME: 'Guided tour',
  },
  () => import('./texts.zh'),
)
