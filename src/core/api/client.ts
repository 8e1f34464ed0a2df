import { $i18n } from '../i18n/texts'
import { isNativeApp, native } from '../native'
import { RUNNING_MODE } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { currentRoute } from '../pages/current'
import { expireSession, isBeginningAnew, isPublicAuthPage } from '../session/expire'
import { usePartnerStore } from '../session/partnerStore'
import { sameId } from '../session/records'
import { APP_CONFIG } from '../settings'
import { local } from '../storage'
import { t } from '../texts'
import { toast } from '../toast'
import { type Answer, type Failed, TIMED_OUT, failed } from '../answer'
import { type Params, requestKey, toAddress } from './address'
import { resolveApiBase, rewriteForBase } from './host'
import { type Read, type ServerFile, interpret, readBare, readEnvelope, readFile } from './read'

export interface RequestOptions {
  params?: Params
  headers?: Record<string, string>
  timeout?: number
  signal?: AbortSignal
  /** Neither cancels an identical request nor is cancelled by one, nor by leaving the page. */
  skipPending?: boolean
  /** Sent without the session's token and brand. */
  skipStoreAuthorization?: boolean
  /** Asks about another brand of the group than the one shown. */
  forBrand?: string | number
  /** An ended session signs out without a word. */
  skipAuthErrorToast?: boolean
  /** Carries a proof of work; false: never, whatever the answer. */
  isVerifyPoW?: boolean
  /** Carries the two-factor code that the partner just entered; the code is forgotten once used. */
  needsTfaCode?: boolean
  /** The answer has no envelope: `data` is all of it. */
  isBare?: boolean
}

interface Sender {
  token: string
  brandId: string | number
}

const TIMEOUT_MS = 300_000
const MAX_SENDINGS = 4
const STAMP_REJECTED = [31001, 31002]
const SESSION_INVALID = [10013, 10014]
const BRAND_GONE = 10004

const pending = new Map<string, { cancel: () => void; answer: Promise<Answer<unknown>> }>()

function currentSender(): Sender {
  return RUNNING_MODE === 'brand'
    ? { token: useBrandStore().token, brandId: useBrandStore().brandId }
    : { token: usePartnerStore().token, brandId: '' }
}

function headersFor(url: string, { token, brandId }: Sender, options: RequestOptions) {
  const headers: Record<string, string> = {
    Accept: 'application/json',
    'Running-Mode': RUNNING_MODE,
    Lang: $i18n.locale,
    ...options.headers,
  }
  if (options.skipStoreAuthorization || (isPublicAuthPage() && !token)) return headers
  if (token) headers.Authorization = token
  const brand = options.forBrand ?? brandId
  if (brand && !url.includes('user/login')) headers['Bg-Target-Brand-Id'] = String(brand)
  return headers
}

/** Adds the two-factor code where the operation asks for it: to the body if there is one, else to the query. */
function withTfaCode(params: Params, body: unknown) {
  const { tfaCode } = usePartnerStore()
  if (!tfaCode) return { params, body }
  if (body instanceof FormData) {
    body.set('tfa_code', tfaCode)
    return { params, body }
  }
  return body
    ? { params, body: { ...body, tfa_code: tfaCode } }
    : { params: { ...params, tfa_code: tfaCode }, body }
}

/** What the back end last asked for; storage may be full or forbidden. */
let toldDifficulty: number | undefined

/** Few requests need a proof of work: what makes it loads with the first of them. */
async function stampFor(url: string, params: Params, signal: AbortSignal) {
  const { canonicalPowParams, solvePowStamp, storedDifficulty } = await import('./pow')
  return solvePowStamp(url, canonicalPowParams(params), toldDifficulty ?? storedDifficulty(), signal)
}

let refreshing: Promise<number> | undefined

