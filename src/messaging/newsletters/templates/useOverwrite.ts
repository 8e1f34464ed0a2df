import { type NewsletterTemplate, lackOf, saveTemplate } from '@/brand/partners'
import { useAction } from '@/core/api'
import { goTo } from '@/core/pages/current'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { freePage } from '@/shared/forms/leavePage'
import { editedTemplate } from '../handOver'
import { t } from '../texts'

/** Saves over a template, after the checks that a new one gets, and shows its folder. */
export function useOverwrite() {
  const { busy, run } = useAction(saveTemplate)

  async function overwrite(template: NewsletterTemplate, group_id: Id) {
    const lack =
      lackOf(template, t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY10'), t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY11')) ||
      (!template.name.trim() && t('MODAL_NEWSLETTER_SENTBOC_ADD_KEY12'))
    if (lack) return toast.warning(lack)
    if (!(await run({ ...template, group_ids: group_id }))?.ok) return
    // The way back mustn't find the text as it was.
    editedTemplate.forget()
    toast.success(t('COMMON_MESSAGE_KEY2'))
    freePage()
    await goTo({ name: 'templates', query: { group_id } })
  }
  return { busy, overwrite }
}
