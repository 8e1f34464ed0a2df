/*
 * Holds the English wording about a changed e-mail address and an accepted or refused invitation.
 * The Chinese wording has the same keys and comes by a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    EMAIL_CHANGE_FAILED:
      'The server did not answer, so your new e-mail address may not be confirmed yet. Open the link again.',
    EMAIL_CHANGE_REFUSED: 'Your new e-mail address was not confirmed.',
    EMAIL_CHANGE_TITLE: 'Email Update',
    EMAIL_CHANGE_TO_LOGIN: 'Log in',
    INVITE_LINK_ACCEPTED: 'Invitation accepted',
    INVITE_LINK_REFUSED: 'This invitation was not accepted',
    INVITE_TO_DASHBOARD: 'Go to your dashboard',
    INVITE_TO_LOGIN: 'Log in',
  },
  () => import('./texts.zh'),
)
