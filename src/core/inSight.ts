import { onActivated, onDeactivated, readonly, ref } from 'vue'

/** False while the page is only kept alive behind another one, as phones do with some. */
export function useInSight() {
  const isInSight = ref(true)
  onActivated(() => (isInSight.value = true))
  onDeactivated(() => (isInSight.value = false))
  return readonly(isInSight)
}
