/*
 * Seeds the Amazon links of one partner, IDA, and takes in links that partners make later. The
 * seed walks the brands from `amazonBrandsOf`, makes a batch of links for each and sorts them
 * together by `created_time`. `noteLink` puts its row at the front of the same array with the
 * present time, which keeps the newest first without another sort.
 */
import {
  daysAgo,
  now,
  products,
  records,
  relations,
  type Brand,
  type PartnerCall,
  type Product,
} from '~sandbox/core'
import { amazonBrandsOf } from './facts'

interface AmazonLink {
  id: number
  uid: number
  brand: number
  /** 0 for a link to the brand. */
  product: number
  site_id: number
  short_link: string
  smart_link: string
  utag: string
  amazon_associate_tag: string
  created_time: number
}

const IDA = 18224

/** Newest first. */
export const amazonLinks = records('amazon-links', (world, random): AmazonLink[] =>
  amazonBrandsOf(world, IDA)
    .flatMap(({ id: brand }) => {
      // The `!` needs an adopted relation between IDA and each brand that `amazonBrandsOf` gives;
      // without one this line throws.
      const { channel } = world
        .get(relations)
        .find((one) => one.brand === brand && one.uid === IDA && one.status === 'adopt')!
      const own = world.get(products).filter((one) => one.brand === brand && one.feed === 'amazon')
      // Three links to the brand come first, then up to 27 to products, so `nth` ends at 29 at
      // most and the times run from 9:10 to 9:39. Places 6, 13, 20 and 27 get no short link.
      return [0, 0, 0, ...own.slice(0, 27).map(({ id }) => id)].map((product, nth) => {
        const link = `/track?mid=${brand}&pid=${channel}${product ? `&product_id=${product}` : ''}`
        return {
          id: world.newId(),
          uid: IDA,
          brand,
          product,
          site_id: channel,
          short_link: nth % 7 === 6 ? '' : link,
          smart_link: `${link}&plugs_id=1`,
          utag: random.pick(['', 'newsletter', 'gift guide,top']),
          amazon_associate_tag: random.pick(['', 'slowkitchen-20']),
          created_time: daysAgo(random.whole(1, 200), `9:${10 + nth}`).unix(),
        }
      })
    })
    .sort((one, other) => other.created_time - one.created_time),
)

/** Keeps a link that was just made, if it leads to Amazon. */
export function noteLink(
  { world, partner, input }: PartnerCall,
  brand: Brand,
  product: Product | undefined,
  links: Pick<AmazonLink, 'short_link' | 'smart_link'>,
) {
  // A link to a brand of another kind leaves no row here, so a caller need not check the kind
  // first.
  if (brand.special_type !== 'AMAZON') return
  world.get(amazonLinks).unshift({
    ...links,
    id: world.newId(),
    uid: partner.uid,
    brand: brand.id,
    product: product?.id ?? 0,
    site_id: input.number('site_id'),
    utag: input.text('u_tag'),
    amazon_associate_tag: input.text('amazon_associate_tag'),
    created_time: now(),
  })
}
