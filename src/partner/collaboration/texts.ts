/*
 * Defines the English words for the collaboration pages and exports the `t` that serves them by
 * key.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  COLLAB_CLEAR_FILTERS: 'Clear filters',
  COLLAB_NAV: 'Collaboration',
  COLLAB_NO_MATCH: 'Nothing matches',
  COLLAB_PROPOSAL_DETAIL: 'Proposal Details',
  COLLAB_SIGN_CONTRACT: 'Sign Contract',
})
