/*
 * Defines the charts' English texts and how to load the Chinese ones, which are imported only once
 * the loader is called. The names in braces are filled in by callers and must stay the same in
 * both languages.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    ACC_V3_KEY24: 'Joined',
    CAMP_CREATE_PREVIOUS: 'Previous',
    CHART_EMPTY: 'Nothing in these days',
    CHART_MISSING: "The chart didn't load",
    CHART_NO_SHARES: 'Nothing to show yet',
    CHART_SUMMARY: '{title}, {first} to {last}: lowest {low}, highest {high}',
    COMPONENT_PIECHART_KEY1: 'Visits',
    COMPONENT_PIECHART_KEY2: 'a month',
    REPORT_CHART_COLLAPSE: 'Hide chart',
    REPORT_CHART_CURRENT_PERIOD: 'This period',
    REPORT_CHART_EXPAND: 'Show chart',
    REPORT_CHART_HIDDEN_HINT: 'The chart is hidden',
  },
  () => import('./texts.zh'),
)
