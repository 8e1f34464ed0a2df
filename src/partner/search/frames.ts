/*
 * Keeps the state of a chat with the assistant and changes it frame by frame. `parseFrame` turns a
 * raw message into a frame or nothing, and `applyFrame` grows the reply until an 'over' frame
 * closes it through `endReply`. `breakOff` is the other end, for a reply that will not be
 * finished.
 */
import type { Id } from '@/core/session/records'
import { t } from './texts'

export type AgentFrame =
  | { type: 'session_id'; data?: { session_id?: string } }
  | { type: 'product_list'; data?: { product_list?: { productId: Id }[]; share_url?: string } }
  | { type: 'recommend_reason'; data?: string }
  | { type: 'thinking' | 'over' }

/** Why a question has no whole answer. */
export type Trouble = 'unsent' | 'dropped' | 'silent'

interface ChatMessage {
  role: 'user' | 'assistant'
  /** The assistant's is Markdown. */
  content: string
}

export interface Chat {
  messages: ChatMessage[]
  /** The message that is growing. */
  reply?: ChatMessage
  /** From a question until the end of its answer. */
  busy: boolean
  trouble?: Trouble
  sessionId?: string
  idList: Id[]
  share_url: string
}

export const newChat = (): Chat => ({ messages: [], busy: false, idList: [], share_url: '' })

/**
 * Text that isn't JSON, and JSON without a type, both give undefined. 'null' parses well, but
 * reading its type throws, so it ends in the catch too.
 */
export function parseFrame(text: string) {
  try {
    const frame = JSON.parse(text) as AgentFrame
    return typeof frame.type === 'string' ? frame : undefined
  } catch {
    return undefined
  }
}

export function endReply(chat: Chat, trouble?: Trouble) {
  // A chat that isn't busy is left alone, so a connection that closes after a whole answer reports
  // no trouble.
  if (chat.busy) Object.assign(chat, { busy: false, reply: undefined, trouble })
}

/** A reply that breaks off mustn't go on saying that it is being worked on. */
export function breakOff(chat: Chat, trouble?: Trouble) {
  const { reply } = chat
  if (reply?.content) reply.content = reply.content.replaceAll(t('AI_THINKING'), '')
  // A reply made of notices alone is empty by now and is taken out again.
  if (reply && !reply.content) chat.messages.pop()
  endReply(chat, trouble)
}

export function applyFrame(chat: Chat, frame: AgentFrame) {
  // The session may be told before any question, so this stands ahead of the check for messages.
  if (frame.type === 'session_id') return void (chat.sessionId = frame.data?.session_id)
  if (!chat.messages.length) return
  if (frame.type === 'over') return endReply(chat)

  chat.busy = true
  if (!chat.reply) chat.messages.push((chat.reply = { role: 'assistant', content: '' }))
  // Read back from the chat on purpose: if the chat is reactive, this is the proxy, and additions
  // to the text are noticed.
  const { reply } = chat
  if (frame.type === 'thinking') reply.content += t('AI_THINKING')
  // The first piece replaces a single notice. After two notices the texts differ, so both stay and
  // the piece follows them.
  if (frame.type === 'recommend_reason')
    reply.content = (reply.content === t('AI_THINKING') ? '' : reply.content) + (frame.data ?? '')
  if (frame.type === 'product_list') {
    chat.idList = (frame.data?.product_list ?? []).map(({ productId }) => productId)
    chat.share_url = frame.data?.share_url ?? ''
  }
}
