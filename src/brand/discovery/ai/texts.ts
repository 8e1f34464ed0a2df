/*
 * Holds the English wording of the AI search and exports `t` to read it by key; the Chinese module
 * is imported on demand. {percent} and {keywords} are filled in by the caller.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    AI_SEARCH_AI_MATCH_SCORE: '{percent}% match',
    AI_SEARCH_AI_PICK: 'AI pick',
    AI_SEARCH_AI_SEARCH: 'AI search',
    AI_SEARCH_ANALYSIS_COMPLETE: 'Analysis complete',
    AI_SEARCH_ANALYZING: 'Working on your question',
    AI_SEARCH_ERROR: 'The search ran into a problem. Try again.',
    AI_SEARCH_FAILED: 'The search did not get through. Try again.',
    AI_SEARCH_FORGET: 'Delete “{keywords}”',
    AI_SEARCH_NORMAL_SEARCH: 'Normal search',
    AI_SEARCH_RECENT_HISTORY: 'Recent searches',
    AI_SEARCH_SEARCH: 'Search',
    AI_SEARCH_SKIP_THINKING: 'Skip',
    AI_SEARCH_TRY_EXAMPLES: 'Try',
  },
  () => import('./texts.zh'),
)
