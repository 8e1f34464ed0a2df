import { isEqual } from 'es-toolkit'
import {
  type InjectionKey,
  type Ref,
  inject,
  onDeactivated,
  onScopeDispose,
  provide,
  ref,
  shallowReactive,
} from 'vue'
import { type RouteLocationNormalized, matchedRouteKey } from 'vue-router'
import { currentRouter } from '@/core/pages/current'
import { isAmong } from '@/core/pages/pageNames'
import { isPageFree } from '../forms/leavePage'
import { inboxQuery } from '../frame/phone/shell'
import { askDiscard } from './ask'

type Check = () => unknown
const partsOf: InjectionKey<Set<Check>> = Symbol('parts')

/** Ways out that got a yes: a dialog within another one asks nothing more. */
const agreed = new WeakSet<RouteLocationNormalized>()

/** After its Back or Forward the browser names the next page already; a link or button changes the address only later. */
const hasBrowserTurned = (from: RouteLocationNormalized) =>
  new URL(from.fullPath, location.href).href !== location.href

/** Messages open and close over the page and its dialogs, which stay; only their own pages change with them. */
const isOnlyMessages = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  to.path === from.path &&
  !isAmong(from.name, ['chat', 'appInbox']) &&
  isEqual(inboxQuery(to.query), inboxQuery(from.query))

/**
 * For the frame of a dialog, sheet or drawer: closes it, but asks first while it or a part of it holds input.
 * So does the browser's Back, by which many close a sheet, also for `kept` input that outlasts only the closing.
 */
export function useLeaving(isShown: Ref<boolean>, isChanged: Check, close: () => void, kept?: Check) {
  const checks = shallowReactive(new Set([isChanged]))
  provide(partsOf, checks)
  // A dialog that was sent and is gone loses nothing: a question about it goes too.
  const isGone = ref(false)
  const hasInput = () => !isGone.value && [...checks].some((check) => check())

  const owner = inject(matchedRouteKey, undefined)
  let isGivenUp = false
  const stop = currentRouter()?.beforeEach(async (to, from) => {
    isGivenUp = false
    const isAtRisk = () => isShown.value && !isGone.value && (hasInput() || kept?.())
    if (!isAtRisk() || !hasBrowserTurned(from) || isPageFree() || isOnlyMessages(to, from)) return
    // What belongs to a frame stays open over its next page.
    const isOfPage = owner?.value === from.matched.at(-1)
    if (!isOfPage && to.matched.some((record) => record === owner?.value)) return
    if (!agreed.has(to) && !(await askDiscard(isAtRisk))) return false
    agreed.add(to)
    isGivenUp = true
  })
  onScopeDispose(() => {
    isGone.value = true
    stop?.()
  })
  // A page that is kept alive would bring back what was given up.
  onDeactivated(() => isGivenUp && close())

  return async () => {
    if (await askDiscard(hasInput)) close()
  }
}

/** For fields in a part of a dialog, whose frame knows nothing of them: `askBeforeClosing(() => form.changed)`. */
export function askBeforeClosing(isChanged: Check) {
  const checks = inject(partsOf, undefined)
  checks?.add(isChanged)
  onScopeDispose(() => checks?.delete(isChanged))
}
