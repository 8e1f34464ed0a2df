import { reactive, ref, shallowRef } from 'vue'
import type { Mail } from './mail.api'
import type { ChosenTemplate } from './templates'

/** A mail that is being written, and the template it began from. */
export function useMail() {
  const mail = reactive<Mail>({ subject: '', content: '' })
  const chosen = shallowRef<ChosenTemplate>()
  /** A picture is on its way into the text. */
  const isUploading = ref(false)

  function begin({ subject = '', content = '' }: Partial<Mail> = {}, from?: ChosenTemplate) {
    Object.assign(mail, { subject, content })
    chosen.value = from
    isUploading.value = false
  }
  return { mail, chosen, isUploading, begin, pick: (from: ChosenTemplate) => begin(from.template, from) }
}
