import { brands, records, type Brand } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'

/** What partners read about a brand's programme, beside what the brand itself has on record. */
export interface Programme {
  /** The brand's. */
  id: number
  site_url: string
  /** Codes of the Amazon marketplaces it sells on. */
  marketplaces: string[]
  is_tiktok: 0 | 1
  shop_brand_type: 1 | 2 | 3
  per_sale: string
  day_30_epc: string
  CR: string
  acceptance: string
  pricing_model: string
  cookie_days: string
  billing_cycle_unit: string
  /** Days since it joined. */
  age: number
  is_link_tracking: '0' | '1'
  is_coupon_tracking: '0' | '1'
  hasSampleCampaigns: boolean
  program_agreement: string
  /** Name of a file with the same, or instead. */
  program_agreement_file_name: string
  keywords: string[]
  /** These come with what a brand writes and uploads in its settings. */
  description?: string
  site_desc_file_name?: string
  site_desc_file_url?: string
  program_agreement_file_url?: string
}

/** Amazon's codes differ from the countries' in one place. */
const marketplaceOf = (country: string) => (country === 'GB' ? 'UK' : country)
const marketplaces = ['US', 'MX', 'CA', 'DE', 'UK', 'ES', 'FR', 'IT', 'NL']

const agreement = (name: string) => `
  <p>${name} pays the commission named here for every order that follows a click on your link.</p>
  <ul>
    <li>Don't bid on the brand's name in search ads.</li>
    <li>Say in your texts that you earn from the links.</li>
    <li>Orders that are sent back earn nothing.</li>
  </ul>`

/** One brand for each thing that happens rarely. */
const rare: Record<number, Partial<Programme>> = {
  9821: { CR: '', acceptance: '' },
  10377: { program_agreement_file_name: 'Brackenfell agreement.txt' },
  11093: { is_link_tracking: '1', is_coupon_tracking: '0' },
  12644: { per_sale: 'Revenue share 14%' },
  12960: { program_agreement: '', program_agreement_file_name: 'Velvane agreement.txt' },
  14000: { site_url: 'javascript:alert(document.domain)' },
  14005: { is_tiktok: 1 },
  14010: { shop_brand_type: 2 },
  14015: { shop_brand_type: 3 },
  14020: { program_agreement: '' },
  14057: { is_tiktok: 1 },
}

export const programmes = records('programmes', (world, random) =>
  world.get(brands).map(({ id, sitename, site_url, regions, special_type, commission }): Programme => {
    const text = (from: number, to: number) => random.amount(from, to).toFixed(2)
    return {
      id,
      site_url,
      marketplaces:
        special_type === 'AMAZON'
          ? marketplaces.filter((code) => regions.map(marketplaceOf).includes(code))
          : [],
      is_tiktok: 0,
      shop_brand_type: 1,
      per_sale: `${commission}%`,
      day_30_epc: `$${text(0.08, 1.4)}`,
      CR: text(0.6, 4.8),
      acceptance: String(random.whole(31, 94)),
      pricing_model: random.pick(['CPS', 'CPS', 'CPS', 'CPS,CPC', 'CPA']),
      cookie_days: String(random.pick([7, 14, 30, 30, 60])),
      billing_cycle_unit: String(random.pick([0, 30, 30, 45, 60])),
      age: random.whole(0, 4) * 365 + random.whole(40, 364),
      is_link_tracking: '1',
      is_coupon_tracking: random.chance(0.4) ? '1' : '0',
      hasSampleCampaigns: random.chance(0.2),
      program_agreement: agreement(sitename),
      program_agreement_file_name: '',
      keywords: random.some(['gifts', 'small batch', 'free returns', 'made to last', 'new in'], 3),
      ...rare[id],
    }
  }),
)

/** Brands that partners follow. */
export const follows = records('follows', () =>
  [13304, 11842, 14037, 14042].map((brand) => ({ uid: 18224, brand })),
)

export const regionNames = ({ regions }: Brand) =>
  regions.map((code) => countries.find((country) => country.code === code)?.name_en ?? code)
