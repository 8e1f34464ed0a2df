/*
 * Answers a brand's request for the profile of one newsletter recipient, and can fill the sandbox
 * with many more recipients. The detail action first settles whether the brand may see this
 * person, then joins the person's row with channels, proposals, contacts and the follow state. The
 * filling action needs no input and only adds records, which the audience lookups can then find.
 */
import type { getRecipientDetail } from '@/messaging/newsletters/newsletters.api'
import { actions, channels, partners, popular, open, refuse, relations } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { proposalsIn } from '~sandbox/world/campaigns/moves'
import { campaignOf, historyOf } from '~sandbox/world/campaigns/proposals'
import { withScope } from '~sandbox/world/creatives/allowed'
import { contactsWith } from '~sandbox/world/influencers/contacts'
import { follows } from '~sandbox/world/influencers/people'
import { letters } from '~sandbox/world/messaging/newsletters/letters.records'
import { audienceOf, personRow } from '~sandbox/world/messaging/newsletters/people'

export default actions({
  'newsletter/recipients_detail': withScope('view_news_letters_menu')<typeof getRecipientDetail>((call) => {
    const { world, brand, input } = call
    const uid = input.number('userid')
    const audience = audienceOf(world, brand.id)
    const partner = audience.people([uid])[0]
    const mails = world.get(letters).filter((one) => one.brand === brand.id && one.sentTo?.includes(uid))
    // A known uid is not enough: the partner must have had a letter from this brand or be in
    // audience.user. An old letter therefore keeps the profile open after the person has left that
    // group.
    if (!partner || !(mails.length || audience.user.some(({ id }) => id === uid)))
      refuse(1, 'This partner does not exist')

    // One uid can have proposals with several brands, so the campaign's brand decides which of
    // them show here.
    const proposals = proposalsIn(world).filter(
      (one) => one.uid === uid && campaignOf(world, one).brand === brand.id,
    )
    // Fields written after the spread win over those of personRow. A status that starts with Draft
    // is given out as Approved.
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
      contact_history: contactsWith(call, uid),
    }
  }),

  'outside/fill_recipients': open(({ world }) => {
    const all = world.get(partners)
    const member = world.get(relations).find((one) => one.brand === popular && one.status === 'adopt')!
    for (let nth = 1; nth <= 1000; nth++) {
      // The uids run from 800001 to 801000, and the relation pushed next takes the same uid, so
      // that each person has a matching relation.
      all.push({ ...all[0]!, uid: 800_000 + nth, name: `Reader ${nth}` })
      world.get(relations).push({ ...member, uid: 800_000 + nth })
    }
  }),
})
