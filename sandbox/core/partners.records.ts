/*
 * Builds the sample partners and their channels from a few hand-written entries and many generated
 * ones. `partners` joins both kinds and fills in the fields they leave out; `channels` reads that
 * record and gives the partners their accounts; `furtherAccounts` reads both and collects the
 * influencers' accounts that are not the default. In each step defaults are spread first and told
 * values last, so what is told wins. Channel ids and random draws follow the order of the lists,
 * so an entry put in the middle changes those after it.
 */
import { daysAgo } from './dates'
import { records } from './world'

/**
 * Channels, orders and clicks point to a partner by `uid`.
 */
export interface Partner {
  uid: number
  name: string
  kind: 'publisher' | 'influencer' | 'agency'
  /** Id of a promotion method. */
  method: number
  email: string
  first_name: string
  last_name: string
  /** Code. */
  country: string
  /** Unix seconds. */
  joined: number
  /** May use restricted features only with the brands named here, by id. */
  onlyBrands?: number[]
  /** Works with brands for all its channels together. */
  isCollaboration?: boolean
  /** Has dealings with the brand that has the most partners, and with no other. */
  isNewcomer?: boolean
  bidsOnTrademarks?: boolean
  /** The partner through whose link it came. */
  invitedBy?: number
  avatar?: string
  bio?: string
}

/** A website, social account or app, as the partner's own requests answer it. */
export interface Channel {
  /**
   * Given by place in the finished list, from 70001 on, and not written in the samples.
   */
  id: number
  uid: number
  property_type: 'WEBSITE' | 'SOCIAL_NETWORK' | 'MOBILE'
  /** The network's name, or "ios" or "android"; empty for websites. */
  c_name: string
  title: string
  host: string
  pic: string
  /** 0 waits, 1 approved, 2 declined. */
  status: 0 | 1 | 2
  /** 1 when it is known to be the partner's own. */
  ischeck: 0 | 1
  /**
   * 1 on the first account of each partner, 0 on the others; `furtherAccounts` relies on it.
   */
  isdefault: 0 | 1
  /** Id of a promotion method. */
  main_c_id: number
  description?: string
  /** Joined by ",". */
  c_category_ids?: string
  is_all_promotable?: number
  tags?: string[]
  /** Ids of countries. */
  customer_reach?: number[]
  followers: number
  /** Unix seconds. */
  updatetime: number
}

/**
 * A uid and a name are enough; `partners` fills in the rest.
 */
type Told = Pick<Partner, 'uid' | 'name'> & Partial<Partner>

/**
 * These come first in `partners`, so their channels get the lowest ids: the four of uid 18224 are
 * 70001 to 70004.
 */
const told: Told[] = [
  { uid: 18224, name: 'The Slow Kitchen', first_name: 'Ida', last_name: 'Brandt', country: 'US' },
  {
    uid: 51176,
    name: 'Marta Oyelaran',
    kind: 'influencer',
    method: 6,
    first_name: 'Marta',
    last_name: 'Oyelaran',
    country: 'GB',
  },
  {
    uid: 40318,
    name: 'Thrift Pilot',
    method: 2,
    first_name: 'Omar',
    last_name: 'Haddad',
    country: 'US',
    bidsOnTrademarks: true,
  },
  { uid: 56002, name: 'Plain Porridge', first_name: 'Ben', last_name: 'Okafor', country: 'CA' },
  {
    uid: 19377,
    name: 'Basket Bureau',
    method: 3,
    first_name: 'Petra',
    last_name: 'Novak',
    country: 'DE',
    onlyBrands: [11842],
  },
  { uid: 22907, name: 'Nest & Needle' },
  { uid: 30951, name: 'Homebody Weekly', method: 5, isCollaboration: true },
  { uid: 48213, name: 'Kettle Notes', invitedBy: 18224 },
  { uid: 51760, name: 'Quiet Rooms', invitedBy: 18224 },
  { uid: 20984, name: 'Deal Lantern', method: 2 },
  { uid: 50127, name: 'Rui and the Oven', kind: 'influencer', method: 6 },
  { uid: 47395, name: 'Plant Ledger', method: 5 },
  { uid: 52008, name: 'Small Space Society', kind: 'influencer', method: 6 },
  { uid: 46112, name: 'Our Sunday Table' },
  { uid: 49930, name: 'Fern & Filament' },
  { uid: 53311, name: 'Northbound Media (UK)', kind: 'agency', method: 8 },
]

/**
 * Each is paired with each of `papers` and `newPapers`: 40 subjects make 360 established partners
 * and 160 newcomers.
 */
