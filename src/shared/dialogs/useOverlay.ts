import { computed, onScopeDispose, type Ref, watch } from 'vue'
import { useInSight } from '@/core/inSight'
import { acquireScrollLock, isPageHeld, releaseScrollLock } from '@/core/scrollLock'

/**
 * For whatever lies over the page: says whether it is to be seen, and holds the page still while it is.
 * Give the kit's own control `:lock-scroll="false"`: two locks would undo one another.
 */
export function useOverlay(isOpen: () => boolean) {
  // A page that is kept alive while another is shown takes its dialogs with it.
  const isInSight = useInSight()
  const isShown = computed(() => isInSight.value && isOpen())

  let holds = false
  function hold(wanted: boolean) {
    if (wanted === holds) return
    holds = wanted
    if (wanted) acquireScrollLock()
    else releaseScrollLock()
  }
  watch(isShown, hold, { immediate: true })
  onScopeDispose(() => hold(false))
  return isShown
}

/** True from the first opening on. The kit's dialogs are dozens of components: a page needn't draw those nobody opens. */
export const useOpenedOnce = (isShown: Ref<boolean>) => computed<boolean>((before) => before || isShown.value)

/** The buttons of open menus and popovers: the kit's, and ours that say `data-menu`. */
const openMenus =
  '[aria-expanded="true"]:is([aria-haspopup="menu"], [data-menu], .el-tooltip__trigger[aria-haspopup="dialog"])'
/** Selects, date fields and lists within a sheet: a click wouldn't close them, the key does. */
const openFields = '[role="combobox"][aria-expanded="true"], [data-closed-by-escape]'

const pressEscape = (target: EventTarget) =>
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', code: 'Escape', bubbles: true }))

/** As the Escape key does: the kit knows which is on top, and asks its owner. False if nothing lies over the page. */
export function closeTopmostDialog() {
  const isOverPage = isPageHeld()
  if (isOverPage) pressEscape(document)
  return isOverPage
}

/** For the phone's Back key. False if nothing lies over the page; what can't be closed just now stays. */
export function closeTopmostOverlay() {
  const top = [...document.querySelectorAll<HTMLElement>(`${openMenus}, ${openFields}`)].pop()
  if (top?.matches(openFields)) {
    pressEscape(top)
    // In a select that is searched, the first only empties the search.
    if (top.matches('[aria-haspopup="listbox"]')) pressEscape(top)
  } else if (top) top.click()
  else return closeTopmostDialog()
  return true
}
