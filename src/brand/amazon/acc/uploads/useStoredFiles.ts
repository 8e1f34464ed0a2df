import { ref } from 'vue'
import { isSilent } from '@/core/api'
import { toast } from '@/core/toast'
import { uploadFile } from '@/shared/upload/uploadFile'
import { t } from '../texts'

interface Entry {
  uid: number
  name: string
  /** Empty while it is being stored. */
  url: string
}

/** Tells the requests of files apart, as an identical one would cancel the former. */
let lastUid = 0

/** The files of an upload dialog, each stored as soon as it is chosen. */
export function useStoredFiles(most: number) {
  const entries = ref<Entry[]>([])
  /** Those that could not be stored, by name, with the reason. */
  const lost = ref(new Map<string, string>())
  const remove = (uid: number) => void (entries.value = entries.value.filter((one) => one.uid !== uid))

  async function add(file: File) {
    const { name } = file
    if (entries.value.length >= most)
      return toast.warning(most > 1 ? `${t('ACC_UPLOAD_MAX_FILES')} ${most}` : t('ACC_UPLOAD_FILE_EXISTS'))
    if (entries.value.some((one) => one.name === name))
      return toast.warning(`${name} ${t('ACC_UPLOAD_FILE_EXISTS')}`)

    const uid = ++lastUid
    lost.value.delete(name)
    entries.value.push({ uid, name, url: '' })
    const answer = await uploadFile(file, { fields: { dir: 'file' }, params: most > 1 ? { _t: uid } : {} })
    if (answer.ok && answer.data?.url)
      return void (entries.value.find((one) => one.uid === uid)!.url = answer.data.url)
    remove(uid)
    if (!isSilent(answer)) lost.value.set(name, answer.ok ? '' : answer.message)
  }

  /** What can be submitted; otherwise it says why nothing can. */
  function ready() {
    const stored = entries.value.filter(({ url }) => url)
    if (stored.length && stored.length === entries.value.length) return stored
    toast.warning(t(stored.length ? 'ACC_UPLOAD_WAIT_UPLOADING' : 'CREATICE_PRO_FEED_KEY26'))
  }

  return { entries, lost, add, remove, ready }
}
