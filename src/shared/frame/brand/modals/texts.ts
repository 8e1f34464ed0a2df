/*
 * Holds the English words of the invitation and bonus dialogs by key; the Chinese ones sit behind
 * a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * Handing over a function instead of a second table keeps the Chinese texts out of the code that
 * loads with the dialogs.
 */
export const t = defineTexts(
  {
    BONUS_REMARK_HINT: 'Required',
    CAMP_INFLUENCER_KEY14: 'Enter an amount above 0',
    COMPONENT_COMMON_MODAL_KEY1: 'What is the invitation for?',
    COMPONENT_COMMON_MODAL_KEY1_1: 'Invite to work together',
    COMPONENT_COMMON_MODAL_KEY2: 'Affiliate programme',
    COMPONENT_COMMON_MODAL_KEY3: 'Campaign',
    COMPONENT_COMMON_MODAL_KEY4: 'Give a bonus',
    COMPONENT_COMMON_MODAL_KEY5: 'Amount',
    COMPONENT_COMMON_MODAL_KEY6: 'Remark',
    COMPONENT_COMMON_MODAL_KEY7: 'Go to payment',
    COMPONENT_COMMON_MODAL_KEY9: 'Write what the bonus is for',
    COMPONENT_PUBLISHER_BENLIST_KEY1: 'Invite',
    NEWSLETTER_SENTBOC_ADD_KEY4: 'To',
  },
  () => import('./texts.zh'),
)
