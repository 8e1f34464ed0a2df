import { type CurrencyRecord, type Id, type PartnerUserInfo, isSet } from '@/core/session/records'

const asWhole = (value: Id) => Number.parseInt(String(value), 10)

/** The sign of a currency, or an amount with it; nothing while the currency isn't known. */
export function currencyText(
  currencies: CurrencyRecord[],
  id: Id,
  value: Id,
  isSignOnly = true,
  isWhole = false,
) {
  const sign = currencies.find((currency) => currency.id === id)?.sign
  if (sign === undefined) return
  return isSignOnly ? sign : `${sign}${isWhole ? asWhole(value) : value}`
}

/** A commission as partners read it: "12.5%" or "$12.5". */
export function commissionText(
  currencies: CurrencyRecord[],
  unit: string,
  value: Id,
  currencyId: Id = 1,
  isWhole = false,
) {
  if (unit === 'percent') return `${isWhole ? asWhole(value) : value}%`
  return currencyText(currencies, currencyId, value, false, isWhole) ?? ''
}

/** The sign for a currency code, or the code itself: another currency's sign would be a wrong amount. */
export const signOfCode = (currencies: CurrencyRecord[], code: string) =>
  currencies.find(({ simple_name }) => simple_name === code)?.sign ?? code

/** True while the account may not use a feature with this brand. */
export function isRestricted(account: PartnerUserInfo, by: 'mid' | 'brandId', id: Id) {
  if (!isSet(account.is_feature_restricted)) return false
  const free = account.feature_restricted_whitelist_mids ?? {}
  const ids = by === 'mid' ? Object.values(free) : Object.keys(free)
  return !ids.map(String).includes(String(id))
}
