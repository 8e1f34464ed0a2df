/*
 * Keeps a brand's newsletters, works out who gets each one, and sends those that are due. A letter
 * names its addressees by a set, by single people, campaigns or groups, and by those left out;
 * `addressees` resolves this against the audience until `send` fixes the result in `sentTo`. The
 * samples are 45 letters already sent, which are only marked and mail nobody, and 12 that wait for
 * their time through `sendInTime`.
 */
import { range, uniq, without } from 'es-toolkit'
import type { StoredRecipient, Tag } from '@/messaging/newsletters/newsletters.api'
import { type World, daysAgo, later, popular, records } from '~sandbox/core'
import { type Audience, audienceOf } from './people'

/**
 * `type` says which list of the audience `id` belongs to, as a campaign and a group could have the
 * same number.
 */
export interface Named {
  type: StoredRecipient['recipient_type']
  id: number
  name: string
}

export interface Draft {
  id: number
  brand: number
  subject: string
  content: string
  named: Named[]
  /** The whole set that it goes to, less `leftOut`. */
  tag?: Tag
  /**
   * Uids, taken away from the named people as well as from the set.
   */
  leftOut: number[]
  send_time: number
  /** The brand's own, if it goes through that. */
  mailbox?: string
  /** Who got it; nothing while it waits. */
  sentTo?: number[]
  openRate?: number
}

/** Each one once. Until a letter has left, its sets, campaigns and groups may still change. */
export function addressees(audience: Audience, { sentTo, tag, named, leftOut }: Draft) {
  // An entry that the audience no longer has adds nobody instead of failing.
  const inNamed = named.flatMap(({ type, id }) => audience[type].find((one) => one.id === id)?.uids ?? [])
  // Once `sentTo` is there it wins, so later changes to groups or followers do not alter who got
  // the letter. Before that, a set of 1, 2, 3 with 3 and 4 named and 2 left out gives 1, 3, 4.
  return sentTo ?? without(uniq([...(tag ? audience.sets[tag] : []), ...inNamed]), ...leftOut)
}

/**
 * `sentTo` is stored before the mails go out, so the mails and the record come from one list. Uids
 * without a partner stay in it but get no mail.
 */
export function send(world: World, letter: Draft) {
  const audience = audienceOf(world, letter.brand)
  const { subject, content, mailbox } = letter
  letter.sentTo = addressees(audience, letter)
  for (const { email } of audience.people(letter.sentTo))
    world.mail(email, { subject, body: bodyOf(content, mailbox) })
}

export const bodyOf = (content: string, mailbox?: string) =>
  mailbox ? `Through ${mailbox}: ${content}` : content

/** Unless it is deleted or replaced by then. */
export const sendInTime = (world: World, letter: Draft) =>
  later(world, letter.send_time, () => world.get(letters).includes(letter) && send(world, letter))

const topics = ['Ash boards', 'Linen', 'Stoneware', 'Gift guides', 'Commission', 'Samples', 'New banners']
const SENT = 45
const SCHEDULED = 12

export const letters = records('newsletters', (world, random): Draft[] => {
  const audience = audienceOf(world, popular)
  // Takes `count` entries beginning at place `from`; near the end of the list there may be fewer.
  const pick = (type: Named['type'], from: number, count: number) =>
    audience[type].slice(from, from + count).map(({ id, name }) => ({ type, id, name }))
  // Goes to the whole set but for its fourth, fifth and sixth person.
  const lessThree = { tag: 'all' as const, named: [], leftOut: audience.sets.all.slice(3, 6) }
  // Special cases by place in the list. They are spread last over the common letter, so whatever
  // they leave out keeps its usual value; those with a `tag` empty `named` to go to the set alone.
  const told: Record<number, Partial<Draft>> = {
    0: { subject: 'Winter tables are here', ...lessThree, openRate: 0.29 },
    1: { subject: 'Thirty of you asked for samples', named: pick('user', 0, 30) },
    2: { subject: 'A word from our own desk', mailbox: 'partners@hollinrye.example' },
    3: { subject: 'Boards (all sizes) now <b>bolder</b>', content: '<p>Write &lt;b&gt; for bold.</p>' },
    4: {
      subject: 'Care for your board',
      content: '<p>Oil it <b>twice</b> a year.</p><script>document.title = "Taken over"</script>',
    },
    5: {
      subject: 'For those who cook with us',
      named: [...pick('user', 0, 1), ...pick('campaign', 1, 1), ...pick('group', 1, 1)],
    },
    6: { subject: 'Thank you for writing', tag: 'communicated', named: [] },
    [SENT + SCHEDULED - 1]: {
      subject: 'Spring is coming',
      ...lessThree,
      tag: 'followed',
      leftOut: audience.sets.followed.slice(0, 3),
    },
  }

  return range(SENT + SCHEDULED).map((nth) => {
    const topic = topics[nth % topics.length]!
    // Sent letters go back in steps of four days, from 2 days ago to 178. Waiting ones go forward
    // in steps of three: place 45 gives (45 - 45 - 1) * 3 = -3, which is three days ahead, and
    // place 56 gives 36 days ahead.
    const letter: Draft = {
      id: 8001 + nth,
      brand: popular,
      subject: `${topic}, letter ${nth + 1}`,
      content: `<p>Hello,</p><p>there is news about <b>${topic.toLowerCase()}</b>. Your links are ready, and we are glad to answer questions.</p>`,
      named: pick('user', nth, random.whole(1, 6)),
      leftOut: [],
      send_time: daysAgo(nth < SENT ? 2 + nth * 4 : (SENT - nth - 1) * 3, '09:30').unix(),
      openRate: nth < SENT ? random.whole(10, 90) / 100 : 0,
      ...told[nth],
    }
    // Past letters get their addressees directly and not through `send`, which would mail them
    // again.
    if (nth < SENT) letter.sentTo = addressees(audience, letter)
    else sendInTime(world, letter)
    return letter
  })
})
