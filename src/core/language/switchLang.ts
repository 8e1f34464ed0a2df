import { DEFAULT_LANG, getCurrentLang, setLang } from '../i18n/languages'
import { $i18n } from '../i18n/texts'
import { currentRoute, currentRouter, goTo } from '../pages/current'
import { RUNNING_MODE } from '../runMode'
import { languagePackLoader } from './packs'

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
