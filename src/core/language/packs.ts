import { ApiClient } from '../api/client'
import { APP_CONFIG } from '../settings'
import { local } from '../storage'
import { toast } from '../toast'
import { isNativeApp } from '../native'
import { DEFAULT_LANG, getCurrentLang, isPartnerPath } from '../i18n/languages'
import { $i18n, type TextTable } from '../i18n/texts'

interface LanguagePackCacheEntry {
  cachedAt: number
  data: TextTable
}

const isPack = (value: unknown): value is TextTable =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && Object.keys(value).length > 0

function usePackFromCache(code: string) {
  const data = local.readJson<LanguagePackCacheEntry>(`qx_i18n_cache_${code}`)?.data
  if (isPack(data)) $i18n.setPack(code, data)
}

function keepPack(code: string, data: TextTable) {
  $i18n.setPack(code, data)
  local.write(`qx_i18n_cache_${code}`, JSON.stringify({ cachedAt: Date.now(), data }))
}

/** `isLost` when no answer came, unlike one that brings no pack. */
async function fetchLanguagePack(lang: string) {
  const host = isNativeApp() ? APP_CONFIG.API_HOST : ''
  const answer = await ApiClient.get<{ data: unknown }>(`${host}/i18n.php`, {
    params: { lang },
    skipStoreAuthorization: true,
  })
  if (answer.outcome === 'refused' && !/token/i.test(answer.message))
    toast.error(answer.message, { key: 'pack' })
  const pack = answer.ok && isPack(answer.data?.data) ? answer.data.data : undefined
  return { lang, pack, isLost: !answer.ok && answer.outcome !== 'refused' }
}

let loadSequence = 0

/**
 * Puts the screen into a language: at once with the wordings on the device, then with the server's.
 * Chinese also needs the English pack, against which untranslated copies are told: the two stand or fall together.
 */
export async function languagePackLoader(lang = getCurrentLang()) {
  const code = isPartnerPath() ? DEFAULT_LANG : lang || DEFAULT_LANG
  const sequence = ++loadSequence
  const needed = code === 'zh' ? ['zh', DEFAULT_LANG] : [code]
  for (const each of new Set([DEFAULT_LANG, code])) usePackFromCache(each)
  $i18n.setLocale(code)

  const answers = await Promise.all(needed.map(fetchLanguagePack))
  if (sequence !== loadSequence || answers.some(({ isLost }) => isLost)) return
  for (const { lang, pack } of answers) if (pack) keepPack(lang, pack)
}
