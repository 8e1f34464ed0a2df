/*
 * Holds the English texts of the commission history and gives them out by key through `t`. Names
 * in braces, such as {first} and {last}, are slots, so they must match what callers fill in.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  RATE_BASE: 'Base commission',
  RATE_BRAND_ID: 'ID: {id}',
  RATE_CHANNEL: 'Channel ID:',
  RATE_CHOOSE_BRANDS: 'Choose brands to see how their rates have changed.',
  RATE_FELL: 'down',
  RATE_HISTORY: 'Commission from {first}% to {last}%',
  RATE_NAME: 'Rate:',
  RATE_ROSE: 'up',
  RATE_SPECIAL: 'Special commission',
  RATE_TIME: 'Time:',
  ROUTE_AMAZON_CIMMISSION_KEY1: 'Commission history',
  ROUTE_AMAZON_CIMMISSION_KEY2: 'Channel',
  ROUTE_AMAZON_CIMMISSION_KEY4: 'No commission history to show',
  ROUTE_AMAZON_CIMMISSION_KEY5: 'The dates choose which stretch of the history is drawn.',
  ROUTE_AMAZON_REPORT_KEY41: 'No data',
})
