import type { ChatMessage } from '@/messaging/chat/chat.api'
import { type MemberCall, type Mode, type World, now, records } from '~sandbox/core'
import { sampleConversations } from './chat-samples'

export type Message = ChatMessage & { id: number; created_time: number; from: Mode }

/** All that a brand and a partner wrote to each other; both sides' lists and counts come from it. */
export interface Conversation {
  id: number
  /** Id of the brand's programme. */
  brand: number
  uid: number
  /** Oldest first. */
  messages: Message[]
  unread: Record<Mode, number>
  pinned: Record<Mode, boolean>
}

export const conversations = records('conversations', sampleConversations)

export const sideOf = (call: MemberCall): Mode => ('brand' in call ? 'brand' : 'partner')

export const conversationsOf = (call: MemberCall) =>
  call.world
    .get(conversations)
    .filter(({ brand, uid }) => ('brand' in call ? brand === call.brand.id : uid === call.me.uid))

export const unreadConversations = (call: MemberCall) =>
  conversationsOf(call).filter(({ unread }) => unread[sideOf(call)]).length

/** Writes into the conversation of the two, which may begin with it. `more` makes it an invitation, or gives it a title. */
export function post(
  world: World,
  brand: { id: number; m_id: number },
  uid: number,
  from: Mode,
  message: string,
  more: Partial<ChatMessage> = {},
) {
  const all = world.get(conversations)
  let conversation = all.find((one) => one.brand === brand.id && one.uid === uid)
  if (!conversation) {
    conversation = {
      id: world.newId(),
      brand: brand.id,
      uid,
      messages: [],
      unread: { brand: 0, partner: 0 },
      pinned: { brand: false, partner: false },
    }
    all.push(conversation)
  }
  const sender = from === 'brand' ? { from_uid: 0, from_m_id: brand.m_id } : { from_uid: uid }
  const sent: Message = { message, ...sender, ...more, id: world.newId(), created_time: now(), from }
  conversation.messages.push(sent)
  conversation.unread[from === 'brand' ? 'partner' : 'brand']++
  return sent
}