const subjects = [
  'Porch',
  'Larder',
  'Attic',
  'Trail',
  'Thread',
  'Copper Pan',
  'Rainy Day',
  'Window Seat',
  'Second Cup',
  'Back Garden',
  'Night Bus',
  'Odd Sock',
  'Tin Mug',
  'Slow Train',
  'Corner Shop',
  'Wool & Wax',
  'Lamplight',
  'Paper Boat',
  'Salt Marsh',
  'Two Spoons',
  'Open Shed',
  'Long Weekend',
  'Blue Door',
  'Borrowed Bike',
  'Market Day',
  'Old Map',
  'Stone Fruit',
  'First Frost',
  'Low Tide',
  'Spare Room',
  'Good Drawer',
  'Green Bench',
  'Early Bird',
  'Little Ladder',
  'Ink & Oats',
  'Warm Socks',
  'Half Moon',
  'Loose Button',
  'Bread Bin',
  'Small Hours',
]
const papers = ['Journal', 'Diary', 'Finds', 'Post', 'Club', 'Letters', 'Review', 'Edit', 'Daily']
/**
 * Shares no word with `papers`, so that no newcomer gets the name, and with it the address, of an
 * established partner.
 */
const newPapers = ['Notes', 'Guide', 'Table', 'Week']
const firstNames = ['Ada', 'Jonas', 'Mei', 'Tariq', 'Elsa', 'Diego', 'Anong', 'Ruth', 'Kofi', 'Linh']
const lastNames = ['Marsh', 'Ferreira', 'Chen', 'Aziz', 'Holm', 'Suarez', 'Srisai', 'Adler', 'Mensah', 'Tran']

/**
 * Lowers the case first, as the pattern would drop capitals. Spaces, digits and signs go too:
 * "Fern & Filament" becomes "fernfilament".
 */
const addressOf = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, '')

/** Has signed up, and added no account yet. */
const beginner: Told = { uid: 57_001, name: 'Wren Halloway', kind: 'influencer', method: 6 }

export const partners = records('partners', (_, random): Partner[] => {
  // A row's nine uids span 104, less than the 211 between rows, so none meet. The highest is 60000
  // + 39 * 211 + 8 * 13 = 68333, below the newcomers' 69000; more subjects would bring the two
  // ranges closer.
  const others = subjects.flatMap((subject, row) =>
    papers.map((paper, column): Told => ({
      uid: 60_000 + row * 211 + column * 13,
      name: `${subject} ${paper}`,
      kind: random.pick(['publisher', 'publisher', 'influencer']),
      method: random.whole(1, 7),
    })),
  )
  // Uids run 69000, 69003, 69006, 69009, then 69017 for the next subject. `channels` names the
  // first four by number, so they depend on "Porch" staying first. The method comes from the
  // position and uses no draw.
  const newcomers = subjects.flatMap((subject, row) =>
    newPapers.map((paper, column): Told => ({
      uid: 69_000 + row * 17 + column * 3,
      name: `${subject} ${paper}`,
      method: 1 + ((row + column) % 7),
      isNewcomer: true,
    })),
  )
  // The draws are made for each partner, even where its own value then replaces them. So telling a
  // first name or country for one partner leaves the others' values as they were, while adding a
  // partner shifts the draws of those after it.
  return [...told, ...others, ...newcomers, beginner].map((partner) => ({
    kind: 'publisher',
    method: 1,
    email: `hello@${addressOf(partner.name)}.example`,
    first_name: random.pick(firstNames),
    last_name: random.pick(lastNames),
    country: random.pick(['US', 'US', 'GB', 'CA', 'DE', 'AU']),
    joined: daysAgo(random.whole(20, 1600)).unix(),
    ...partner,
  }))
})

/** Those who can sign in have filled in all that the editor asks. */
const logos: Record<number, string> = {
  18224: 'bowl',
  51176: 'coat',
  40318: 'basket',
  56002: 'mug',
  19377: 'bottle',
}
/**
 * Call it just for uids in `logos`, as `channels` does; another uid would give a picture named
 * "product-undefined.svg". The ids stand for Home & garden and Food & drink, and for the United
 * States and Canada.
 */
const described = (uid: number, name: string): Partial<Channel> => ({
  pic: `/sandbox/files/product-${logos[uid]}.svg`,
  description: `What ${name} tries, buys and keeps.`,
  c_category_ids: '100,200',
  is_all_promotable: 0,
  tags: ['reviews', 'home'],
  customer_reach: [1, 4],
})

/**
 * Taken from the front: an influencer with one further account gets Pinterest, uid 50127 also
 * Facebook. Without a number of its own, a uid divisible by 7 gets none. `??` rather than `||`
 * keeps the 0 set for the beginner.
 */
const networks = ['Pinterest', 'Facebook', 'Instagram', 'Twitch']
/** One influencer has five accounts, one has three, most have two. */
const furtherNetworks = (uid: number) =>
  networks.slice(0, { [beginner.uid]: 0, 52008: 4, 50127: 2, 51176: 1 }[uid] ?? (uid % 7 ? 1 : 0))

