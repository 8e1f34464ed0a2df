/*
 * Derives sample wares from a brand's category, name and first region plus a running number, with
 * nothing random in it, so equal input gives an equal ware. The shelves are parsed from the
 * `ranges` text on each call, and `editions` keeps names apart once a category's wares are used
 * up. `stock`, `resold` and `rare` are tables for the product records: counts come first, then
 * shared SKUs are swapped in, then rare fields are laid over. A key of `rare` must therefore be
 * the SKU as it stands after the swap.
 */
import type { Brand } from './brands.records'
import type { Product } from './products.records'

/** What is sold in each first-level category: a picture, then the brands' own categories with their wares. */
const ranges: [picture: string, ...shelves: string[]][] = [
  ['bowl', 'Boards: Bread board, Cheese board', 'Bowls: Salad bowl, Fruit bowl', 'Linen: Apron, Tablecloth'],
  ['mug', 'Beans: House roast, Night decaf', 'Brewing: Hand grinder, Filter jug'],
  ['bottle', 'Face: Day cream, Cleansing oil', 'Body: Hand balm, Body wash'],
  ['headphones', 'Listening: Headphones, Earbuds, Desk speaker', 'Spare parts: Ear pads, Braided cable'],
  ['coat', 'Coats: Raincoat, Waxed jacket', 'Knitwear: Jumper, Scarf'],
  ['tent', 'Shelter: Tent, Sleeping bag', 'On the way: Day pack, Camp stove'],
  ['glasses', 'Glasses: Reading glasses, Sunglasses', 'Care: Lens cloth, Travel case'],
  ['basket', 'Sleeping: Dog bed, Cat basket', 'Feeding: Slow feeder, Treat tin'],
  ['blocks', 'Playing: Building blocks, Rattle', 'Nursery: Night light, Play mat'],
  ['notebook', 'Paper: Notebook, Letter set', 'Writing: Fountain pen, Ink bottle'],
]
/**
 * Moves on by one after each full pass through a category's wares. Reordering it renames products
 * but leaves their SKUs alone.
 */
const editions = ['Classic', 'Small', 'Large', 'Travel', 'Winter', 'Studio', 'Everyday', 'Heritage', 'Gift']

/** The brand's nth ware. Brands without a feed sell such things too. */
export function wareOf({ category, sitename, regions }: Brand, nth: number) {
  // Category 412 gives index 3, the headphones. With ten rows only 100 to 1099 fit; another number
  // finds no row and throws here.
  const [picture, ...shelves] = ranges[Math.floor(category / 100) - 1]!
  const wares = shelves.flatMap((shelf) => {
    // Both separators need the space after them: "Boards: Bread board, Cheese board" gives the
    // category "Boards" and two names. A ware's own name can't contain a comma and a space.
    const [category_name = '', ...names] = shelf.split(/[:,] /)
    return names.map((name) => ({ category_name, name }))
  })
  const { category_name, name } = wares[nth % wares.length]!
  // With the six wares of the first row, nth 20 is ware 2 in round 3: "Travel salad bowl", its SKU
  // ending in 1021.
  const round = Math.floor(nth / wares.length)
  // Nine editions of six wares last for nth 0 to 53. At 54 the series is 1, and the name becomes
  // "Classic bread board 2" instead of a repeat.
  const series = Math.floor(round / editions.length)
  return {
    sku: `${sitename.slice(0, 3).toUpperCase()}-${regions[0] === 'US' ? '' : regions[0]}${1001 + nth}`,
    name: `${editions[round % editions.length]} ${name.toLowerCase()}${series ? ` ${series + 1}` : ''}`,
    category_name,
    image: `/sandbox/files/product-${picture}.svg`,
  }
}

/** How many products each brand has in a feed. Among the brands is every standing with ida. */
export const stock: [feed: Product['feed'], marketplace: string, counts: Record<number, number>][] = [
  ['dtc', '', { 11842: 50, 12960: 10, 10377: 12, 9821: 12, 12644: 12, 14074: 8, 14168: 8, 14111: 8 }],
  // These two don't sell in dollars.
  ['dtc', '', { 11843: 6, 11093: 6 }],
  ['tiktok', '', { 14005: 18, 14057: 12 }],
  ['walmart', '', { 12118: 30, 14190: 20, 14025: 10 }],
  ['amazon', 'US', { 13304: 70, 14084: 30, 14185: 20, 14010: 20, 14020: 20 }],
  ['amazon', 'DE', { 13304: 30 }],
  ['amazon', 'UK', { 14227: 15, 14015: 15 }],
  ['amazon', 'DE', { 14185: 10, 14210: 10 }],
]

/** Three brands sell these under one ASIN. */
export const resold = { sku: 'B0SHARE020', inPlaceOf: ['B0AV8US020', 'B0AY1US020', 'B0AT6US020'] }

/** One product for each thing that happens rarely, by SKU. */
export const rare: Record<string, Partial<Product>> = {
  'HOL-1001': { ori_price: 78, ori_old_price: 104 },
  'HOL-1002': { apply_style: 1, ori_price: 96, ori_old_price: 120, discountDays: [-3, 11] },
  'HOL-1003': {
    apply_style: 2,
    description: '<p>Turned from one piece of ash, and oiled by hand.</p>'.repeat(8),
  },
  'HOL-1004': { source_type: 3 },
  'HOL-1005': { source_type: 4 },
  'HOL-1006': { source_type: 3, can_build_track_url: false },
  'HOL-1007': { availability: 'OUT_STOCK' },
  'HOL-1008': { availability: 'PRE_ORDER' },
  'HOL-1009': { hasCommission: false },
  'HOL-1010': {
    name: 'Fruit bowl turned from a single piece of storm-felled ash, oiled three times by hand, large enough for a week of apples and the post',
  },
  'HOL-1011': {
    description:
      '<p>Washed <b>flax</b>.</p><script>document.title = "Taken over"</script><img src="x" onerror="alert(1)">',
  },
  'HOL-1012': { url: 'javascript:alert(document.domain)' },
  'HOL-1013': { name: '=1+1 board set' },
  'HOL-1014': { isWithdrawn: true },
  'BRA-1002': { apply_style: 1 },
  'BRA-1003': { apply_style: 2 },
  B0FENUS025: { isWithdrawn: true },
  B0FENUS026: { name: 'Headphones <b>Pro</b> <img src="x" onerror="alert(1)">' },
}
