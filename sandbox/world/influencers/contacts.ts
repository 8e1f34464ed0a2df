/*
 * Gathers the history between a brand and one partner from four sources: bonus orders, newsletters
 * sent, invitations and the logs of campaign proposals. Each source is mapped to rows with a
 * `type` code and a `created_time`, and the joined rows are sorted once at the end. Bonuses also
 * carry an amount with the brand's currency sign, and proposals the name of their campaign.
 */
import { orderBy } from 'es-toolkit'
import { ordersOf, relations, type BrandCall } from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { proposalsIn } from '../campaigns/moves'
import { campaignOf } from '../campaigns/proposals'
import { letters } from '../messaging/newsletters/letters.records'

/** The kinds of contact, by what happened to a proposal. */
const contactTypes: Record<string, string> = {
  Terminated: '4',
  Applied: '5',
  Approved: '6',
  Invited: '7',
  InvitationDeclined: '8',
}

/** What passed between the brand and a partner, the newest first. */
export function contactsWith({ world, brand }: BrandCall, uid: number) {
  const mails = world.get(letters).filter((one) => one.brand === brand.id && one.sentTo?.includes(uid))
  const proposals = proposalsIn(world).filter((one) => one.uid === uid && one.brand === brand.id)
  // An invitation has no time of its own here, so its row takes the time when the relation was
  // last updated.
  const invitations = world
    .get(relations)
    .filter((one) => one.brand === brand.id && one.uid === uid && one.invited)
  const bonuses = ordersOf(world, { brand: brand.id }).filter(
    (one) => one.uid === uid && one.type === 'merchant_bonus',
  )
  const contacts = [
    ...bonuses.map(({ commission, time }) => ({
      type: '1',
      amount: commission,
      sign: currencyOf(brand.currency).sign,
      created_time: time,
    })),
    ...mails.map(({ send_time }) => ({ type: '2', created_time: send_time })),
    ...invitations.map(({ updated }) => ({ type: '7', created_time: updated })),
    ...proposals.flatMap((one) =>
      one.log.flatMap(({ event, created_time }) => {
        // One proposal can give several rows, one for each log entry with a known event; the empty
        // array drops the others. An `Invited` entry shares type 7 with the invitations above but
        // has a `campaign_name`.
        const type = contactTypes[event]
        return type ? { type, campaign_name: campaignOf(world, one).fields.name, created_time } : []
      }),
    ),
  ]
  return orderBy(contacts, ['created_time'], ['desc'])
}
