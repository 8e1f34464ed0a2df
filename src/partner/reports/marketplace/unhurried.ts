import { onScopeDispose } from 'vue'
import { failed } from '@/core/answer'
import type { Answer } from '@/core/api'

const PAUSE_MS = 500

/**
 * For `useLoad`: the first call goes at once; of each later burst only the last, after a pause.
 * The panel is busy from the call on, so it never passes old figures off as those of the new filters.
 */
export function unhurried<T, Args extends unknown[]>(request: (...args: Args) => Promise<Answer<T>>) {
  let latest = 0
  onScopeDispose(() => void latest++, true)
  return async (...args: Args): Promise<Answer<T>> => {
    const call = ++latest
    if (call > 1) await new Promise((resume) => setTimeout(resume, PAUSE_MS))
    return call === latest ? request(...args) : failed('cancelled')
  }
}
