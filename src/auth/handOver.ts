import { fetchBrandAccount, storeBrandAccount } from '@/core/account/brandAccount'
import { ensureAccount } from '@/core/account/ensureAccount'
import { type Answer, isSilent } from '@/core/api'
import {
  DEFAULT_LANG,
  getBrandLang,
  getBrowserLang,
  getCurrentLang,
  setBrandLang,
  setLang,
} from '@/core/i18n/languages'
import { languagePackLoader } from '@/core/language/packs'
import { isNativeAndroid, isNativeApp } from '@/core/native'
import { carrying, readCarried } from '@/core/pages/carried'
import { currentRouter, goTo } from '@/core/pages/current'
import { landingPage } from '@/core/router/landing'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { hasScope } from '@/core/session/rights'
import { local, session } from '@/core/storage'
import { toast } from '@/core/toast'
import { enterApp } from './app/enterApp'
import type { SignInResult } from './auth.api'
import { takePickedLang } from './frame/pickedLang'
import { ownAddress } from './jump'

/** Says why somebody isn't signed in: the server's words, where it has any. */
export function tellFailure(answer: Answer<unknown>, refused: string, unanswered: string) {
  if (answer.ok || isSilent(answer)) return
  toast.error(answer.message || (answer.outcome === 'refused' ? refused : unanswered), { key: 'request' })
}

/** A brand's new session; nothing of the one before is left. */
export async function startBrandSession({ auth_token, token, userInfo }: SignInResult) {
  const store = useBrandStore()
  store.clearToken({ keepsOtherCookies: true })
  store.setToken(auth_token || token || '')
  local.remove('guide-step')
  if (userInfo) storeBrandAccount(userInfo)
  // Of that account only brand and rights are certain to be there; pages need all of it.
  await Promise.all([userInfo && fetchBrandAccount(), ensureAccount()])
}

/** The language just picked on the sign-in page, else the brand's own, else the browser's. */
async function speakBrandLang() {
  const { brandId } = useBrandStore()
  const picked = takePickedLang()
  if (picked) setBrandLang(brandId, picked)
  const known = getBrandLang(brandId) || getBrowserLang()
  // The phone app speaks English and Chinese.
  const lang = isNativeApp() && known !== 'zh' ? DEFAULT_LANG : known
  const before = getCurrentLang()
  setLang(lang)
  if (lang !== before) await languagePackLoader(lang)
}

/** Ends when the page is in sight again, which only the way back can bring about: until then its button stays busy. */
export function loadPage(address: string) {
  const shownAgain = new Promise<void>((resolve) => {
    addEventListener('pageshow', () => resolve(), { once: true })
  })
  location.assign(address)
  return shownAgain
}

interface Arrival {
  /** The address that was asked for. */
  jump?: unknown
  /** Has just finished signing up, and is welcomed. */
  isNew?: boolean
}

/** To the page that was asked for, if this user may open it; else to the first permitted one. */
export async function openBrandPage({ jump, isNew }: Arrival = {}) {
  const router = currentRouter()!
  const { userPermission } = useBrandStore()
  const page = landingPage(router, userPermission)
  const firstPage = isNew ? carrying(page, { state: 'email_verified' }) : page
  if (isNativeApp()) return enterApp(router, firstPage)
  const asked = ownAddress(jump)
  const scope = asked && router.resolve(asked.slice(location.origin.length)).meta.scope
  if (asked && (!scope || hasScope(userPermission, scope))) return loadPage(asked)
  await router.push(firstPage)
}

export async function enterBrand(result: SignInResult, arrival?: Arrival) {
  await startBrandSession(result)
  await speakBrandLang()
  await openBrandPage(arrival)
}

/** A partner's new session. The account is asked for by the page that opens next. */
export function startPartnerSession({ token, auth_token }: SignInResult) {
  const store = usePartnerStore()
  store.clearToken()
  store.setToken(token || auth_token || '')
  session.write('just_logged_in', '1')
}

/** An invited partner goes to what the invitation is about, others to the page they came for. */
function partnerLanding() {
  const brand = readCarried<string | number>('id')
  const campaign = readCarried<string | number>('campaign_id')
  if (brand) return `/partner/brands/detail?id=${encodeURIComponent(brand)}`
  if (campaign) return `/partner/campaign/list/detail?campaign_id=${encodeURIComponent(campaign)}`
  return `/partner/${session.read('refer-name') || 'dashboard'}`
}

export async function enterPartner(result: SignInResult) {
  startPartnerSession(result)
  if (isNativeApp()) await enterApp(currentRouter()!, { name: 'dashboard', replace: isNativeAndroid() })
  else await loadPage(partnerLanding())
}

/** Who has no finished account signs up, from `toStep` on or with what Google, Facebook or Apple told. */
export function goToSignUp(
  { third_type, third_token, step, email, first_name, token = '' }: SignInResult,
  { toStep = 4, replace = false } = {},
) {
  if (!third_type || !third_token) return goTo(carrying({ name: 'signup', replace }, { toStep, token }))
  const known = Object.entries({ step, email, first_name }).filter(([, value]) => value)
  return goTo({ name: 'signup', query: { third_type, third_token, ...Object.fromEntries(known) }, replace })
}