/** Asks how hard a stamp must be; requests rejected together share one question. */
function refreshPowDifficulty() {
  const options = { skipPending: true, isVerifyPoW: false }
  refreshing ??= ApiClient.get<{ difficulty: number }>('/a/user/requirements', options)
    .then((answer) => {
      if (!answer.ok) return 0
      toldDifficulty = Math.max(0, Math.trunc(Number(answer.data.difficulty)) || 0)
      local.write('pow_difficulty', String(answer.data.difficulty))
      return answer.data.difficulty
    })
    .finally(() => (refreshing = undefined))
  return refreshing
}

/** Fetches the code and the difficulty ahead, so that the first request with a stamp neither waits nor is refused. */
export async function prepareStamps() {
  const pow = await import('./pow').catch(() => undefined)
  if (pow && !(toldDifficulty ?? pow.storedDifficulty())) await refreshPowDifficulty()
}

function failureOf(signal: AbortSignal, timeout: AbortSignal): Failed {
  if (signal.aborted) return failed('cancelled')
  // Older browsers give a time-out the same error as a cancellation.
  if (timeout.aborted) return failed('unanswered', t('ALL_HTTP_TIMEOUT'), TIMED_OUT)
  return navigator.onLine ? failed('unanswered') : failed('offline', t('APP_OFFLINE_MESSAGE'))
}

/** What the answer means for whoever is signed in by now. */
function settle(answer: Answer<unknown>, sender: Sender, options: RequestOptions): Answer<unknown> {
  if (isBeginningAnew) return failed('cancelled')
  const now = currentSender()
  const isFromFormerSession = Boolean(sender.token) && sender.token !== now.token
  const isFromFormerBrand = Boolean(sender.brandId) && !sameId(sender.brandId, now.brandId)
  if (!options.skipStoreAuthorization && (isFromFormerSession || isFromFormerBrand))
    return failed('cancelled')

  const isOwnBrandGone = RUNNING_MODE === 'brand' && answer.code === BRAND_GONE && !options.forBrand
  const endsSession = SESSION_INVALID.includes(answer.code) || isOwnBrandGone
  if (!endsSession || isPublicAuthPage() || !sender.token || options.skipStoreAuthorization) return answer
  expireSession(() => options.skipAuthErrorToast || toast.error(answer.message, { key: 'session' }))
  return failed('signedOut', answer.message, answer.code)
}

async function perform(
  method: string,
  path: string,
  givenBody: unknown,
  options: RequestOptions,
  read: Read,
  signal: AbortSignal,
): Promise<Answer<unknown>> {
  if (isNativeApp() && !native.isNetworkOnline()) {
    toast.warning(t('APP_OFFLINE_MESSAGE'), { key: 'offline' })
    return failed('offline', t('APP_OFFLINE_MESSAGE'))
  }
  const found = resolveApiBase()
  const base = typeof found === 'string' ? found : await found
  const url = rewriteForBase(path, base)
  let isStamped = options.isVerifyPoW
  for (let sending = 1; ; sending++) {
    const sender = currentSender()
    const { params, body } = options.needsTfaCode
      ? withTfaCode(options.params ?? {}, givenBody)
      : { params: options.params ?? {}, body: givenBody }
    const timeout = AbortSignal.timeout(options.timeout ?? TIMEOUT_MS)
    try {
      const stamp = isStamped ? await stampFor(url, params, signal) : undefined
      const headers = headersFor(url, sender, options)
      const isForm = body instanceof FormData
      if (!isForm) headers['Content-Type'] = 'application/json'
      const response = await fetch(toAddress(base, url, { ...params, ...stamp }), {
        method,
        headers,
        body: isForm || body === undefined ? (body as FormData | undefined) : JSON.stringify(body),
        signal: AbortSignal.any([signal, timeout]),
      })
      const answer = await interpret(response, read)
      signal.throwIfAborted()
      if (!STAMP_REJECTED.includes(answer.code) || options.isVerifyPoW === false) {
        if (options.needsTfaCode) usePartnerStore().tfaCode = ''
        return settle(answer, sender, options)
      }
      if (sending === MAX_SENDINGS) return failed('unanswered', '', answer.code)
    } catch {
      return failureOf(signal, timeout)
    }
    isStamped = true
    await refreshPowDifficulty()
  }
}

