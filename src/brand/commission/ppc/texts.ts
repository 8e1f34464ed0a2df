/*
 * Holds the wording of the page for keyword restrictions: its introduction, table, form and
 * question before deletion. The English table is at hand at once, the other is imported when its
 * function is called.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * KEY1 and KEY2 of `TOOLS_RPCRESTRICTIONRULES` are two halves of one sentence, so they need to be
 * shown together and reworded together. Keyword, Note and Status each stand under two keys; a new
 * wording for one leaves the other as it was.
 */
export const t = defineTexts(
  {
    BREAD_PPC_REST_RULES: 'PPC restrictions',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY1: 'Add',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY2: 'Keyword',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY3: "A keyword can't be only blanks",
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY4: 'Note',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY5: 'Status',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY6:
      'Partners may bid on an allowed keyword, and not on a disallowed one.',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY7: 'Cancel',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY8: 'Delete this keyword?',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY9: 'Partners will no longer see it among your restrictions.',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY10: 'Delete',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY11: 'Save',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY13: 'Keyword',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY14: 'Note',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY15: 'Status',
    MODAL_TOOLS_RPCRESTRICTIONRULES_KEY16: 'Actions',
    PPC_ENTER_KEYWORD: 'Please enter a keyword',
    PPC_MORE: 'more',
    PPC_NONE_HINT: 'Begin with the name of your brand, so that no partner bids against you.',
    PPC_RETRACT: 'retract',
    PPC_SUCCESS: 'Success',
    TOOLS_RPCRESTRICTIONRULES_KEY1:
      'Say which keywords partners may bid on in search advertising. These rules add to your',
    TOOLS_RPCRESTRICTIONRULES_KEY2: 'programme agreement.',
    TOOLS_RPCRESTRICTIONRULES_KEY3: 'Partners read them with the terms of your programme.',
    TOOLS_RPCRESTRICTIONRULES_KEY4: 'Add keyword',
    TOOLS_RPCRESTRICTIONRULES_KEY5: 'Allowed',
    TOOLS_RPCRESTRICTIONRULES_KEY6: 'Disallowed',
  },
  () => import('./texts.zh'),
)
