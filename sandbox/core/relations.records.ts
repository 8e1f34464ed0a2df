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

/** Made for the brands and partners that someone can sign in as; nobody sees the others' side. */
export const relations = records('relations', (world, random): Relation[] => {
  const seenBrands = new Set(world.get(brandUsers).flatMap((user) => user.brands))
  const seenPartners = new Set(world.get(partnerUsers).map(({ uid }) => uid))
  const approved = world.get(channels).filter(({ status }) => status === 1)

  return world.get(brands).flatMap(({ id: brand }) =>
    approved.flatMap(({ id: channel, uid }): Relation[] => {
      const seen = seenBrands.has(brand) || seenPartners.has(uid)
      const status = random.pick<ApplyStatus | ''>([
        'adopt',
        'adopt',
        'adopt',
        'verifing',
        'refuse',
        'terminated',
        '',
        '',
        '',
        '',
      ])
      if (!seen || !status) return []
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
          updated: daysAgo(random.whole(1, 400), '10:12').unix(),
        },
      ]
    }),
  )
})
