import { toast } from '@/core/toast'
import { t } from './texts'

export interface CopyNotices {
  done?: string
  failed?: string
}

/** Puts a text on the clipboard and says whether that worked. */
export async function copyText(text: string, { done, failed }: CopyNotices = {}) {
  try {
    await navigator.clipboard.writeText(text)
    toast.success(done ?? t('ALL_COPY_SUCCESS'))
    return true
  } catch {
    toast.error(failed ?? t('ALL_COPY_FAILED'))
    return false
  }
}
