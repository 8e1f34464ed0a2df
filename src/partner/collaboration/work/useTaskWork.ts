/*
 * Holds what a partner enters for one task and hands it in. `begin` starts a typed URL or opens
 * the file picker, and a picked file is uploaded at once and becomes the `entry`. `submit` sends
 * either that entry or the post `links`, depending on the task's status; on success it clears the
 * entry and calls `done`. The links follow the task whenever its stored ones change.
 */
import { useFileDialog } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { useAction } from '@/core/api'
import { toast } from '@/core/toast'
import type { CollabTask } from '@/shared/collab/records'
import { collabText } from '@/shared/collab/texts'
import { askBeforeClosing } from '@/shared/dialogs/leaving'
import { uploadFile } from '@/shared/upload/uploadFile'
import { type Entry, isPosting, linksOf, type TaskSource } from './task'
import { t } from './texts'

const MAX_SIZE = 20_971_520

async function storeDraft(file: File) {
  const answer = await uploadFile(file, { params: { dir: 'media_kit', max_size: MAX_SIZE } })
  // Only an upload without an answer gets this message; other failures keep their own.
  return answer.outcome === 'unanswered' ? { ...answer, message: t('BASICINFO_TEXT27') } : answer
}

/** What a partner enters for one task, until it is handed in. */
export function useTaskWork(task: () => CollabTask, send: TaskSource['upload'], done: () => void) {
  const entry = ref<Entry>()
  const links = ref<string[]>([])
  // Watches joined text because `linksOf` builds a new array on each run; watching the array would
  // overwrite typed links at any change of the task. A task without links gives one empty string,
  // so there is still one field to fill.
  watch(
    () => linksOf(task()).join('\n'),
    (stored) => (links.value = stored.split('\n')),
    { immediate: true },
  )

  askBeforeClosing(() => {
    const { draft } = task()
    // An empty URL on a task without a draft equals the stored state, so merely starting to type
    // does not hold up closing.
    const hasDraft = typeof entry.value === 'object' && entry.value.url !== (draft?.url ?? '')
    return hasDraft || links.value.join('\n') !== linksOf(task()).join('\n')
  })

  const upload = useAction(storeDraft)
  // `reset` clears the last choice, so picking the same file again is noticed.
  const picker = useFileDialog({ multiple: false, reset: true })
  picker.onChange(async (files) => {
    const file = files?.[0]
    if (!file) return
    // A file of exactly the maximum size is refused too.
    if (file.size >= MAX_SIZE) return toast.error(t('ALL_MAX_OF_20'))
    const answer = await upload.run(file)
    if (answer?.ok) entry.value = { type: 'file', url: answer.data.url, file_name: file.name }
  })

  function begin(type?: 'file' | 'url') {
    const { draft } = task()
    if (type === 'file') return picker.open()
    // A stored URL is offered for editing only while there is no entry. "removed" counts as one,
    // so typing after a removal starts empty.
    const url = draft?.type === 'url' && !entry.value ? draft.url : ''
    entry.value = { type: 'url', url: url ?? '', file_name: '' }
  }

  const sending = useAction(send)
  async function submit() {
    // Once the task is at posting, a leftover draft entry is ignored and the links are sent.
    const draft = !isPosting(task()) && typeof entry.value === 'object' ? entry.value : undefined
    // Blank fields are dropped after trimming: " a " and "" leave just "a".
    const link = (draft ? [draft.url] : links.value).map((one) => one.trim()).filter(Boolean)
    if (!link.length)
      return toast.error(draft ? t('TASK_DRAFT_URL_REQUIRED') : collabText('COLLAB_POST_LINK_REQUIRED'))
    const { type: link_type = 'url', file_name = '' } = draft ?? {}
    const answer = await sending.run({ id: task().id!, link_type, link, file_name })
    // After a failure the entry stays as it is, so the partner can submit again.
    if (!answer?.ok) return
    toast.success(answer.message || t('ALL_SUCCESS'))
    entry.value = undefined
    done()
  }

  return { entry, links, begin, submit, busy: computed(() => upload.busy.value || sending.busy.value) }
}
