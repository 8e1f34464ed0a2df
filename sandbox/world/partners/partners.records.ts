/*
 * Gives every channel a made-up profile and keeps what brands decide about channels and people.
 * profiles draws the values at random per channel and lays the fixed ones from rare on top, chosen
 * by the owner's user id. Channels added later are not in that map, so blankProfile stands in for
 * them. approvalSetting creates a group's settings when they are first read.
 */
import { channels, partners, popular, records, type BrandCall, type Random } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'

interface Share {
  name: string
  ratio: number
}

/** What brands read about a channel, beside what its owner typed. */
export interface Profile {
  /** The channel's. */
  id: number
  category_ratio: Share[]
  target_region_ratio: (Share & { code: string })[]
  /**
   * A number, or '--' as long as nothing is known.
   */
  epc: Record<'7d' | '30d' | '90d', number | '--'>
  nes: number
  tag_name: string
  hot_tags: string[]
  details: string
}

const subjects = [
  'Food & drink',
  'Home',
  'Travel',
  'Books',
  'Garden',
  'Family',
  'Shopping',
  'Interiors',
  'Outdoors',
]
const abouts = [
  'Long reads for people who would rather be at home.',
  'Every week one thing that lasts, and why.',
  '"Small tests, big tables.\\nWritten by two sisters in Ohio."',
  'Reviews by people who paid for what they review.',
  '',
]

/** Shares that fall off and add up to 1. */
function shares(count: number, random: Random) {
  // Each weight is halved once more than the one before. With random.next between 0 and 1, no
  // weight can be greater than its predecessor, so the first name gets the largest share.
  const weights = Array.from({ length: count }, (_, place) => (1 + random.next()) / 2 ** place)
  const total = weights.reduce((sum, weight) => sum + weight, 0)
  return weights.map((weight) => Math.round((weight / total) * 1000) / 1000)
}

/**
 * Has no id, so it can be laid over a finished profile without changing whose it is. Spreading
 * copies only the top level: blank profiles share these arrays and the epc object, which must not
 * be changed in place.
 */
const nothingKnown: Omit<Profile, 'id'> = {
  category_ratio: [],
  target_region_ratio: [],
  epc: { '7d': '--', '30d': '--', '90d': '--' },
  nes: 0,
  tag_name: '',
  hot_tags: [],
  details: '',
}

/** Of a channel that is newer than the samples. */
export const blankProfile = (id: number): Profile => ({ id, ...nothingKnown })

/** One partner for each thing that happens rarely, by user id. */
const rare: Record<number, Partial<Profile>> = {
  48213: { hot_tags: ['top_performer'], tag_name: 'Attribution,CC,dtc', nes: 4 },
  47395: { hot_tags: ['new', 'popular'], tag_name: 'Walmart Attribution, Associates' },
  69017: nothingKnown,
}

export const profiles = records('profiles', (world, random) => {
  // Channels know only their owner's uid; this leads from there to the country.
  const countriesOf = new Map(world.get(partners).map(({ uid, country }) => [uid, country]))
  return new Map(
    world.get(channels).map(({ id, uid }): [number, Profile] => {
      // Every partner's country has to be in the countries list, or the next line fails on
      // home.code.
      const home = countries.find(({ code }) => code === countriesOf.get(uid))!
      const others = countries.filter(({ code }) => code !== home.code)
      // Home comes first and so gets the largest share; it is taken out of the others so that it
      // cannot appear twice.
      const regions = [home, ...random.some(others, random.pick([0, 1, 1, 2, 3, 6]))]
      const regionShares = shares(regions.length, random)
      const names = random.some(subjects, random.pick([1, 2, 2, 3, 4, 7]))
      const nameShares = shares(names.length, random)
      // Serves as the upper bound for the 7 days and the lower bound for the 90 days, which keeps
      // the three figures in rising order.
      const month = random.amount(0.05, 1.2)
      // A pair of key and value for the Map. The entry from rare is spread last and wins over the
      // drawn values, on all channels of that partner.
      return [
        id,
        {
          id,
          category_ratio: names.map((name, place) => ({ name, ratio: nameShares[place]! })),
          target_region_ratio: regions.map(({ code, name_en }, place) => ({
            code,
            name: name_en,
            ratio: regionShares[place]!,
          })),
          epc: { '7d': random.amount(0.02, month), '30d': month, '90d': random.amount(month, 1.6) },
          nes: random.whole(2, 10) / 2,
          tag_name: random.pick(['', '', '', 'DTC', 'Attribution']),
          hot_tags: random.pick([[], [], [], ['popular'], ['new']]),
          details: random.pick(abouts),
          ...rare[uid],
        },
      ]
    }),
  )
})

/** Channels that brands follow. */
export const followedChannels = records('followedChannels', (): { brand: number; channel: number }[] => [])

/** By a group's first brand: "1" carries a decision over to all its brands. */
const approvalSettings = records('approvalSetting', (): Record<number, Record<string, string>> => ({}))

/**
 * The first read stores the defaults and returns that same object, so a change to it stays in the
 * world. Only the first brand counts as the key, which is why me.brands must not be empty.
 */
export const approvalSetting = ({ world, me }: BrandCall) =>
  (world.get(approvalSettings)[me.brands[0]!] ??= {
    chain_approve: '0',
    chain_decline: '0',
    chain_block: '0',
    chain_unblock: '0',
  })

/** People whom brands follow; that says nothing about their channels. */
export const followedPeople = records('followedPeople', (world) =>
  world
    .get(partners)
    .filter(({ kind, isNewcomer }) => kind === 'publisher' && !isNewcomer)
    .slice(-24)
    .map(({ uid }) => ({ brand: popular, uid })),
)
