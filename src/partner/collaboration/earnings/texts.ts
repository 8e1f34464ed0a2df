/*
 * Binds the earnings texts to their keys through `defineTexts`; callers look them up by key with
 * `t`, so a key renamed here must change there too.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  BRAND: 'Brand',
  BREAD_CAMP: 'Campaign',
  CAMPAIGN_APPLY_STEP1_TEXT12: 'Proposal ID',
  CAMP_CREATE_COMPEN: 'Compensation',
  COMPONENT_CREATIVES_FILTERS_KEY1: 'Date',
  EARNINGS_NONE_HINT: 'What brands pay you for campaign tasks appears here.',
  EARNINGS_TEXT1: 'Earned so far',
  EARNINGS_TEXT2: 'Estimated',
  EARNINGS_TEXT3: 'Free products',
  EARNINGS_TEXT4: 'Earnings',
  GIFT_CARD: 'Gift card',
  PROPOSAL_PRICE: 'Proposal Price',
  TRANS_KEY6: 'Bonus',
})
