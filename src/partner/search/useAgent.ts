/*
 * Holds one WebSocket to the search service and feeds what it says into a reactive chat. A
 * question goes through `ask` and `send` to `deliver`; while no connection is open it waits,
 * marked by `isUnsent`, until `onopen` sends it. Two timers watch over this: `patience` gives up a
 * question or an answer that takes too long, `reconnect` opens a new socket after a close. A new
 * platform ends the running exchange and connects again.
 */
import { onScopeDispose, reactive, watch } from 'vue'
import { APP_CONFIG } from '@/core/settings'
import { usePartnerStore } from '@/core/session/partnerStore'
import { type Trouble, applyFrame, breakOff, newChat, parseFrame } from './frames'
import type { Platform } from './search.api'

const RECONNECT_MS = 50_000
const CONNECT_MS = 15_000
const SILENCE_MS = 120_000

const platforms = { amazon: { xaid: '4', mark: '[AMZ]' }, dtc: { xaid: '5', mark: '[DTC]' } }

/** The conversation with the search service, over one socket for as long as the page is open. */
export function useAgent(platform: () => Platform) {
  const store = usePartnerStore()
  const chat = reactive(newChat())
  let socket: WebSocket | undefined
  let question = ''
  /** The question waits for the connection. */
  let isUnsent = false
  let reconnect: ReturnType<typeof setTimeout> | undefined
  let patience: ReturnType<typeof setTimeout> | undefined

  function hangUp() {
    clearTimeout(reconnect)
    // The handlers go first, or the close of a socket given up on purpose would end the next
    // exchange and plan a second connection.
    if (socket) socket.onopen = socket.onmessage = socket.onclose = null
    socket?.close()
  }

  function connect() {
    hangUp()
    const query = new URLSearchParams({ tk: store.token, xaid: platforms[platform()].xaid })
    if (chat.sessionId) query.set('s', chat.sessionId)
    socket = new WebSocket(`${APP_CONFIG.AGENT_WS}?${query}`)
    socket.onopen = () => isUnsent && deliver()
    socket.onmessage = ({ data }: MessageEvent<string>) => {
      const frame = parseFrame(data)
      if (!frame) return
      applyFrame(chat, frame)
      // Each frame of a running answer starts the 120 seconds anew, so silence ends an answer, not
      // its length.
      if (chat.busy) wait(SILENCE_MS, 'silent')
    }
    socket.onclose = () => {
      // An unsent question outlives a closed socket; its own 15 seconds decide about it.
      if (!isUnsent) end('dropped')
      reconnect = setTimeout(connect, RECONNECT_MS)
    }
  }

  function end(trouble?: Trouble) {
    clearTimeout(patience)
    isUnsent = false
    breakOff(chat, trouble)
  }

  function wait(ms: number, trouble: Trouble) {
    clearTimeout(patience)
    patience = setTimeout(() => {
      if (!chat.busy) return
      end(trouble)
      // What still comes on the old line would be taken for the next answer.
      connect()
    }, ms)
  }

  function deliver() {
    isUnsent = false
    socket!.send(JSON.stringify({ content: question, extend: [{ type: '', data: '' }] }))
    wait(SILENCE_MS, 'silent')
  }

  const forgetResults = () => Object.assign(chat, { trouble: undefined, idList: [], share_url: '' })

  /** Sends the last question, which stands in the conversation already. */
  function send() {
    forgetResults()
    chat.busy = true
    if (socket?.readyState === WebSocket.OPEN) return deliver()
    isUnsent = true
    wait(CONNECT_MS, 'unsent')
    // A connection still being made is left to finish, and its `onopen` delivers. A closed or
    // closing one is replaced at once, without the 50 seconds.
    if (socket?.readyState !== WebSocket.CONNECTING) connect()
  }

  function ask(text: string) {
    question = text
    chat.messages.push({ role: 'user', content: `${platforms[platform()].mark} ${text}` })
    send()
  }

  // The service learns the platform only when a connection begins.
  watch(
    platform,
    () => {
      end()
      forgetResults()
      connect()
    },
    { immediate: true },
  )
  onScopeDispose(() => {
    end()
    hangUp()
  })

  // An unsent question already stands in the chat, so `send` alone repeats it; after other
  // troubles `ask` adds it again.
  return { chat, ask, retry: () => (chat.trouble === 'unsent' ? send() : ask(question)) }
}
