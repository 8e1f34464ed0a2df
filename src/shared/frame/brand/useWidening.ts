import { computed, onScopeDispose, ref } from 'vue'
import { useBrandStore } from '@/core/session/brandStore'

const REST_MS = 120

/** Not pinned, the side menu shows pictures only, and widens for whoever comes near. */
export function useWidening() {
  const store = useBrandStore()
  const isUnderPointer = ref(false)
  const hasKeyboard = ref(false)
  let isFinger = false
  let rest: ReturnType<typeof setTimeout>

  function narrow() {
    clearTimeout(rest)
    isUnderPointer.value = false
  }
  onScopeDispose(narrow)

  return {
    isWide: computed(() => store.sideMenuPinned || isUnderPointer.value || hasKeyboard.value),
    narrow,
    /** A finger can't rest over the menu: it widens it with a group, and narrows it with a page. */
    touch(isGroup: boolean) {
      if (isFinger) isUnderPointer.value = isGroup
    },
    /** Listeners of the menu. */
    near: {
      /** A pointer on its way to the page doesn't open the menu. */
      pointerenter({ pointerType }: PointerEvent) {
        isFinger = pointerType === 'touch'
        if (!isFinger) rest = setTimeout(() => (isUnderPointer.value = true), REST_MS)
      },
      /** A finger leaves before its click arrives, which would then miss the narrowed menu. */
      pointerleave({ pointerType }: PointerEvent) {
        if (pointerType !== 'touch') narrow()
      },
      focusin({ target }: FocusEvent) {
        hasKeyboard.value = (target as HTMLElement).matches(':focus-visible')
      },
      focusout({ currentTarget, relatedTarget }: FocusEvent) {
        if (!(currentTarget as HTMLElement).contains(relatedTarget as Node | null)) hasKeyboard.value = false
      },
    },
  }
}
