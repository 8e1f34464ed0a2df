import { categories } from './lists'
import { records } from './world'

export interface Brand {
  /** The programme's id, which brands act under and partners see. */
  id: number
  /** The merchant's id. */
  m_id: number
  sitename: string
  site_url: string
  logo: string
  about: string
  /** Id of a second-level category. */
  category: number
  /** Codes of the countries it ships to, its own first. */
  regions: string[]
  currency: string
  timezone: string
  special_type: '' | 'AMAZON' | 'WALMART'
  platform: 'dtc' | 'shopify' | 'woocommerce' | 'none'
  /** 1 while the programme runs. */
  program_status: number
  /** Nobody has looked yet whether the shop belongs to who signed up. */
  isUnverified?: boolean
  /** Usual commission in percent. */
  commission: number
  /** No commission on sales may be lower. */
  floor?: number
  paysPerClick?: boolean
  /** Has let the platform read the campaigns of its Amazon sub-accounts. */
  hasSubAccounts?: boolean
  /** Of the co-branded network edition. */
  isCoBranded?: boolean
  balance: number
  /** Just signed up: no partner, no order. */
  isNew?: boolean
  /** Begins without currency and default commission. */
  isBare?: boolean
}

type Told = Pick<Brand, 'id' | 'sitename' | 'category' | 'commission' | 'about'> & Partial<Brand>

const told: Told[] = [
  {
    id: 11842,
    sitename: 'Hollin & Rye',
    logo: 'hollin',
    category: 101,
    commission: 8,
    regions: ['US', 'CA', 'GB'],
    balance: 412.6,
    paysPerClick: true,
    about: 'Boards, bowls and linen for slow tables, made from ash and flax.',
  },
  {
    id: 11843,
    sitename: 'Hollin & Rye Europe',
    logo: 'hollin',
    category: 101,
    commission: 7,
    regions: ['DE', 'FR', 'NL'],
    currency: 'EUR',
    timezone: 'GMT +01:00',
    balance: 2380,
    about: 'The same tables, sent from Hamburg.',
  },
  {
    id: 11093,
    sitename: 'Tarn & Tide',
    logo: 'tarn',
    category: 501,
    commission: 11,
    regions: ['GB', 'IE', 'US', 'CA'],
    currency: 'GBP',
    timezone: 'GMT +00:00',
    balance: 5120.75,
    isUnverified: true,
    about: 'Raincoats and knitwear for people who go out anyway.',
  },
  {
    id: 13304,
    sitename: 'Fennick Audio',
    logo: 'fennick',
    category: 401,
    commission: 6,
    regions: ['US', 'CA', 'GB', 'DE', 'FR', 'IT', 'ES'],
    special_type: 'AMAZON',
    platform: 'none',
    balance: 8040,
    hasSubAccounts: true,
    about: 'Headphones that can be opened, cleaned and repaired.',
  },
  {
    id: 12118,
    sitename: 'Marrowby Pets',
    logo: 'marrowby',
    category: 801,
    commission: 9,
    regions: ['US', 'CA'],
    special_type: 'WALMART',
    platform: 'none',
    balance: 1930.4,
    about: 'Beds, bowls and honest food for dogs and cats.',
  },
  {
    id: 12960,
    sitename: 'Velvane Skincare',
    logo: 'velvane',
    category: 301,
    commission: 15,
    floor: 10,
    regions: ['US', 'CA', 'GB', 'AU', 'NZ'],
    platform: 'shopify',
    about: 'Five products, no perfume.',
  },
  {
    id: 13517,
    sitename: 'Lowen Optics',
    logo: 'lowen',
    category: 702,
    commission: 7,
    regions: ['US'],
    special_type: 'AMAZON',
    platform: 'none',
    balance: 0,
    isNew: true,
    about: 'Glasses fitted at home.',
  },
  {
    id: 10377,
    sitename: 'Brackenfell Outdoor',
    logo: 'brackenfell',
    category: 601,
    commission: 10,
    regions: ['US', 'CA'],
    about: 'Tents, packs and stoves made to be repaired.',
  },
  {
    id: 9821,
    sitename: 'Oakmoor Coffee',
    logo: 'oakmoor',
    category: 201,
    commission: 12,
    regions: ['US'],
    balance: 18.2,
    about: 'Roasted on Tuesdays, posted on Wednesdays.',
  },
  {
    id: 12644,
    sitename: 'Cardle Stationery',
    logo: 'cardle',
    category: 1001,
    commission: 14,
    regions: ['US', 'GB'],
    platform: 'woocommerce',
    about: 'Paper that takes a fountain pen.',
  },
]

/** Signed up last. */
const newest: Told[] = [
  {
    id: 11844,
    sitename: 'Hollin & Rye Outlet',
    logo: 'hollin',
    category: 101,
    commission: 4,
    program_status: 0,
    balance: 260,
    isCoBranded: true,
    about: 'Boards with a knot too many, while they last.',
  },
]

const firstWords = [
  'Alder',
  'Birch',
  'Copper',
  'Dapple',
  'Ember',
  'Fable',
  'Gannet',
  'Heron',
  'Indigo',
  'Juniper',
  'Kestle',
  'Larch',
  'Mallow',
  'Nettle',
  'Osprey',
  'Pebble',
  'Quince',
  'Russet',
  'Sorrel',
  'Thistle',
]
const secondWords = ['Goods', 'House', 'Works', '& Co', 'Supply', 'Studio']

/** All brands of the platform: a few with a story, the rest so that lists are as long as in life. */
export const brands = records('brands', (_, random): Brand[] => {
  const others = firstWords.flatMap((first, row) =>
    secondWords.map((second, column): Told => {
      const { children, en_title } = random.pick(categories)
      return {
        id: 14000 + row * 37 + column * 5,
        sitename: `${first} ${second}`,
        category: random.pick(children).id,
        commission: random.whole(3, 20),
        regions: ['US', ...random.some(['CA', 'GB', 'DE', 'AU', 'FR'], random.whole(0, 4))],
        special_type: random.pick(['', '', '', 'AMAZON', 'AMAZON', 'WALMART']),
        program_status: random.chance(0.96) ? 1 : 0,
        about: `${en_title} from a small team.`,
      }
    }),
  )
  return [...told, ...others, ...newest].map((brand) => {
    const address = brand.sitename.toLowerCase().replace(/[^a-z]+/g, '')
    return {
      m_id: brand.id + 50_000,
      site_url: `https://www.${address}.example`,
      regions: ['US'],
      currency: 'USD',
      timezone: 'GMT -05:00',
      special_type: '',
      platform: 'dtc',
      program_status: 1,
      balance: random.amount(50, 9000),
      ...brand,
      logo: brand.logo ? `/sandbox/files/${brand.logo}.svg` : '',
    }
  })
})
