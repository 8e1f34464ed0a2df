/** A form on the open page. It brings the question along, so that pages without forms don't load it. */
interface Guard {
  hasLoss: () => boolean
  ask: () => Promise<boolean>
}
export const guards = new Set<Guard>()

let isFree = false

/** What was typed is stored or given up: the page may be left, however long the next one takes, until more is typed. */
export function freePage() {
  isFree = true
  addEventListener('input', guardPage, { capture: true, once: true })
}

export const guardPage = () => void (isFree = false)
export const isPageFree = () => isFree

export const losingGuard = () => (isFree ? undefined : [...guards].find(({ hasLoss }) => hasLoss()))

/** Asks if input would be lost. The router does so by itself; call it where the page goes by other means. */
export async function mayLeavePage() {
  const guard = losingGuard()
  if (!guard) return true
  const isYes = await guard.ask()
  if (isYes) freePage()
  return isYes
}
