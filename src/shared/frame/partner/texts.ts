import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  COMPONENT_CHAT_KEY1: 'Messages',
  HEADER_USER_AVATAR_3: 'Refer a friend',
  HEADER_USER_AVATAR_4: 'Log out',
  MENU_ACCOUNT: 'Your account',
  MENU_BETA: 'Beta',
  MENU_MAIN: 'Main menu',
  MENU_MORE: 'Pages under {title}',
  MENU_PAYMENT_PROBLEM: 'A payment needs you',
  MENU_SIGN_IN: 'Log in',
  MENU_WAITING: 'Invitations are waiting',
  NAV_TYPE8: 'Settings',
  TICKETS_TITLE: 'Tickets',
})
