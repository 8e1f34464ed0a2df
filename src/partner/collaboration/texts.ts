import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  COLLAB_NAV: 'Collaboration',
  COLLAB_PROPOSAL_DETAIL: 'Proposal Details',
  COLLAB_SIGN_CONTRACT: 'Sign Contract',
})
