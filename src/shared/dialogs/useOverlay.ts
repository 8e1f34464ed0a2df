import { computed, onActivated, onDeactivated, onScopeDispose, ref, watch } from 'vue'
import { acquireScrollLock, releaseScrollLock } from '@/core/scrollLock'

/**
 * For whatever lies over the page: says whether it is to be seen, and holds the page still while it is.
 * Give the kit's own control `:lock-scroll="false"`: two locks would undo one another.
 */
export function useOverlay(isOpen: () => boolean) {
  // A page that is kept alive while another is shown takes its dialogs with it.
  const isPageShown = ref(true)
  onActivated(() => (isPageShown.value = true))
  onDeactivated(() => (isPageShown.value = false))
  const isShown = computed(() => isPageShown.value && isOpen())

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
