import { ask } from '@/shared/dialogs/ask'
import { t } from './texts'

/** Comes before a rule or a coupon's attribution ends: neither can be started again. */
export const askToExpire = (name: string) =>
  ask({
    title: t('COMMISSION_EXPIRE_TITLE', { name }),
    text: t('COMMISSION_EXPIRE_HINT'),
    button: t('COMMISSION_EXPIRE'),
    danger: true,
  })
