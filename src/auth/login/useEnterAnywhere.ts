import { useEventListener } from '@vueuse/core'
import type { Ref } from 'vue'

/** Browsers fill a sign-in form without giving it the focus: Enter still sends it, unless a dialog or list is open. */
export function useEnterAnywhere(form: Readonly<Ref<HTMLFormElement | null>>) {
  useEventListener(document, 'keydown', ({ key, target, repeat }) => {
    if (key !== 'Enter' || repeat || target !== document.body) return
    const open = [...document.querySelectorAll('[aria-modal="true"], [aria-expanded="true"]')]
    if (!open.some((element) => element.checkVisibility())) form.value?.requestSubmit()
  })
}
