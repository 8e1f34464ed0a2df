import { brands, type Brand } from './brands.records'
import { daysAgo } from './dates'
import { channels, furtherAccounts, partners, type Partner } from './partners.records'
import { brandUsers, partnerUsers } from './users.records'
import { records } from './world'

/** Approved, waiting, declined, suspended; as the requests of both sides call them. */
export type ApplyStatus = 'adopt' | 'verifing' | 'refuse' | 'terminated'

/** What one channel of a partner is to one brand. Both sides read it, so that they always agree. */
export interface Relation {
  /** Id of the brand's programme. */
  brand: number
  channel: number
  uid: number
  status: ApplyStatus
  /** What it was before the brand ended it. */
  before?: ApplyStatus
  /** The brand asked, not the partner. */
  invited: boolean
  message: string
  /** The brand's group that it was put into. */
  group?: number
  /** Unix seconds of the last change of status. */
  updated: number
}

const messages = [
  'We test kitchen things for months before we write about them. Your boards would lead our January guide.',
  'Our readers ask for brands that repair what they sell.',
  'We send a newsletter every Sunday and would like to show three of your products.',
  '',
]

const often = <T>(count: number, value: T) => Array.from({ length: count }, () => value)
const odds: (ApplyStatus | '')[] = [
  ...often(3, 'adopt' as const),
  'verifing',
  'refuse',
  'terminated',
  ...often(4, '' as const),
]
/** Most of the brands that nobody signs in as are still new to the partners. */
const rareOdds: (ApplyStatus | '')[] = [...odds.filter(Boolean).slice(1), ...often(20, '' as const)]
/** The brand with the most partners, so that every list is seen full. */
export const popular = 11842
const popularOdds: ApplyStatus[] = [
  ...often(16, 'adopt' as const),
  'verifing',
  'refuse',
  'refuse',
  'terminated',
]

/** What most newcomers are to the brand: several pages of each, some of them members by invitation. */
const newcomerOdds: [ApplyStatus, invited: boolean][] = [
  ...often(4, ['verifing', false] as [ApplyStatus, boolean]),
  ...often(3, ['verifing', true] as [ApplyStatus, boolean]),
  ...often(3, ['adopt', true] as [ApplyStatus, boolean]),
  ['refuse', false],
  ['terminated', false],
]

/** What influencers' further accounts are to the brand, in turn. */
const furtherStates: [ApplyStatus, invited: boolean][] = [
  ['verifing', false],
  ['verifing', true],
  ['refuse', false],
  ['terminated', false],
]

/** The latest applications to the popular brand, newest first. */
const applications: [uid: number, message: string][] = [
  [
    48213,
    'We test kitchen things for months before we write about them. Your ash boards would lead our January guide to slow breakfasts, with a link in the newsletter to 21,000 readers.',
  ],
  [51760, '<p>Quiet rooms need <b>quiet things</b>.</p><p>Three of your bowls are on my shelf already.</p>'],
  [20984, ''],
  [
    47395,
    'I grow what I cook.<script>document.title = "Taken over"</script><img src="x" onerror="alert(1)">',
  ],
  [46112, 'Sunday lunch for eight, every week, with the same board.'],
  [49930, 'Would you send a sample?'],
  [30951, 'All three of us write, so we join together or not at all.'],
]

const pictures = ['board', 'hollin'].map((name) => `<img src="/sandbox/files/${name}.svg" alt="">`).join(' ')
/** Invitations from a brand that asked for two channels together, and for the third by itself. */
const inviting = 12960
const invitations = [
  {
    days: 2,
    count: 2,
    message: `<p>Hello Ida,</p><p>would your kitchen like a bathroom shelf beside it? We send all five products to both of you.</p><p>${pictures}</p>`,
  },
  { days: 5, count: 1, message: '' },
]

/** What a brand writes to whom it invites, unless it wrote something of its own. */
export const invitationText = ({ sitename, commission }: Brand, { first_name }: Partner, own = '') =>
  own ||
  `<p>Hello ${first_name},</p><p>your readers would like what we make. Join <b>${sitename}</b> and earn ${commission}% of every order.</p>`

/** Made for the brands and partners that someone can sign in as; nobody sees the others' side. */
export const relations = records('relations', (world, random): Relation[] => {
  const seenBrands = new Set(world.get(brandUsers).flatMap((user) => user.brands))
  const seenPartners = new Set(world.get(partnerUsers).map(({ uid }) => uid))
  const newcomers = new Set(world.get(partners).flatMap(({ uid, isNewcomer }) => (isNewcomer ? [uid] : [])))
  const further = world.get(furtherAccounts)
  const approved = world.get(channels).filter(({ id, status }) => status === 1 && !further.has(id))
  const since = (joined: number, days: number) => Math.max(joined, daysAgo(days, '10:12').unix())

  const usual = world.get(brands).flatMap(({ id: brand, isNew }) =>
    approved.flatMap(({ id: channel, uid, updatetime }): Relation[] => {
      if (newcomers.has(uid)) return []
      const seen = seenBrands.has(brand) || seenPartners.has(uid)
      const usualOdds = seenBrands.has(brand) ? odds : rareOdds
      const status = random.pick(brand === popular ? popularOdds : usualOdds)
      if (!seen || !status || isNew) return []
      const invited = status === 'verifing' && random.chance(0.4)
      const message = invited ? '' : random.pick(messages)
      const updated = since(updatetime, random.whole(1, 1100))
      return [{ brand, channel, uid, status, invited, message, updated }]
    }),
  )
  applications.forEach(([uid, message], place) => {
    const relation = usual.find((one) => one.brand === popular && one.uid === uid)
    const updated = daysAgo(place + 1, '16:40').unix()
    Object.assign(relation ?? {}, { status: 'verifing', invited: false, message, updated })
  })

  const invitable = approved.filter(({ uid }) => uid === 18224)
  const invited = invitations.flatMap(({ days, count, message }) =>
    invitable.splice(0, count).map(({ id: channel, uid }): Relation => {
      const updated = daysAgo(days, '14:05').unix()
      return { brand: inviting, channel, uid, status: 'verifing', invited: true, message, updated }
    }),
  )
  const others = usual.filter(({ brand, uid }) => brand !== inviting || uid !== 18224)

  const fresh = approved
    .filter(({ uid }) => newcomers.has(uid))
    .map(({ id: channel, uid, updatetime }): Relation => {
      const [status, invited] = random.pick(newcomerOdds)
      const message = invited ? '' : random.pick(messages)
      const updated = since(updatetime, random.whole(10, 90))
      return { brand: popular, channel, uid, status, invited, message, updated }
    })
    // Some are still to be found. All who applied stay, and the first, who stand for something special.
    .filter(({ uid, channel, status, invited }) =>
      status === 'verifing' ? !invited || channel % 3 : uid < 69_020 || channel % 4 === 0,
    )
  const ofInfluencers = world
    .get(channels)
    .filter(({ id, uid }) => further.has(id) && uid !== 51176)
    .map(({ id: channel, uid }): Relation => {
      const [status, invited] = furtherStates[uid === 50127 ? 0 : channel % furtherStates.length]!
      const updated = daysAgo(uid === 50127 ? 9 : 100 + (channel % 200), '08:30').unix()
      return {
        brand: popular,
        channel,
        uid,
        status,
        invited,
        message: invited ? '' : random.pick(messages),
        updated,
      }
    })
  return [...others, ...invited, ...fresh, ...ofInfluencers]
})

/** Partners whose further channels a brand lets in without looking. */
export const trusted = records('trusted', (): { brand: number; uid: number }[] => [])
