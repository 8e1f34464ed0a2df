/*
 * Keeps whether the guide is allowed apart from whether it is visible. checkGuide sets the first,
 * the watcher turns it into the second, and endGuide clears both.
 */
import { ref, watch } from 'vue'
import { isMobileLayout } from '@/core/layout'
import { useBrandStore } from '@/core/session/brandStore'
import { isSet } from '@/core/session/records'
import { local } from '@/core/storage'
import { listPopUps, logPopUp } from '../discovery.api'

/** The guide is shown when the server says that it is due, as soon as there are rows to point at. */
export function useGuide(rows: () => unknown[]) {
  const { uid } = useBrandStore().accountDetails.user
  const key = uid ? (`guide_publisher_discovery_skipped_${uid}` as const) : undefined
  const guideAllowed = ref(false)
  const guideVisible = ref(false)
  watch([guideAllowed, rows], () => {
    if (guideAllowed.value && rows().length && !isMobileLayout.value) guideVisible.value = true
  })

  async function checkGuide() {
    // A guide once ended for good in this browser costs no request.
    if (key && local.read(key)) return
    const answer = await listPopUps()
    guideAllowed.value = answer.ok && isSet(answer.data?.guide_publisher_discovery)
  }

  function endGuide(isForGood: boolean) {
    // Both are cleared, or the next change of rows would open the guide again.
    guideAllowed.value = guideVisible.value = false
    if (!isForGood) return
    // Without a uid there is no key, and only the server is told.
    if (key) local.write(key, '1')
    void logPopUp('guide_publisher_discovery')
  }

  return { guideVisible, checkGuide, endGuide }
}
