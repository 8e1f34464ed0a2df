/*
 * Gives each kind of channel its icon and the key of its text.
 */
import { AppWindow, Smartphone, Users } from '@lucide/vue'

export const kinds = {
  WEBSITE: { icon: AppWindow, text: 'CHANNEL_ADD_MODAL_CARD1' },
  SOCIAL_NETWORK: { icon: Users, text: 'CHANNEL_ADD_MODAL_CARD2' },
  MOBILE: { icon: Smartphone, text: 'CHANNEL_ADD_MODAL_CARD3' },
} as const
