/*
 * Makes the conversations that a world starts with. `sampleConversations` collects them in one
 * list through its inner `add`, which keeps the first conversation of a brand and a partner and
 * ignores later ones. The order of the calls therefore decides what a pair gets: the two special
 * conversations come first, then members of the popular brand, then invitations, then other
 * brands. Texts come from a short talk, a set of unusual messages or a very long list.
 */
import { groupBy, uniq } from 'es-toolkit'
import {
  type Mode,
  type Random,
  type World,
  brands,
  channels,
  daysAgo,
  invitationText,
  partners,
  popular,
  furtherAccounts,
  relations,
} from '~sandbox/core'
import type { Conversation, Message } from './chat.records'
import { samplePdf } from './documents'

/**
 * `more` is spread last into the message, so it can add fields such as a title or override the
 * ones worked out before.
 */
type Line = [from: Mode, message: string, more?: Partial<Message>]

const talk: Line[] = [
  ['brand', '<p>Hello! Would you like to show our new range in January?</p>'],
  ['partner', '<p>Yes, gladly. Could you send <b>two samples</b>?</p>'],
  ['brand', '<p>They leave tomorrow. You should have them by Tuesday.</p>'],
  ['partner', '<p>Photos &amp; links follow next week.</p>'],
]

/**
 * A function and not a constant, because `samplePdf` stores a file when it is called. The messages
 * cover an invitation, an automatic reply, a picture, an attachment and markup with scripts that
 * would change the page's title if it ran.
 */
const everything = (): Line[] => [
  [
    'brand',
    '<p>Your soup series made us hungry. Would you show our ash boards?</p>',
    {
      message_type: '2',
      title: 'Invitation to "Winter tables"',
      campaign_name: 'Winter tables',
      campaign_id: 3101,
    },
  ],
  ['partner', 'Thank you for writing! I answer within two working days.', { is_auto_reply: 1 }],
  [
    'partner',
    '<p>The boards are here and they are lovely. First picture:</p><img src="/sandbox/files/board.svg" alt="Bread on an ash board">',
  ],
  [
    'brand',
    `<p>That light! Here are the terms: <a data-w-e-type="attachment" data-w-e-is-void data-w-e-is-inline href="${samplePdf('terms.pdf')}" target="_blank" download="terms.pdf">terms.pdf</a></p>`,
  ],
  [
    'partner',
    '<p>Signed. <a href="javascript:alert(1)">My copy</a></p><script>document.title = "Taken over"</script><img src="/sandbox/files/hollin.svg" alt="" onload="document.title = \'Taken over\'">',
  ],
]

/**
 * The brand writes notes 1, 4, 7 and so on, the partner the two after each.
 */
const long = () =>
  Array.from({ length: 2000 }, (_, nth): Line => [
    nth % 3 ? 'partner' : 'brand',
    `<p>Note ${nth + 1} on the long list</p>`,
  ])

/** The popular brand writes with some 50 partners, but not yet with Ida; she writes with as many others. */
export function sampleConversations(world: World, random: Random): Conversation[] {
  const all: Conversation[] = []
  // Counts across all conversations, so no two sample messages share an id.
  let lastId = 0

  // `end` is the time of the last message in seconds; the earlier ones are reckoned back from it.
  // A pair that is already in the list is left as it is. The brand must exist, or reading `m_id`
  // throws.
  function add(brand: number, uid: number, lines: Line[], end: number, isUnread = false, isPinned = false) {
    if (all.some((one) => one.brand === brand && one.uid === uid)) return
    const { m_id } = world.get(brands).find(({ id }) => id === brand)!
    const messages = lines.map(([from, message, more], nth): Message => {
      // Messages lie two minutes apart, with two more hours after every third one counted from the
      // end. With four lines they come at `end` less 7560, 240, 120 and 0 seconds, so the oldest
      // stays first.
      const after = lines.length - 1 - nth
      const sender = from === 'brand' ? { from_uid: 0, from_m_id: m_id } : { from_uid: uid }
      return {
        id: ++lastId,
        created_time: end - after * 120 - Math.floor(after / 3) * 7200,
        from,
        message,
        ...sender,
        ...more,
      }
    })
    // Only the side that did not write the last message can have something unread. The computed
    // key comes last, so it replaces one of the two zeros.
    const unread = {
      brand: 0,
      partner: 0,
      [lines.at(-1)![0] === 'brand' ? 'partner' : 'brand']: Number(isUnread),
    }
    all.push({
      id: all.length + 1,
      brand,
      uid,
      messages,
      unread,
      pinned: { brand: isPinned, partner: isPinned },
    })
  }
  const some = () => talk.slice(0, random.whole(1, talk.length))
  const day = (back: number) => daysAgo(back, '15:20').unix()

  // These two come before the members below, so that a shorter talk cannot take their place.
  add(popular, 51176, everything(), day(1), true)
  add(popular, 40318, long(), day(2), false, true)
  const members = world.get(relations).filter(({ status }) => status === 'adopt')
  // A partner may have several relations with the brand, hence `uniq`. The first three get the
  // whole talk and an unread mark; each further one ends a day earlier.
  uniq(members.filter(({ brand, uid }) => brand === popular && uid !== 18224).map(({ uid }) => uid))
    .slice(0, 50)
    .forEach((uid, nth) => add(popular, uid, nth < 3 ? talk : some(), day(3 + nth), nth < 3))

  // Invitations still waiting for an answer, without those to channels listed in
  // `furtherAccounts`.
  const invited = world
    .get(relations)
    .filter(
      ({ invited, status, channel }) =>
        invited && status === 'verifing' && !world.get(furtherAccounts).has(channel),
    )
  const seen = [
    ...invited.filter(({ brand, uid }) => brand !== popular && uid === 18224),
    ...invited.filter(({ brand, uid }) => brand === popular && uid !== 18224).slice(-4),
  ]
  // A brand that invited several channels of one partner gets one conversation with one message,
  // which lists all their titles. Text and time come from the first relation of the group.
  for (const same of Object.values(groupBy(seen, ({ brand, uid }) => `${brand} ${uid}`))) {
    const { brand: bid, uid, message, updated } = same[0]!
    const text = invitationText(
      world.get(brands).find(({ id }) => id === bid)!,
      world.get(partners).find((one) => one.uid === uid)!,
      message,
    )
    const channel = world
      .get(channels)
      .flatMap(({ id, title }) => (same.some((one) => one.channel === id) ? [title] : []))
    add(
      bid,
      uid,
      [['brand', text, { message_type: '1', title: 'Invitation to our programme', channel, bid }]],
      updated,
    )
  }
  // Up to 45 other brands write with partner 18224. Those whose invitation was added above keep
  // it, as `add` skips them. The first gets the unusual messages and the fourth is pinned.
  world
    .get(brands)
    .filter(({ id, isNew, program_status }) => id !== popular && !isNew && program_status === 1)
    .slice(0, 45)
    .forEach(({ id }, nth) => add(id, 18224, nth ? some() : everything(), day(1 + nth), false, nth === 3))
  return all
}
