import { ElMessage, type MessageHandler } from 'element-plus/es/components/message/index.mjs'
import 'element-plus/es/components/message/style/css'
import { onScopeDispose } from 'vue'
import { isMobileLayout } from './layout'

type Kind = 'success' | 'warning' | 'info' | 'error'
type Options = {
  /** A toast replaces the one before it that has the same key. */
  key?: string
  duration?: number
  onClose?: () => void
}

/** More would cover a phone's page; the oldest makes room. */
const MOST_ON_PHONES = 3

const open = new Map<string, MessageHandler>()

function close(key: string) {
  open.get(key)?.close()
  open.delete(key)
}

type Place = (problem: string) => void
let place: Place | undefined

/** For as long as the calling screen lives, it shows by itself what went wrong. */
export function showProblemsIn(own: Place) {
  place = own
  onScopeDispose(() => (place = undefined))
}

function show(type: Kind, message: string, { key = message, duration = 4000, onClose }: Options = {}) {
  if (!message) return
  if (place && (type === 'error' || type === 'warning')) return place(message)
  close(key)
  if (isMobileLayout.value && open.size >= MOST_ON_PHONES) close([...open.keys()][0]!)
  const shown: MessageHandler = ElMessage({
    type,
    message,
    duration,
    onClose() {
      if (open.get(key) === shown) open.delete(key)
      onClose?.()
    },
  })
  open.set(key, shown)
}

export const toast = {
  close,
  success: (message: string, options?: Options) => show('success', message, options),
  info: (message: string, options?: Options) => show('info', message, options),
  warning: (message: string, options?: Options) => show('warning', message, options),
  error: (message: string, options?: Options) => show('error', message, options),
}
