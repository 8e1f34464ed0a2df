import { type FilterOption, type Range, rangeOption } from './filters/filters'

const band = (label: string, ...range: Range) => rangeOption(label, range)
const atLeast = (least: number, label: string) => band(`${label} or more`, least, 'max')

const availabilityProxy: Record<string, string> = {
  IN_STOCK: 'In Stock',
  PRE_ORDER: 'Preorder',
  OUT_STOCK: 'Out of Stock',
}
export const availabilityText = (state: string) => availabilityProxy[state] ?? state
const states = (...codes: string[]) => codes.map((value) => ({ value, label: availabilityText(value) }))

/** What the filters of all sources offer. */
export const offerFilterOptions = {
  priceList: [
    band('$0-$75', 0, 75),
    band('$75-$150', 75, 150),
    band('$150-$300', 150, 300),
    band('$300-$500', 300, 500),
    band('$500-$1000', 500, 1000),
    band('Over $1000', 1000, 'max'),
  ],
  reviewList: [500, 1000, 5000, 10000, 20000].map((count) => atLeast(count, `${count}`)),
  discountList: [10, 25, 50, 75].map((value) => ({ value, label: `${value}% or more` })),
  rateList: [4, 3, 2, 1].map((value) => ({ value, stars: value, label: `${'★'.repeat(value)} and above` })),
  /** Amazon and TikTok have no preorders. */
  availabilityList: states('IN_STOCK', 'OUT_STOCK'),
  availabilityWithPreorder: states('IN_STOCK', 'PRE_ORDER', 'OUT_STOCK'),
  percentDiscountBands: [5, 15, 25, 35, 50].map((percent) => band(`${percent}% or more`, percent, 100)),
  amountDiscountBands: [5, 10, 20, 50, 100].map((amount) => atLeast(amount, `$${amount}`)),
  affiliateTypes: [
    { value: 'attribution', label: 'Attribution' },
    { value: 'affiliate_vantor', label: 'Affiliate Vantor' },
  ],
} satisfies Record<string, FilterOption[]>
