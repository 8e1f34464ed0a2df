import { useRoute, useRouter } from 'vue-router'
import { onBus } from '@/core/bus'
import { isPage } from '@/core/pages/current'
import { hasPageBefore } from '@/core/pages/wayBack'
import { local } from '@/core/storage'
import { type AppShellConfig, inboxQuery, isConversation } from './shell'

/** Leads from a sub-page to where one came from, never out of the application. */
export function useWayBack(shell: () => AppShellConfig) {
  const route = useRoute()
  const router = useRouter()

  function goBack() {
    const { from } = route.query
    const config = shell()
    if (isConversation(config, route)) {
      local.remove('chat_uid')
      void router.replace({ name: config.inbox, query: inboxQuery(route.query) })
    } else if (config.menuSubPages.includes(route.name)) {
      void router.replace({ name: 'home' })
    } else if (hasPageBefore(router)) {
      router.back()
    } else {
      void router.replace({ name: isPage(from) ? from : 'home' })
    }
  }

  // From other pages the phone's Back key follows the history.
  onBus('native-back', (press) => {
    const config = shell()
    press.isHandled = isConversation(config, route) || config.menuSubPages.includes(route.name)
    if (press.isHandled) goBack()
  })
  return goBack
}
