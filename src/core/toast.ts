import { ElMessage, type MessageHandler } from 'element-plus/es/components/message/index.mjs'
import 'element-plus/es/components/message/style/css'

type Kind = 'success' | 'warning' | 'info' | 'error'
type Options = {
  /** A toast replaces the one before it that has the same key. */
  key?: string
  duration?: number
  onClose?: () => void
}

const open = new Map<string, MessageHandler>()

function show(type: Kind, message: string, { key = message, duration = 4000, onClose }: Options = {}) {
  if (!message) return
  open.get(key)?.close()
  open.set(key, ElMessage({ type, message, duration, onClose }))
}

export const toast = {
  success: (message: string, options?: Options) => show('success', message, options),
  info: (message: string, options?: Options) => show('info', message, options),
  warning: (message: string, options?: Options) => show('warning', message, options),
  error: (message: string, options?: Options) => show('error', message, options),
}
