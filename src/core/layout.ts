import { useMediaQuery, whenever } from '@vueuse/core'
import { computed, watchEffect } from 'vue'
import { initGlobalKeyboardAvoidance } from './keyboard'
import { isNativeApp } from './native'

const isNarrow = useMediaQuery('(max-width: 768px)')

/** True on phones and narrow windows, and anywhere in the phone app: every screen asks this one question. */
export const isMobileLayout = computed(() => isNativeApp() || isNarrow.value)

export const useMobileLayout = () => ({ isMobileLayout, isNativeEnv: isNativeApp() })

/** Lets the style sheets know of it, and makes room for the phone's keyboard. */
export function followMobileLayout() {
  watchEffect(() => document.body.classList.toggle('is-mobile-layout', isMobileLayout.value))
  whenever(isMobileLayout, initGlobalKeyboardAvoidance, { immediate: true, once: true })
}
