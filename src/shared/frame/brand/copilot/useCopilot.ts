/*
 * Loads the assistant's script once, then hands it tools built from the user's menu, and hands
 * them over again when that menu changes.
 */
import { computed, ref, watchEffect } from 'vue'
import { useRouter } from 'vue-router'
import { isNativeApp } from '@/core/native'
import { LANG_SEGMENT } from '@/core/router'
import { APP_CONFIG, COPILOT_SCRIPT } from '@/core/settings'
import { menuText } from '../menuTexts'
import { useMenu } from '../useMenu'
import { type CopilotTool, copilotPageTools } from './pageTools'

/** What the frame asks of the assistant's script. */
interface Copilot {
  init(given: { apiUrl: string; tools: CopilotTool[] }): void
}

/**
 * Shared by all callers, so the script is added to the page only once.
 */
let loading: Promise<unknown> | undefined
const load = () =>
  (loading ??= new Promise((resolve) => {
    const script = Object.assign(document.createElement('script'), { src: COPILOT_SCRIPT, async: true })
    script.addEventListener('load', resolve)
    document.head.append(script)
  }))

/** Brings the assistant, and lets it lead people to the pages of their menu. */
export function useCopilot() {
  if (!COPILOT_SCRIPT || isNativeApp()) return
  const router = useRouter()
  const menu = useMenu()
  const pages = computed(() => {
    const paths = new Map(router.getRoutes().map(({ name, path }) => [name, path]))
    // Groups give way to their children, and entries without a registered route drop out. Optional
    // parameters are cut from the path, while required ones stay as ":name" for the assistant to
    // fill.
    return menu.value
      .flatMap((node) => node.children ?? node)
      .filter(({ name }) => paths.has(name))
      .map(({ name, label }) => ({
        path: paths
          .get(name)!
          .replace(LANG_SEGMENT, '')
          .replace(/\/:\w+\?/g, ''),
        title: menuText(label),
      }))
  })

  const isLoaded = ref(false)
  watchEffect(() => {
    // A window property isn't reactive; isLoaded is what makes this effect run again.
    const copilot = isLoaded.value && (Reflect.get(window, '__qxCopilot') as Copilot | undefined)
    if (copilot)
      copilot.init({ apiUrl: APP_CONFIG.COPILOT_API_URL, tools: copilotPageTools(router, pages.value) })
  })
  void load().then(() => (isLoaded.value = true))
}
