import { defineTexts } from '@/core/i18n/texts'

/** What brands can do with a partner. */
export const t = defineTexts(
  {
    BONUS: 'Bonus',
    BREAD_MESSAGE: 'Message',
    COMMON_UNFOLLOW: 'Unfollow',
    COMPONENT_PUBLISHER_BENLIST_KEY1: 'Invite',
    COMPONENT_PUBLISHER_BENLIST_KEY2: 'Message',
    COMPONENT_PUBLISHER_BENLIST_KEY3: 'Following',
    COMPONENT_PUBLISHER_BENLIST_KEY4: 'Follow',
    COMPONENT_PUBLISHER_BENLIST_KEY5: 'Bonus',
    COMPONENT_PUBLISHER_BENLIST_KEY6: 'Take back',
    COMPONENT_PUBLISHER_BENLIST_KEY7: 'Remove',
    PARTNER_DECLINE_HINT: 'They may apply again later.',
    PARTNER_DECLINE_TITLE: 'Decline 1 application? | Decline {count} applications?',
    PARTNER_MORE: 'More',
    PARTNER_NOTE_CANCEL: 'Cancel',
    PARTNER_NOTE_DECLINE: 'Decline',
    PARTNER_PUBLISHER_KEY105: 'Their links stop working, and new orders earn them nothing.',
    PARTNER_PUBLISHER_KEY106: 'They are again what they were before, and their links work.',
    PARTNER_PUBLISHER_KEY107: 'Remove from your programme?',
    PARTNER_PUBLISHER_KEY108: 'Take this influencer back?',
    PARTNER_PUBLISHER_KEY109:
      'This counts for all their accounts. You can take them back at any time, on their own page.',
    PARTNER_PUBLISHER_KEY110: 'This counts for all their accounts.',
    PARTNER_PUBLISHER_KEY22: 'Remove this partner? | Remove {count} partners?',
    PARTNER_PUBLISHER_KEY23: 'Take this partner back? | Take {count} partners back?',
    PARTNER_PUBLISHER_KEY24:
      'Their links stop working, and new orders earn them nothing. You can take them back at any time, on their own page.',
    PARTNER_PUBLISHER_KEY25: 'They are again what they were before, and their links work.',
    PARTNER_PUBLISHER_KEY26: '{0}: separate channels',
    PARTNER_PUBLISHER_KEY27: '{0}: one account for all channels',
    PARTNER_PUBLISHER_KEY28:
      'Only the chosen channels are {0}. Other channels of the same partner stay as they are.',
    PARTNER_PUBLISHER_KEY29: 'All channels of the partner are {0}.',
    PARTNER_PUBLISHER_KEY30: 'removed',
    PARTNER_PUBLISHER_KEY31: 'taken back',
    PARTNER_REMOVED_OF: '{done} of {total} removed',
    SUCCESS: 'Done',
  },
  () => import('./texts.zh'),
)
