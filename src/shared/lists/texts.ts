/*
 * Gives `defineTexts` the English paging texts and a function that imports the Chinese ones.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    LIST_PAGES: 'Pages',
    LIST_PAGE_SIZE: 'Rows a page',
    LIST_PER_PAGE: '{size} a page',
    LIST_RANGE: 'Showing {first} - {last} of {total}',
  },
  () => import('./texts.zh'),
)
