import { brands } from './brands.records'
import { daysAgo } from './dates'
import { channels } from './partners.records'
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
  /** The brand asked, not the partner. */
  invited: boolean
  message: string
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

/** Made for the brands and partners that someone can sign in as; nobody sees the others' side. */
export const relations = records('relations', (world, random): Relation[] => {
  const seenBrands = new Set(world.get(brandUsers).flatMap((user) => user.brands))
  const seenPartners = new Set(world.get(partnerUsers).map(({ uid }) => uid))
  const approved = world.get(channels).filter(({ status }) => status === 1)

  return world.get(brands).flatMap(({ id: brand, isNew }) =>
    approved.flatMap(({ id: channel, uid, updatetime }): Relation[] => {
      const seen = seenBrands.has(brand) || seenPartners.has(uid)
      const usual = seenBrands.has(brand) ? odds : rareOdds
      const status = random.pick(brand === popular ? popularOdds : usual)
      if (!seen || !status || isNew) return []
      const invited = status === 'verifing' && random.chance(0.4)
      const message = invited ? '' : random.pick(messages)
      return [
        {
          brand,
          channel,
          uid,
          status,
          invited,
          message,
          updated: Math.max(updatetime, daysAgo(random.whole(1, 1100), '10:12').unix()),
        },
      ]
    }),
  )
})
