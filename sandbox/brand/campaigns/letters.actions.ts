/*
 * Answers a campaign's letter calls from one list of letters kept in the world. Search and sending
 * both draw on the campaign's influencers, so a letter reaches nobody outside them. Sending checks
 * everything first, then mails each partner and puts one letter on the list, where the other calls
 * find it.
 */
import type { getLetter, Letter, listLetters, listRecipients } from '@/brand/campaigns/letters/letters.api'
import { actions, daysAgo, now, page, records, refuse, type BrandCall } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'
import { campaigner, named } from '~sandbox/world/campaigns/campaigns'
import { influencersOf, partnerOf } from '~sandbox/world/campaigns/proposals'

const PLATFORM = 'letters@quillanderix.example'

/** The newest first. */
const letters = records('campaignLetters', (): (Letter & { brand: number; campaign: number })[] => [
  {
    ...{ id: 590_001, brand: 11842, campaign: 3102, from: PLATFORM, send_time: daysAgo(1, '15:05').unix() },
    recipients: ['Marta Oyelaran', 'Rui and the Oven', 'Small Space Society', 'The Slow Kitchen'],
    subjects: 'The boards are on their way',
    message: 'Hello all,\n\nthe samples left us this morning. <b>Oil them once</b> before you film.',
  },
])

/**
 * Reduces the influencer rows to id and name, the two fields that searching and sending use.
 */
const recipientsOf = (call: BrandCall) =>
  influencersOf(call, named(call, 'campaign_id')).map(({ userid, uname }) => ({ userid, uname }))

export default actions({
  'campaign/newsletters': campaigner<typeof listLetters>((call) => {
    const { id } = named(call, 'campaign_id').fields
    return page(
      call.world.get(letters).filter(({ campaign }) => campaign === id),
      call.input,
    )
  }),

  'campaign/newsletter_detail': campaigner<typeof getLetter>(
    ({ world, brand, input }) =>
      world.get(letters).find((one) => one.brand === brand.id && one.id === input.number('newsletter_id')) ??
      refuse(1, 'This letter does not exist'),
  ),

  'campaign/search_recipients': campaigner<typeof listRecipients>((call) => {
    const list = recipientsOf(call).filter(({ uname }) => call.input.finds('search', uname))
    return { list, count: list.length }
  }),

  'campaign/send_newsletters': campaigner((call) => {
    const { world, brand, input } = call
    // Compared as text, and ids that are no recipients of this campaign drop out silently: of "7"
    // and "999", with only 7 among them, one is written to.
    const chosen = recipientsOf(call).filter(({ userid }) => input.list('uids').includes(String(userid)))
    if (!chosen.length) refuse(1, 'There is nobody to write to')
    // An empty body is refused, while an empty subject passes.
    const [subject, body] = [input.text('subject'), input.text('body') || refuse(1, 'The letter is empty')]
    const from = input.flag('send_via_brand_email')
      ? settingsOf(world, brand).mailbox || refuse(1, 'No mailbox is connected')
      : PLATFORM
    // In seconds. A time already past is lifted to now: asked for 900 at 1000, it becomes 1000.
    const send_time = Math.max(now(), input.number('send_time'))
    // Mail takes milliseconds, hence the factor of 1000, while the stored letter keeps seconds.
    for (const { userid } of chosen)
      world.mail(partnerOf(world, { uid: Number(userid) }).email, { subject, body, at: send_time * 1000 })
    // Put in front to keep the newest first. The brand is stored too, because the detail call
    // looks a letter up by brand and id.
    world.get(letters).unshift({
      ...{ id: world.newId(), brand: brand.id, campaign: input.number('campaign_id'), from, send_time },
      ...{ subjects: subject, message: body, recipients: chosen.map(({ uname }) => uname) },
    })
  }),
})
