/*
 * Holds the wording for private rates, in English here and in Chinese behind a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * `{0}` in `RATES_OF_RULE` marks where a value is filled in, so a new wording has to keep it.
 */
export const t = defineTexts(
  {
    RATES_ADD: 'Add Private Publisher',
    RATES_ALTER: 'Alter Private Publisher',
    RATES_COMMISSION: 'Commission',
    RATES_ID: 'Publisher ID',
    RATES_IMPORT: 'Import from Excel',
    RATES_NAME: 'Publisher Name',
    RATES_NONE: 'No private rates yet',
    RATES_NONE_HINT: 'Give a publisher a rate of its own, whatever the rule pays all others.',
    RATES_OF_RULE: 'Private rates of rule {0}',
    RATES_RATE: 'Commission Rate',
    RATES_REMOVE: 'Remove',
    RATES_SELECT: 'Select publisher',
    RATES_SURE: 'Are you sure you want to remove this private media?',
    RATES_UPDATED: 'Update Time',
  },
  () => import('./texts.zh'),
)
