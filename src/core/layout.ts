import { useMediaQuery } from '@vueuse/core'
import { computed } from 'vue'
import { isNativeApp } from './native'

const isNarrow = useMediaQuery('(max-width: 768px)')

/** True on phones and narrow windows, and anywhere in the phone app: every screen asks this one question. */
export const isMobileLayout = computed(() => isNativeApp() || isNarrow.value)

export const useMobileLayout = () => ({ isMobileLayout, isNativeEnv: isNativeApp() })
