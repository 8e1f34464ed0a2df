import type { Router } from 'vue-router'

/** True if the page before this one is one of the frame's: not sign-in, and not another site's. */
export function hasPageBefore(router: Router) {
  const before = history.state?.back as string | null | undefined
  return Boolean(before) && router.resolve(before!).matched.some(({ name }) => name === 'home')
}
