import { useBrandStore } from '../session/brandStore'

/** Links open new tabs with the brand of the tab in use, not with the one last chosen in any. */
export function offerBrandInUse() {
  for (const event of ['pointerdown', 'keydown'])
    addEventListener(event, () => useBrandStore().offerBrand(), { capture: true, passive: true })
}
