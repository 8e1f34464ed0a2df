/**
 * Holds the choices and captions for promo codes. Times are kept in 24-hour form and labelled by
 * the 12-hour clock: hour 13 gives '13:00' and '1:00 PM', and hour 0 with minutes '01' gives
 * '00:01' and '12:01 AM'. `timeFormat` looks labels up among these same options.
 */
const timeOption = (hour: number, minutes = '00') => ({
  value: `${String(hour).padStart(2, '0')}:${minutes}`,
  label: `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`,
})

/**
 * Twenty-five choices: '00:01', the full hours from '01:00' to '23:00', and '23:59'. The day's
 * ends are a minute off midnight, so '00:00' is no choice.
 */
export const promotionTimeOptions = [
  timeOption(0, '01'),
  ...Array.from({ length: 23 }, (_, nth) => timeOption(nth + 1)),
  timeOption(23, '59'),
]

/**
 * A time that isn't among the options, such as '08:30', is returned as it came.
 */
export const timeFormat = (time: string) =>
  promotionTimeOptions.find(({ value }) => value === time)?.label ?? time

/** The labels are text keys. */
export const promoCodeStatusOptions = [
  { value: 'Expired', label: 'PROMOCODE_KEY16' },
  { value: 'Active', label: 'PROMOCODE_KEY17' },
  { value: 'Pending', label: 'PROMOCODE_KEY18' },
  { value: 'Offline', label: 'PROMOCODE_KEY19' },
] as const

/** Fixed captions: a portal shows them in German, whatever the language. */
export const dealCaptions = {
  en: {
    heading: 'Deals',
    type: 'Promo Code',
    coupon: 'Coupon',
    once: 'One Redemption',
    off: '% OFF',
    note: 'Note: These deals are provided directly by the seller and have not been independently verified. We recommend confirming all details with the seller before promoting or sharing the offer.',
  },
  de: {
    heading: 'Angebote',
    type: 'Aktionscode',
    coupon: 'Gutschein',
    once: 'Einmalige Einlösung',
    off: ' % Rabatt',
    note: 'Hinweis: Diese Angebote werden direkt vom Händler bereitgestellt und nicht unabhängig geprüft. Wir empfehlen, alle Details vor der Bewerbung oder Weitergabe des Angebots mit dem Händler abzustimmen.',
  },
}
