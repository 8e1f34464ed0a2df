import { type InjectionKey, inject, onScopeDispose, provide, shallowReactive } from 'vue'
import { askDiscard } from './ask'

type Check = () => unknown
const partsOf: InjectionKey<Set<Check>> = Symbol('parts')

/** For the frame of a dialog, sheet or drawer: closes it, but asks first while it or a part of it holds input. */
export function useLeaving(isChanged: Check, close: () => void) {
  const checks = shallowReactive(new Set([isChanged]))
  provide(partsOf, checks)
  return async () => {
    if (await askDiscard(() => [...checks].some((check) => check()))) close()
  }
}

/** For fields in a part of a dialog, whose frame knows nothing of them: `askBeforeClosing(() => form.changed)`. */
export function askBeforeClosing(isChanged: Check) {
  const checks = inject(partsOf, undefined)
  checks?.add(isChanged)
  onScopeDispose(() => checks?.delete(isChanged))
}
