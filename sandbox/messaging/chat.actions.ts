/*
 * Answers the chat for both sides, brands and partners, from the same conversations. A
 * conversation joins one brand and one partner and keeps its unread count and pin separately per
 * side; `sideOf` picks the caller's. Most handlers first settle the pair, either from a stored
 * conversation or from the ids in the request, and then describe the other side with `targetOf`.
 * Sending goes through `post`, and a brand's first message may bring an automatic answer with it.
 */
import type {
  ChatTab,
  ChatTarget,
  findAddressees,
  listConversations,
  listMessages,
  sendMessage,
} from '@/messaging/chat/chat.api'
import {
  type Brand,
  type MemberCall,
  type Partner,
  actions,
  both,
  brand,
  brands,
  dayOf,
  page,
  partner,
  partners,
  refuse,
  wholeAddress,
} from '~sandbox/core'
import { returnDraft } from '~sandbox/world/campaigns/tasks'
import { returnCardDraft } from '~sandbox/world/proposals/progress'
import { channelsOf } from '~sandbox/world/partners/partners'
import { settingsOf } from '~sandbox/world/catalogue/account.records'
import { asHtml } from '~sandbox/world/messaging/documents'
import { type Conversation, conversationsOf, post, sideOf } from '~sandbox/world/messaging/chat.records'

interface Pair {
  brand: Brand
  partner: Partner
}

/**
 * Relies on both still being in the world; a conversation without its brand or partner would break
 * the list.
 */
const pairOf = ({ world }: MemberCall, { brand, uid }: Conversation): Pair => ({
  brand: world.get(brands).find(({ id }) => id === brand)!,
  partner: world.get(partners).find((one) => one.uid === uid)!,
})

/** Brands name a partner by its user id, partners a brand by its merchant id. */
function askedPair(call: MemberCall, uidField: string): Pair {
  const { world, input } = call
  // The caller's own side comes from the call and only the other from the request, so nobody can
  // ask for a pair they are not part of.
  const brand =
    'brand' in call ? call.brand : world.get(brands).find(({ m_id }) => m_id === input.number('m_id'))
  const partner =
    'partner' in call ? call.partner : world.get(partners).find(({ uid }) => uid === input.number(uidField))
  return brand && partner ? { brand, partner } : refuse(1, 'There is nobody with this id')
}

/**
 * Gives undefined where the two have not written yet, which the callers take as an empty history.
 */
const between = (call: MemberCall, { brand, partner }: Pair) =>
  conversationsOf(call).find((one) => one.brand === brand.id && one.uid === partner.uid)

/**
 * Searches the caller's conversations only. Pinning and marking as unread write straight into the
 * object it returns.
 */
const asked = (call: MemberCall) =>
  conversationsOf(call).find(({ id }) => id === call.input.number('chat_id')) ??
  refuse(1, 'This conversation does not exist')

/**
 * Describes the one opposite: a partner sees the brand, a brand sees the partner. The test is on
 * the call, as the pair has both. A brand's uid is made from its merchant id, 66303 giving 166303,
 * while requests name the brand by `m_id`.
 */
function targetOf(call: MemberCall, { brand, partner }: Pair): ChatTarget {
  if ('partner' in call)
    return {
      uid: brand.m_id + 100_000,
      nickname: brand.sitename,
      avatar: wholeAddress(call, brand.logo),
      brand_id: brand.id,
    }
  return {
    uid: partner.uid,
    nickname: partner.name,
    avatar: '',
    atype: partner.kind === 'influencer' ? '2' : '1',
    channel_list: channelsOf(call, partner.uid),
    account_level_collaboration: partner.isCollaboration ? 1 : 0,
  }
}

function isInTab(call: MemberCall, { messages, unread }: Conversation) {
  // Functions and not values, so only the tab asked for is worked out. The type makes a new
  // `ChatTab` fail to compile until it has an entry.
  const tabs: Record<ChatTab, () => unknown> = {
    all: () => true,
    unread: () => unread[sideOf(call)],
    // Counts the senders who wrote by hand. If a brand writes and only the automatic answer comes
    // back, that is one sender, and the conversation is not listed as replied.
    replied: () =>
      new Set(messages.filter(({ is_auto_reply }) => !is_auto_reply).map(({ from }) => from)).size === 2,
    direct: () => messages.some(({ message_type }) => !message_type),
  }
  return (tabs[call.input.text('tab') as ChatTab] ?? refuse(1, 'There is no such tab'))()
}

function isInRange({ input }: MemberCall, brand: Brand, time: number) {
  const day = dayOf(brand, time)
  // Days are compared as text, both ends included. Without an end, "9" sorts after any day whose
  // year starts with 1 or 2, so the range stays open.
  return day >= input.text('start_time').slice(0, 10) && day <= input.text('end_time', '9').slice(0, 10)
}

const typeOf = ({ special_type }: Brand) => ({ AMAZON: 'amz', WALMART: 'wmt', '': 'dtc' })[special_type]
/**
 * Without a list a partner may write to any brand; with one, only to those in it, and an empty
 * list allows none.
 */