export const channels = records('channels', (world, random): Channel[] => {
  // Replaces the single account that a partner would get. An empty object stands for an account
  // with all the defaults, an empty list for no account at all.
  const own: Record<number, Partial<Channel>[]> = {
    18224: [
      {},
      {
        property_type: 'SOCIAL_NETWORK',
        c_name: 'Instagram',
        title: 'slow.kitchen',
        host: 'https://instagram.example/slow.kitchen',
      },
      {
        property_type: 'MOBILE',
        c_name: 'ios',
        title: 'Slow Kitchen Timer',
        host: 'https://apps.apple.com/app/id1500301',
      },
      {
        property_type: 'SOCIAL_NETWORK',
        c_name: 'Youtube',
        title: 'Slow Kitchen Films',
        host: 'https://youtube.example/slowkitchen',
        status: 2,
      },
    ],
    [beginner.uid]: [],
    56002: [{ status: 0, ischeck: 0, followers: 300 }],
    69000: [
      {},
      {
        property_type: 'SOCIAL_NETWORK',
        c_name: 'Instagram',
        title: 'porch.notes',
        host: 'https://instagram.example/porch.notes',
      },
      {
        property_type: 'MOBILE',
        c_name: 'android',
        title: 'Porch Weather',
        host: 'https://apps.example/porch',
      },
    ],
    69003: [
      {
        title:
          'The Unhurried Encyclopaedia of Porches, Verandas, Loggias and Other Places to Sit Down Outside, with Letters from Our Readers',
        host: 'https://the-unhurried-encyclopaedia-of-porches-verandas-loggias.example/letters',
      },
    ],
    69006: [{ host: 'javascript:alert(document.domain)' }],
    69009: [{ host: 'porch-week.example' }],
  }
  // What sets an influencer's first account apart from the website defaults. The network is drawn
  // once, so that `c_name` and `host` agree.
  function social(name: string): Partial<Channel> {
    const c_name = random.pick(['Instagram', 'Youtube', 'TikTok'])
    return {
      property_type: 'SOCIAL_NETWORK',
      c_name,
      host: `https://${c_name.toLowerCase()}.example/${addressOf(name)}`,
    }
  }
  // The order of the spreads matters: defaults, then the description for uids in `logos`, then the
  // account's own values. That is how one account of uid 18224 ends up declined, with status 2
  // over the default 1.
  const first: Omit<Channel, 'id'>[] = world.get(partners).flatMap(({ uid, name, kind, method, joined }) =>
    (own[uid] ?? [kind === 'influencer' ? social(name) : {}]).map((channel, index) => ({
      uid,
      property_type: 'WEBSITE' as const,
      c_name: '',
      title: name,
      host: `https://${addressOf(name)}.example`,
      pic: '',
      status: 1 as const,
      ischeck: 1 as const,
      isdefault: index === 0 ? (1 as const) : (0 as const),
      main_c_id: method,
      followers: random.whole(2, 900) * 100,
      updatetime: joined,
      ...(uid in logos && described(uid, name)),
      ...channel,
    })),
  )
  // Each copies the influencer's first account and so keeps its method, status and kind of
  // property. The `!` holds because the beginner, the one influencer without a first account, has
  // no further networks to map.
  const further = world.get(partners).flatMap(({ uid, name, kind }) =>
    kind === 'influencer'
      ? furtherNetworks(uid).map((c_name) => ({
          ...first.find((channel) => channel.uid === uid)!,
          c_name,
          title: `${name} on ${c_name}`,
          host:
            uid === 52008 && c_name === 'Twitch'
              ? 'javascript:alert(1)'
              : `https://${c_name.toLowerCase()}.example/${addressOf(name)}.more`,
          isdefault: 0 as const,
          followers: random.whole(2, 900) * 100,
        }))
      : [],
  )
  // Further accounts follow all the first ones, so a change in `furtherNetworks` moves no id of a
  // first account.
  return [...first, ...further].map((channel, index) => ({ id: 70_001 + index, ...channel }))
})

/** Ids of the sample influencers' accounts beyond the first. None has joined a programme yet. */
export const furtherAccounts = records('furtherAccounts', (world) => {
  // `flatMap` filters and maps in one pass: a bare uid becomes one entry, an empty list none.
  const influencers = new Set(
    world.get(partners).flatMap(({ uid, kind }) => (kind === 'influencer' ? uid : [])),
  )
  // The extra accounts of uid 18224 stay out although they are not default, as that partner is a
  // publisher.
  return new Set(
    world.get(channels).flatMap(({ id, uid, isdefault }) => (influencers.has(uid) && !isdefault ? id : [])),
  )
})
