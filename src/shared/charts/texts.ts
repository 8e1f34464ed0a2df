import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CHART_EMPTY: 'Nothing in these days',
    CHART_MISSING: "The chart didn't load",
    CHART_NO_SHARES: 'Nothing to show yet',
    CHART_SUMMARY: '{title}, {first} to {last}: lowest {low}, highest {high}',
    COMPONENT_PIECHART_KEY1: 'Visits',
    COMPONENT_PIECHART_KEY2: 'a month',
  },
  () => import('./texts.zh'),
)
