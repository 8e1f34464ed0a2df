import { currentRoute, currentRouter, goTo } from '../router/current'
import { RUNNING_MODE } from '../runMode'
import { DEFAULT_LANG, getCurrentLang, setLang } from './languages'
import { languagePackLoader } from './packs'
import { $i18n } from './texts'

const channel = globalThis.BroadcastChannel && new BroadcastChannel('change_language')

/** Shows the page in another language where it stands, address included, so that nothing typed is lost. */
async function showIn(code: string) {
  setLang(code)
  const loaded = languagePackLoader(code)
  await currentRouter()?.isReady()
  const route = currentRoute()
  if (route?.name) {
    const { name, query, hash, params } = route
    const lang = code === DEFAULT_LANG ? '' : code
    await goTo({
      name,
      query,
      hash,
      params: { ...params, lang },
      replace: true,
      state: { carried: history.state?.carried },
    })
  }
  await loaded
}

/** All brand tabs of this browser speak one language; partners work in English. */
export function followLanguage() {
  if (RUNNING_MODE !== 'brand' || !channel) return
  channel.onmessage = ({ data }) => void showIn(String(data))
  // A page that the browser kept while it was away has missed the messages.
  addEventListener('pageshow', ({ persisted }) => {
    const chosen = getCurrentLang()
    if (persisted && chosen !== $i18n.locale) void showIn(chosen)
  })
}

export function switchLang(code: string) {
  channel?.postMessage(code)
  return showIn(code)
}
