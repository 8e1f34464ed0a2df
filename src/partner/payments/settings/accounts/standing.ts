import { isSet } from '@/core/session/records'
import { CHINA, type PayoutAccount, type RejectReason } from '../settings.api'

type Reviewed = Pick<PayoutAccount, 'status' | 'tax_status' | 'bank_country_id' | 'is_show_tax_info'>

/** Accounts without a country, or in China, need no tax form. */
export const canBeDefault = ({ status, tax_status, bank_country_id }: Reviewed) =>
  Number(status) === 1 && (Number(tax_status) === 1 || [0, Number(CHINA)].includes(Number(bank_country_id)))

/** Without a tone it is no badge but the way to the tax form. */
export function standingOf(account: Reviewed) {
  if (isSet(account.is_show_tax_info))
    return { text: Number(account.tax_status) === 2 ? 'PAYMENT_TYPE_3' : 'PAYMENT_TAX_TEXT2' } as const
  if (canBeDefault(account)) return { text: 'PAYMENT_TYPE_1', tone: 'success' } as const
  if (Number(account.status) === 2) return { text: 'PAYMENT_TYPE_2', tone: 'danger' } as const
  if (Number(account.status) === 3) return { text: 'PAYMENT_TYPE_3', tone: 'danger' } as const
  return { text: 'PAYMENT_TYPE_4', tone: 'warning' } as const
}

export function defaultText(account: Reviewed) {
  if (Number(account.status) !== 1) return 'PAYMENT_TYPE_DEFAULT_TEXT1'
  return canBeDefault(account) ? 'PAYMENT_TYPE_DEFAULT_TEXT3' : 'PAYMENT_TYPE_DEFAULT_TEXT2'
}

/** A text has its title before the first colon. */
export function readReason(reason: RejectReason) {
  if (typeof reason !== 'string') return reason
  const [title = '', ...rest] = reason.split(':')
  return { title: title.trim(), description: rest.join(':').trim() }
}
