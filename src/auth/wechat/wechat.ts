import { ApiClient } from '@/core/api'
import { getUUID } from '@/core/format'
import { linkedPage } from '@/core/links'
import { WECHAT_APP_ID, WECHAT_AUTHORISE_HOST, WECHAT_HOST } from '@/core/settings'
import { local, session } from '@/core/storage'

export interface AccessToken {
  access_token: string
  /** Seconds from now. */
  expires_in: number
}

const seconds = () => Date.now() / 1000

export const exchangeCode = (code: string) =>
  ApiClient.get<AccessToken>(`${WECHAT_HOST}/a/wechat_api/exchange_token`, {
    params: { code },
    skipStoreAuthorization: true,
  })

export const hasValidToken = () =>
  Boolean(local.read('qx_wechat_access_token')) &&
  Math.floor(seconds()) < Number(local.read('qx_wechat_token_expire'))

export function keepToken({ access_token, expires_in }: AccessToken) {
  local.write('qx_wechat_access_token', access_token)
  local.write('qx_wechat_token_expire', String(Math.round(seconds()) + expires_in))
}

/** WeChat's page that asks the person; it sends them back with a code, and with the state kept here. */
export function authorisationAddress(target: string) {
  const state = getUUID().replaceAll('-', '')
  session.write('wechat_state', state)
  const query = new URLSearchParams({
    appid: WECHAT_APP_ID,
    redirect_uri: `${location.origin}/brand/mobile/callback?redirect=${encodeURIComponent(target)}`,
    response_type: 'code',
    scope: 'snsapi_userinfo',
    state,
  })
  return `${WECHAT_AUTHORISE_HOST}/connect/oauth2/authorize?${query}#wechat_redirect`
}

/** True once, and only for who began the authorisation in this browser. */
export function isOwnState(state: unknown) {
  const kept = session.read('wechat_state')
  session.remove('wechat_state')
  return Boolean(kept) && state === kept
}

/** The page that asked for the token, or the usual one where there is none of that name. */
export const pageNamed = (name: string, usual: string) =>
  linkedPage({ name }) ?? linkedPage({ name: usual }) ?? { name: 'page404' }
