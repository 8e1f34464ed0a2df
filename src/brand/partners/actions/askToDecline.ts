import { ask } from '@/shared/dialogs/ask'
import { t } from './texts'

/** Comes before applications are declined at one press: nobody but the partners can bring them back. */
export const askToDecline = (count = 1) =>
  ask({
    title: t('PARTNER_DECLINE_TITLE', count),
    text: t('PARTNER_DECLINE_HINT'),
    button: t('PARTNER_NOTE_DECLINE'),
    danger: true,
  })
