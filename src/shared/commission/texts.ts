/*
 * Holds the English texts of performance bonuses and gives `t` to read them, with the Chinese ones
 * behind a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * Placeholders are filled by position: `t('BONUS_SHARE', ['10'])` gives "10% of sale amount".
 */
export const t = defineTexts(
  {
    BONUS_FORM_TEXT1: 'Performance bonus',
    BONUS_ORDERS: 'orders',
    BONUS_SHARE: '{0}% of sale amount',
    BONUS_TABLE_INFORMATION: 'Extra commission {2} by {0} {1}',
    BONUS_TABLE_TITLE1: 'Reached',
    BONUS_TABLE_TITLE2: 'Bonus',
    BONUS_TIER_UNIT2_1: 'per month',
    BONUS_TIER_UNIT2_2: 'in total',
    BONUS_TIER_UNIT3_1: 'for each order',
    BONUS_TIER_UNIT3_2: 'for each order past the tier',
    BONUS_TIER_UNIT4_1: 'sales amount',
    BONUS_TIER_UNIT4_2: 'number of orders',
  },
  () => import('./texts.zh'),
)
