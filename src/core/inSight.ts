import { getCurrentInstance, onActivated, onDeactivated, readonly, ref } from 'vue'

/** What comes late may be drawn for the first time while its page is away. */
function isAway() {
  let part = getCurrentInstance()
  while (part && !part.isDeactivated) part = part.parent
  return Boolean(part)
}

/** False while the page is only kept alive behind another one, as phones do with some. */
export function useInSight() {
  const isInSight = ref(!isAway())
  onActivated(() => (isInSight.value = true))
  onDeactivated(() => (isInSight.value = false))
  return readonly(isInSight)
}
