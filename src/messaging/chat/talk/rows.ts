import type { ChatMessage } from '../chat.api'

/** `afterPause`: a line with its time stands before it. */
export type MessageRow = ChatMessage & { afterPause: boolean }

const PAUSE_SECONDS = 16 * 60

/** Each message is judged once, so rows that are shown never change when older ones come. */
export const toRows = (messages: ChatMessage[], before?: ChatMessage): MessageRow[] =>
  messages.map((message, place) => {
    const last = messages[place - 1] ?? before ?? message
    return {
      ...message,
      afterPause: Number(message.created_time) - Number(last.created_time) >= PAUSE_SECONDS,
    }
  })

/** Phones show pictures themselves, and cannot open documents. */
export function linkKind(address: string) {
  if (/\.(png|jpe?g|gif|webp|bmp|svg)([?#]|$)/i.test(address)) return 'picture'
  return /\.(pdf|docx?|xlsx?|pptx?|txt|csv|zip|rar|7z)([?#]|$)/i.test(address) ? 'file' : 'other'
}
