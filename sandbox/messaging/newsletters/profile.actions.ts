import { orderBy } from 'es-toolkit'
import type { getRecipientDetail } from '@/messaging/newsletters/newsletters.api'
import { actions, channels, ordersOf, partners, popular, open, refuse, relations } from '~sandbox/core'
import { countries, currencyOf } from '~sandbox/core/lists'
import { proposalsIn } from '../../brand/campaigns/moves'
import { campaignOf, historyOf } from '../../brand/campaigns/proposals'
import { withScope } from '../../brand/creatives/allowed'
import { follows } from '../../brand/influencers/people'
import { letters } from './letters.records'
import { audienceOf, personRow } from './people'

/** The kinds of contact, by what happened to a proposal. */
const contactTypes: Record<string, string> = {
  Terminated: '4',
  Applied: '5',
  Approved: '6',
  Invited: '7',
  InvitationDeclined: '8',
}

export default actions({
  'newsletter/recipients_detail': withScope('view_news_letters_menu')<typeof getRecipientDetail>((call) => {
    const { world, brand, input } = call
    const uid = input.number('userid')
    const audience = audienceOf(world, brand.id)
    const partner = audience.people([uid])[0]
    const mails = world.get(letters).filter((one) => one.brand === brand.id && one.sentTo?.includes(uid))
    if (!partner || !(mails.length || audience.user.some(({ id }) => id === uid)))
      refuse(1, 'This partner does not exist')

    const proposals = proposalsIn(world).filter(
      (one) => one.uid === uid && campaignOf(world, one).brand === brand.id,
    )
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
          const type = contactTypes[event]
          return type ? { type, campaign_name: campaignOf(world, one).fields.name, created_time } : []
        }),
      ),
    ]
    return {
      ...personRow(call, audience, partner),
      uid,
      country: countries.find(({ code }) => code === partner.country)?.name_en,
      is_follow: follows(call, uid) ? 1 : 0,
      site_list: world
        .get(channels)
        .filter((one) => one.uid === uid && one.property_type === 'SOCIAL_NETWORK')
        .map(({ id, c_name, followers, host }) => ({
          site_id: id,
          site_type: c_name,
          fans: followers,
          host,
        })),
      relationship_history: proposals.map((one) => ({
        name: campaignOf(world, one).fields.name,
        status: one.status.startsWith('Draft') ? 'Approved' : one.status,
        history: historyOf(world, one),
      })),
      contact_history: orderBy(contacts, ['created_time'], ['desc']),
    }
  }),

  'outside/fill_recipients': open(({ world }) => {
    const all = world.get(partners)
    const member = world.get(relations).find((one) => one.brand === popular && one.status === 'adopt')!
    for (let nth = 1; nth <= 1000; nth++) {
      all.push({ ...all[0]!, uid: 800_000 + nth, name: `Reader ${nth}` })
      world.get(relations).push({ ...member, uid: 800_000 + nth })
    }
  }),
})
