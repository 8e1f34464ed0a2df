import { ref } from 'vue'
import { isMobileLayout } from '@/core/layout'
import { toast } from '@/core/toast'
import { useForm } from '@/shared/forms/useForm'
import { t } from './texts'

/** False, and said, on phones. */
export function isWideEnough() {
  if (isMobileLayout.value) toast.info(t('APP_EDIT_NOT_SUPPORTED'))
  return !isMobileLayout.value
}

/** A form that opens with what is stored and closes once it is saved. `v-bind="editor.dialog"` ties a dialog to it. */
export function useEditor<Values extends object>(
  stored: () => Values,
  options: Parameters<typeof useForm<Values, unknown>>[1],
) {
  const isOpen = ref(false)
  function close() {
    isOpen.value = false
  }
  const form = useForm<Values>(stored(), {
    checkOn: 'submit',
    toasts: 'error',
    ...options,
    async done(result) {
      await options.done?.(result)
      close()
    },
  })
  return {
    form,
    close,
    open(values = stored()) {
      form.reset(values)
      isOpen.value = true
    },
    get dialog() {
      return { open: isOpen.value, form, onClose: close }
    },
  }
}
