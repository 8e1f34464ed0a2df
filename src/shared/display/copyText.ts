import { toast } from '@/core/toast'
import { t } from './texts'

/** Puts a text on the clipboard and says whether that worked. */
export async function copyText(text: string) {
  try {
    await navigator.clipboard.writeText(text)
    toast.success(t('ALL_COPY_SUCCESS'))
  } catch {
    toast.error(t('ALL_COPY_FAILED'))
  }
}
