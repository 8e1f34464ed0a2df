/*
 * Decides whether a catalogue entry passes the filters beside a list, and puts entries in the
 * order asked for. `fitsFilters` reads each filter from the call and skips those not sent;
 * categories, regions and assets have helpers that turn a brand into the ids or words a filter can
 * name. Some answers, such as the approval type, are derived from the brand's id and so stay the
 * same.
 */
import type { Brand, Input, PartnerCall } from '~sandbox/core'
import { areas, categories, countries, currencies } from '~sandbox/core/lists'
import type { Entry } from './catalogue'
import { creativesOf } from './creatives'

interface AmazonCategory {
  id: number
  category_name: string
  children: AmazonCategory[]
}

/** Amazon's tree goes a level deeper than the platform's. Each marketplace counts its own ids. */
export const amazonTree = (country: string): AmazonCategory[] => {
  // A marketplace's place in this list sets its ids, so a new order would change them all. US
  // starts from 10,000 and CA from 30,000.
  const first = 10_000 * (1 + ['US', 'MX', 'CA', 'DE', 'UK', 'ES', 'FR', 'IT', 'NL'].indexOf(country))
  return categories.map(({ id, en_title, children }) => ({
    id: first + id,
    category_name: en_title,
    children: children.map((child) => ({
      id: first + child.id,
      category_name: child.en_title,
      children: ['For every day', 'As a present'].map((name, nth) => ({
        id: first + 5000 + child.id * 2 + nth,
        category_name: `${child.en_title}: ${name.toLowerCase()}`,
        children: [],
      })),
    })),
  }))
}

const isInCategory = ({ id, category }: Brand, wanted: string[], country: string) => {
  // Gets the marketplace's start back from the tree, which works as long as the first category's
  // id is 100: for CA, 30,100 - 100.
  const first = amazonTree(country)[0]!.id - 100
  const own = [category, Math.floor(category / 100) * 100]
  // The brand's category, its parent, and one of the two leaves, chosen by the brand's id. In the
  // US, category 203 with an odd id gives 10,203, 10,200 and 15,407.
  const amazon = [...own.map((one) => first + one), first + 5000 + category * 2 + (id % 2)]
  return (country ? amazon : own).some((one) => wanted.includes(String(one)))
}

const isServed = ({ regions }: Brand, wanted: string[]) =>
  regions.some((code) => {
    // A code that isn't listed becomes the text 'undefined' below, which equals no id.
    const country = countries.find((one) => one.code === code)
    const area = areas.find((one) => one.code === country?.continent)
    return wanted.includes(String(country?.id)) || wanted.includes(String(area?.id))
  })

/**
 * Names the kinds of which there is at least one.
 */
function assetsOf(call: PartnerCall, entry: Entry) {
  const { IMAGE, TEXT, COUPON } = creativesOf(call, entry)
  const counts = {
    product: entry.productCount,
    banner: IMAGE.length,
    text_link: TEXT.length,
    coupon: COUPON.length,
  }
  return Object.entries(counts).flatMap(([asset, count]) => (count ? [asset] : []))
}

/** What the filters beside a list leave. */
export function fitsFilters(call: PartnerCall, entry: Entry) {
  const { input } = call
  const { brand, programme } = entry
  // One match among the brand's values is enough. `false` stands for a value the brand lacks and
  // matches nothing.
  const isOne = (field: string, ...own: (string | false)[]) =>
    !input.has(field) || own.some((value) => value && input.list(field).includes(value))
  const currency = currencies.find(({ simple_name }) => simple_name === brand.currency)
  // The test for `asset_types` is made here as well, since the arguments of `isOne` are worked out
  // before it can look: without it, every entry would have its creatives built for nothing.
  return (
    (!input.has('category') ||
      isInCategory(brand, input.list('category'), input.text('amazon_country_code'))) &&
    (!input.has('service_areas') || isServed(brand, input.list('service_areas'))) &&
    isOne('approval_type', brand.id % 3 ? 'manual' : 'auto') &&
    isOne('attribution', programme.is_coupon_tracking === '1' && 'coupon_attribution') &&
    (!input.has('asset_types') || isOne('asset_types', ...assetsOf(call, entry))) &&
    isOne('affiliate_type', ...(brand.id % 2 ? ['0', 'attribution'] : ['3', 'affiliate_vantor'])) &&
    isOne('currency', String(currency?.id)) &&
    isOne('pricing_model', ...programme.pricing_model.split(','))
  )
}

/**
 * An empty text counts as 0, so programmes without figures rank lowest. The earnings lose their
 * dollar sign first. A brand without relations has the date Infinity, as `Math.min` gives that for
 * nothing.
 */
const worth: Record<string, (entry: Entry) => number> = {
  recommended: ({ brand }) => brand.balance,
  '30_day_epc': ({ programme }) => Number(programme.day_30_epc.slice(1)),
  acceptance: ({ programme }) => Number(programme.acceptance),
  conversion_rate: ({ programme }) => Number(programme.CR),
  cookie_length: ({ programme }) => Number(programme.cookie_days),
  approved_date: ({ mine }) => Math.min(...mine.map(({ updated }) => updated)),
}

export function inOrder(entries: Entry[], input: Input) {
  const by = worth[input.text('sort')]
  // Without a known sort, the catalogue's own order stays.
  if (!by) return entries
  // Anything but 'asc' puts the highest first.
  const direction = input.text('sort_by') === 'asc' ? 1 : -1
  return entries.toSorted((one, other) => direction * (by(one) - by(other)))
}
