import { ref } from 'vue'
import { type Failed, isSilent, sayFailure } from '@/core/api'
import { formRegex } from '@/core/constants'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { uploadFile } from '@/shared/upload/uploadFile'
import { type BulkInviteRecipient, type Recipient, readRecipients } from './bulk.api'
import { t } from './texts'

const isAddress = (text: string) => formRegex.email.test(text.trim())

/** Whom a bulk invitation goes to: typed, or read by the server from a file. */
export function useRecipients() {
  const rows = ref<BulkInviteRecipient[]>([])
  /** Without `read` it is still on its way. */
  const file = ref<{ name: string; read?: { path: string; success_num: Id; count: Id } }>()
  let keys = 0

  const add = (recipient: Recipient = { name: '', email: '' }) =>
    rows.value.push({ ...recipient, key: `key${keys++}` })
  function fill(recipients: Recipient[]) {
    rows.value = []
    keys = 0
    for (const recipient of recipients) add(recipient)
    if (!recipients.length) add()
  }
  function reset(...recipients: Recipient[]) {
    file.value = undefined
    fill(recipients)
  }
  reset()

  function drop(answer?: Failed) {
    file.value = undefined
    if (answer && isSilent(answer)) return
    if (answer?.outcome === 'refused') toast.error(answer.message)
    toast.error(t('BULK_MODAL_KEY2'), { key: 'request' })
  }

  async function upload(chosen: File) {
    // The recipients of a former file go with it.
    if (file.value) reset()
    file.value = { name: chosen.name }
    const kept = file.value
    const stored = await uploadFile(chosen, { fields: { dir: 'file' } })
    if (file.value !== kept) return
    if (!stored.ok) return drop(stored)
    const path = stored.data?.url
    if (!path) return drop()
    const parsed = await readRecipients(path)
    if (file.value !== kept) return
    if (parsed.outcome === 'refused') {
      // The file did arrive: only the server's words say what is wrong with it.
      file.value = undefined
      return sayFailure(parsed)
    }
    if (!parsed.ok) return drop(parsed)
    fill(parsed.data.list)
    kept.read = { path, success_num: parsed.data.success_num, count: parsed.data.count }
  }

  function problem() {
    const wrong = rows.value.find(({ name, email }) => !name.trim() || !isAddress(email))
    return wrong && (wrong.name.trim() ? `${t('BULK_MODAL_KEY4')}, ${wrong.email}` : t('BULK_MODAL_KEY3'))
  }

  return { rows, file, add, reset, upload, problem }
}