let isQuiet = false

/**
 * For what is loaded anew after a success. A server that breaks or takes too long is told in words that invite
 * to do it all again, so of the requests that `ask` sends at once nothing is said.
 */
export function withoutToasts<T>(ask: () => T) {
  isQuiet = true
  try {
    return ask()
  } finally {
    isQuiet = false
  }
}

/**
 * Sends a request unless the same one is under way: a newer question takes the place of the older,
 * while a change that is already on its way isn't sent again and answers both callers.
 */
function request<T>(method: string, url: string, body: unknown, options: RequestOptions = {}, read?: Read) {
  const key = requestKey(method, url, options.params, body)
  const twin = options.skipPending ? undefined : pending.get(key)
  if (twin && method !== 'GET') return twin.answer as Promise<Answer<T>>
  twin?.cancel()

  const isSaid = !isQuiet
  const cancellation = new AbortController()
  const signal = options.signal ? AbortSignal.any([options.signal, cancellation.signal]) : cancellation.signal
  const answer = perform(
    method,
    url,
    body,
    options,
    read ?? (options.isBare ? readBare : readEnvelope),
    signal,
  ).then((answer) => {
    if (isSaid && answer.outcome === 'unanswered' && answer.message)
      toast.error(answer.message, { key: 'request' })
    return answer
  })
  if (!options.skipPending) {
    const entry = { cancel: () => cancellation.abort(), answer }
    pending.set(key, entry)
    void answer.then(() => pending.get(key) === entry && pending.delete(key))
  }
  return answer as Promise<Answer<T>>
}

export function cancelAllRequests() {
  pending.forEach(({ cancel }) => cancel())
  pending.clear()
}

const amazon = (path: string) => APP_CONFIG.AMAZON_API_HOST + path

/** The networks whose portals the Amazon service answers tell it who asks. */
const asSource = (source: string, options: RequestOptions = {}, more: Record<string, string> = {}) => ({
  ...options,
  headers: { ...options.headers, 'request-source': source, ...more },
})
const asMorvique = (options?: RequestOptions) =>
  asSource('morvique', options, { 'morvique-camref': String(currentRoute()?.params.camref ?? '') })

/** Every call to the back end; each resolves with an `Answer`, and none throws. */
export const ApiClient = {
  get: <T>(url: string, options?: RequestOptions) => request<T>('GET', url, undefined, options),
  post: <T>(url: string, body: unknown = {}, options?: RequestOptions) =>
    request<T>('POST', url, body, options),
  /** Asks for a file; `saveFile` hands it to the person. */
  getFile: (url: string, options?: RequestOptions) =>
    request<ServerFile>('GET', url, undefined, options, readFile),
  postFile: (url: string, body: unknown = {}, options?: RequestOptions) =>
    request<ServerFile>('POST', url, body, options, readFile),
  getAmazon: <T>(path: string, options?: RequestOptions) => ApiClient.get<T>(amazon(path), options),
  postAmazon: <T>(path: string, body?: unknown, options?: RequestOptions) =>
    ApiClient.post<T>(amazon(path), body, options),
  getZelto: <T>(path: string, options?: RequestOptions) =>
    ApiClient.getAmazon<T>(path, asSource('zelto', options)),
  postZelto: <T>(path: string, body?: unknown, options?: RequestOptions) =>
    ApiClient.postAmazon<T>(path, body, asSource('zelto', options)),
  getMQ: <T>(path: string, options?: RequestOptions) => ApiClient.getAmazon<T>(path, asMorvique(options)),
  postMQ: <T>(path: string, body?: unknown, options?: RequestOptions) =>
    ApiClient.postAmazon<T>(path, body, asMorvique(options)),
  cancelAll: cancelAllRequests,
}
