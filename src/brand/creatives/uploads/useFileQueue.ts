/*
 * Collects files, uploads them and has each stored address announced for parsing. `send` starts
 * all waiting files at once and settles each by itself, so one failure does not stop the others.
 * Reasons are keyed by the File object, so two files of the same name stay apart.
 */
import { without } from 'es-toolkit'
import { ref, shallowReactive, shallowRef } from 'vue'
import { failed } from '@/core/answer'
import { type Answer, isSilent } from '@/core/api'
import { uploadFile } from '@/shared/upload/uploadFile'
import { t } from './texts'
import { announceFile } from './uploads.api'

/** Files that wait to be sent. One leaves when it is accepted; a failed one stays, with its reason. */
export function useFileQueue(amazonExtra: () => boolean) {
  const files = shallowRef<File[]>([])
  const reasons = shallowReactive(new Map<File, string>())
  const busy = ref(false)

  // A shallowRef notices only a new array, not a push.
  const add = (file: File) => (files.value = [...files.value, file])
  const remove = (file: File) => (files.value = without(files.value, file))

  async function hand(file: File): Promise<Answer<unknown>> {
    const stored = await uploadFile(file, { fields: { dir: 'file' } })
    if (!stored.ok) return stored
    // An upload that succeeds but brings no address counts as failed, and nothing is announced.
    return stored.data?.url ? announceFile(file.name, stored.data.url, amazonExtra()) : failed('unanswered')
  }

  /** Tells whether any was accepted. */
  async function send() {
    busy.value = true
    // Reasons of the last attempt go first, so a file that is sent again does not show an old one.
    reasons.clear()
    const accepted = await Promise.all(
      files.value.toReversed().map(async (file) => {
        // A silent failure keeps its file in the queue too, but sets no reason.
        const answer = await hand(file)
        if (answer.ok) remove(file)
        else if (!isSilent(answer)) reasons.set(file, answer.message || t('FEED_NOT_STORED'))
        return answer.ok
      }),
    )
    busy.value = false
    return accepted.includes(true)
  }

  return { files, reasons, busy, add, remove, send }
}
