import { native } from '@/core/native'
import { toast } from '@/core/toast'
import { t } from './texts'

export interface CopyNotices {
  done?: string
  failed?: string
}

/** Pages that aren't served securely have no clipboard to write to. */
function copyBySelection(text: string) {
  const focused = document.activeElement as HTMLElement | null
  const field = Object.assign(document.createElement('textarea'), { value: text, className: 'qx-unseen' })
  // A dialog lets the focus go nowhere else.
  const place = focused?.closest('.el-dialog, .el-drawer') ?? document.body
  place.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  focused?.focus()
  if (!isCopied) throw new Error('The browser did not copy')
}

/** Puts a text on the clipboard and says whether that worked. */
export async function copyText(text: string, { done, failed }: CopyNotices = {}) {
  try {
    if (native.nativeCopy) await native.nativeCopy(text)
    else if (navigator.clipboard) await navigator.clipboard.writeText(text)
    else copyBySelection(text)
    toast.success(done ?? t('ALL_COPY_SUCCESS'))
    return true
  } catch {
    toast.error(failed ?? t('ALL_COPY_FAILED'))
    return false
  }
}

async function writeComing(coming: Promise<Blob>) {
  try {
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': coming })])
    return true
  } catch {
    return false
  }
}

/**
 * Copies a text that still has to be asked for; where none comes, nothing is said.
 * Safari writes nothing later than the press itself, unless it was promised then.
 */
export async function copyComingText(coming: Promise<string | undefined>, notices: CopyNotices = {}) {
  const blob = coming.then((text) => (text ? new Blob([text], { type: 'text/plain' }) : Promise.reject()))
  blob.catch(() => {})
  const isWritten = !native.nativeCopy && (await writeComing(blob))
  const text = await coming
  if (!text) return false
  if (!isWritten) return copyText(text, notices)
  toast.success(notices.done ?? t('ALL_COPY_SUCCESS'))
  return true
}
