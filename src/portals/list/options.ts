/*
 * Words the options of the portals' filter menus in English or German. Small label functions build
 * on each other: `orMore` takes a number, a percentage or an amount, `price` joins two amounts,
 * and `bands` runs one of them over each option's range.
 */
import type { Id } from '@/core/session/records'
import { type FilterOption, offerFilterOptions as lists } from '@/partner/offers'
import { germanMenuWords, germanStates } from '../ulmora/german'

/** The filters' options, worded for a language and a currency. Their values are the same for all. */
export function optionTables(isGerman: boolean, sign: string, couponSign = '') {
  const amount = (value: Id, unit = sign) => (isGerman ? `${value} ${unit}` : `${unit}${value}`)
  const orMore = (least: Id) => `${least} ${isGerman ? 'oder mehr' : 'or more'}`
  const percent = (least: Id) => orMore(isGerman ? `${least} %` : `${least}%`)
  // With "$", 25 and 50 read "$25-$50"; in German with "€" they read "25–50 €", the sign standing
  // once. A `most` of 'max' gives "Over $25".
  const price = (least: Id, most: Id) => {
    if (most === 'max') return `${isGerman ? 'Über' : 'Over'} ${amount(least)}`
    return isGerman ? `${least}–${amount(most)}` : `${amount(least)}-${amount(most)}`
  }
  // The new label replaces the list's own; an option without a `range` would throw here.
  const bands = (options: FilterOption[], label: (least: Id, most: Id) => string) =>
    options.map((option) => ({ ...option, label: label(...option.range!) }))
  const thresholds = (values: number[]) => values.map((value) => ({ value, label: percent(value) }))
  // `germanStates` needs an entry for each value given here, also for 'Active' and 'Upcoming'.
  const states = (options: FilterOption[]) =>
    isGerman ? options.map(({ value }) => ({ value, label: germanStates[value]! })) : options

  return {
    price: bands(lists.priceList, price),
    reviews: bands(lists.reviewList, orMore),
    discount: thresholds(lists.discountList.map(({ value }) => value)),
    rating: lists.rateList.map((option) =>
      isGerman ? { ...option, label: `${'★'.repeat(option.stars)} ${germanMenuWords.andAbove}` } : option,
    ),
    availability: states(lists.availabilityList),
    coupon: {
      percent: bands(lists.percentDiscountBands, percent),
      amount: bands(lists.amountDiscountBands, (least) => orMore(amount(least, couponSign))),
    },
    shares: thresholds([5, 10, 25, 50, 75]),
    promoStates: states(['Active', 'Upcoming'].map((value) => ({ value, label: value }))),
  }
}
