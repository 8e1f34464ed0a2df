import { cookies, cookieNames, local } from '../storage'
import { RUNNING_MODE } from '../runMode'

const languageList = ['en', 'zh', 'id', 'tl', 'ms', 'th', 'vi'] as const
export const DEFAULT_LANG = 'en'

const isKnown = (code: string) => (languageList as readonly string[]).includes(code)

/** The language named by the first segment of the address. */
function getPathLang(path = location.pathname) {
  const first = path.split('/')[1] ?? ''
  return isKnown(first) ? first : DEFAULT_LANG
}

export function isPartnerPath(path = location.pathname) {
  const [first, second] = path.split('/').filter(Boolean)
  // The networks' portals belong to this side, also at the root.
  return ['partner', 'offers'].includes((first?.length === 2 ? second : first) ?? '')
}

export function getBrowserLang() {
  const code = (navigator.language ?? '').split('-')[0]!.toLowerCase()
  return isKnown(code) ? code : DEFAULT_LANG
}

const storedLang = () => cookies.read(cookieNames.lang) || cookies.read(cookieNames.customLang)

/** The language in effect: partners work in English, brands in the one they chose. */
export function getCurrentLang() {
  if (RUNNING_MODE === 'partner' || isPartnerPath()) return DEFAULT_LANG
  return storedLang() || DEFAULT_LANG
}

/** First language of a visit: the one chosen earlier, else the address, else the browser. */
export function chooseLang() {
  if (isPartnerPath()) return DEFAULT_LANG
  const inPath = getPathLang()
  return storedLang() || (inPath === DEFAULT_LANG ? getBrowserLang() : inPath)
}

export function setLang(code: string) {
  if (!code) return
  cookies.write(cookieNames.lang, code, 365)
  cookies.write(cookieNames.customLang, code, 365)
}

export const getBrandLang = (brandId: string | number) => local.read(`qx_lang_${brandId}`)
export const setBrandLang = (brandId: string | number, code: string) =>
  void local.write(`qx_lang_${brandId}`, code)
