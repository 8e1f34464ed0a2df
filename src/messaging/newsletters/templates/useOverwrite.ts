import { type NewsletterTemplate, lackOf, saveTemplate } from '@/brand/partners'
import { useAction } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { editedTemplate } from '../handOver'
import { t } from '../texts'

/** Saves over a template, after the checks that a new one gets; true once it is saved. */
export function useOverwrite() {
  const { busy, run } = useAction(saveTemplate)

  async function overwrite(template: NewsletterTemplate, group_id: Id) {
    const lack =
      lackOf(template, t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY10'), t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY11')) ||
      (!template.name.trim() && t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY12'))
    if (lack) toast.warning(lack)
    if (lack || !(await run({ ...template, group_ids: group_id }))?.ok) return false
    // The way back mustn't find the text as it was.
    editedTemplate.forget()
    toast.success(t('COMMON_MESSAGE_KEY2'))
    return true
  }
  return { busy, overwrite }
}
