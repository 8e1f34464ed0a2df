/*
 * Holds the words for title keys that the partner's phone shell uses beside those of the menu. The
 * shell asks this table before menuText, so a key added here wins over the same key there. With no
 * loader for a second language, these words are the only ones.
 */
import { defineTexts } from '@/core/i18n/texts'

/** What the phone's header and tabs call pages that the menu doesn't name. Partners see English only. */
export const appText = defineTexts({
  ANNOUNCEMENTS: 'Announcements',
  COMPONENT_CHAT_KEY1: 'Messages',
  COMPONENT_NOTICE_MODAL_KAY1: 'Notices',
  COMPONENT_SIDE_MENU_KEY2: 'Settings',
  HEADER_USER_AVATAR_3: 'Refer a friend',
  MIX_TITLE3: 'Applied',
  MIX_TITLE4: 'Followed',
  MIX_TITLE5: 'Declined',
  MIX_TITLE6: 'Suspended',
  SITTINGS_MENU_TITLE1: 'Profile',
  SITTINGS_MENU_TITLE1_CHILD1: 'Basic information',
  SITTINGS_MENU_TITLE1_CHILD2: 'Company',
  SITTINGS_MENU_TITLE1_CHILD3: 'Channels',
  SITTINGS_MENU_TITLE2: 'Account',
  SITTINGS_MENU_TITLE2_CHILD0: 'Sub-accounts',
  SITTINGS_MENU_TITLE2_CHILD1: 'Login information',
  SITTINGS_MENU_TITLE2_CHILD2: 'Payment settings',
  SITTINGS_MENU_TITLE2_CHILD3: 'Shipping address',
  SITTINGS_MENU_TITLE2_CHILD4: 'E-mail settings',
  SITTINGS_MENU_TITLE2_CHILD5: 'Message templates',
  SITTINGS_MENU_TITLE2_CHILD6: 'API tokens',
  TICKETS_TITLE: 'Tickets',
})

/**
 * Taken from the function itself, so a key added to the table is at once allowed as a title in the
 * shell, and a removed one fails the type check where it is still used.
 */
export type AppText = Parameters<typeof appText>[0]
