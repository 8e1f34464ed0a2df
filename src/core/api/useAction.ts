import { ref } from 'vue'
import { type Answer, type Failed, isSilent } from '../answer'
import { t } from '../texts'
import { toast } from '../toast'

export function sayFailure(answer: Failed) {
  if (!isSilent(answer)) toast.error(answer.message || t('ALL_HTTP_REQUEST_FAILED'), { key: 'request' })
}

/** Something a button does: one at a time, and a failure is said where the person looks. */
export function useAction<T, Args extends unknown[]>(request: (...args: Args) => Promise<Answer<T>>) {
  const busy = ref(false)

  async function run(...args: Args): Promise<Answer<T> | undefined> {
    if (busy.value) return
    busy.value = true
    try {
      const answer = await request(...args)
      if (!answer.ok) sayFailure(answer)
      return answer
    } finally {
      busy.value = false
    }
  }

  return { busy, run }
}