const isFree = ({ partner, brand }: Pair) => partner.onlyBrands?.includes(brand.id) ?? true
const textOf = ({ input }: MemberCall) => input.text('message') || refuse(1, 'The message is empty')

export default actions({
  'chat/chat_list': both<typeof listConversations>((call) => {
    const { input } = call
    const side = sideOf(call)
    const order = input.text('sort_order') === 'asc' ? 1 : -1
    const rows = conversationsOf(call).flatMap((one) => {
      const pair = pairOf(call, one)
      const target = targetOf(call, pair)
      // The last message stands for the conversation: its text is searched, and its time is used
      // for range and order. A conversation therefore needs at least one message.
      const { title, message, created_time } = one.messages.at(-1)!
      const isListed =
        isInTab(call, one) &&
        input.finds('keywords', target.nickname, message) &&
        input.allows('brand_type', typeOf(pair.brand)) &&
        isInRange(call, pair.brand, created_time)
      const row = {
        id: one.id,
        m_id: pair.brand.m_id,
        target,
        unread_count: one.unread[side],
        is_pinned: one.pinned[side],
        updated_time: created_time,
        last_message: { title, message },
      }
      return isListed ? [row] : []
    })
    // Pinned rows come first in either direction, since `order` turns only the time. With times
    // 100 and 200, "asc" gives 100, 200 and anything else 200, 100.
    rows.sort(
      (one, other) =>
        Number(other.is_pinned) - Number(one.is_pinned) || order * (one.updated_time - other.updated_time),
    )
    return page(rows, input)
  }),
  'chat/pin': both((call) => void (asked(call).pinned[sideOf(call)] = call.input.flag('is_pin'))),
  'chat/mark_unread': both((call) => void (asked(call).unread[sideOf(call)] ||= 1)),

  'chat/publisher_search_list': brand<typeof findAddressees>(({ world, input }) =>
    world
      .get(partners)
      .filter(({ name, uid }) => input.finds('keyword', name, uid))
      .slice(0, 20)
      .map(({ uid, name }) => ({ uid, nickname: name, avatar: '' })),
  ),
  'chat/brand_search_list': partner<typeof findAddressees>((call) =>
    call.world
      .get(brands)
      .filter((brand) => brand.program_status === 1 && isFree({ brand, partner: call.partner }))
      .filter(({ sitename }) => call.input.finds('keyword', sitename))
      .slice(0, 20)
      .map(({ m_id, sitename, logo }) => ({ m_id, sitename, logo: wholeAddress(call, logo) })),
  ),

  'chat/chat_message_list': both<typeof listMessages>((call) => {
    const pair = askedPair(call, 'target_uid')
    const conversation = between(call, pair)
    // Without a first id, or with 0, the newest messages are meant.
    const before = call.input.number('first_id') || Infinity
    const older = conversation?.messages.filter(({ id }) => id < before) ?? []
    // Takes the page from the end. Of 45 messages, the first call gives 26 to 45 and the id of the
    // 26th as `first_id`; with that the next gives 6 to 25, then 1 to 5 with `first_id` 0, which
    // says that nothing older is left.
    const messages = older.slice(-call.input.number('page_size', 20))
    // Only opening the newest page counts as reading; loading older ones leaves the count alone.
    if (conversation && before === Infinity) conversation.unread[sideOf(call)] = 0
    return {
      first_id: older.length > messages.length ? messages[0]!.id : 0,
      target: targetOf(call, pair),
      messages,
    }
  }),

  'chat/send_to_partner': brand<typeof sendMessage>((call) => {
    const { world, brand, me, input } = call
    if (brand.program_status < 1) refuse(1, 'Your programme is switched off')
    const pair = askedPair(call, 'uid')
    const { uid } = pair.partner
    const { auto_reply, auto_reply_template } = settingsOf({ world, partner: pair.partner }).profile
    // Has to be settled before `post`, after which the two have a conversation and this would no
    // longer look like the first message.
    const automatic = !between(call, pair) && Number(auto_reply) === 1 && auto_reply_template
    // `textOf` refuses an empty message here, before anything has been changed or posted.
    returnDraft(call, uid, textOf(call))
    returnCardDraft(call, uid, textOf(call))
    const sent = post(world, brand, uid, 'brand', textOf(call), {
      from_uid: me.uid,
      title: input.text('title'),
    })
    // Posted after the brand's message so that it follows it, and marked so that the "replied" tab
    // passes over it. The brand still gets its own message back as the answer.
    if (automatic) post(world, brand, uid, 'partner', asHtml(automatic), { is_auto_reply: 1 })
    return sent
  }),
  'chat/send_to_brand': partner<typeof sendMessage>((call) => {
    const pair = askedPair(call, 'uid')
    // The same rule that filters the brand search, asked again because the id comes from the
    // request.
    if (!isFree(pair)) refuse(1, 'Your account cannot write to this brand')
    return post(call.world, pair.brand, call.me.uid, 'partner', textOf(call))
  }),
})
