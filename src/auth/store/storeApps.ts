/*
 * Decides what follows when the back end answers a store request. outcomeOf picks the table of the
 * app and the request, looks up the answer's `mode` there and falls back to that table's
 * `otherwise`; the storeOf functions turn the store's info into the field by which each app store
 * names it.
 */
import type { StoreAuthAnswer, StoreAuthInfo } from './store.api'

export type StoreRequest = 'verifyOAuth' | 'login' | 'bind_list' | 'bind'
export type Outcome = 'leave' | 'enter' | 'toLogin' | 'choice' | 'brands' | 'newAccount'

/** What an answer leads to, by its `mode`. */
type Outcomes = Partial<Record<string, Outcome>> & { otherwise: Outcome }

const usual: Outcomes = { redirect: 'leave', login: 'enter', otherwise: 'choice' }

/** All that differs between the two app stores. */
export const storeApps = {
  shopline: {
    storeOf: ({ handle }: StoreAuthInfo) => ({ handle }),
    verifyOAuth: usual,
    login: { redirect: 'leave', otherwise: 'newAccount' },
    bind_list: { login: 'enter', otherwise: 'brands' },
    bind: { ...usual, select: 'brands' },
  },
  shopify: {
    storeOf: ({ myshopifyDomain }: StoreAuthInfo) => ({ shop: myshopifyDomain }),
    verifyOAuth: { ...usual, login: 'toLogin' },
    login: { otherwise: 'newAccount' },
    bind_list: { otherwise: 'brands' },
    bind: usual,
  },
} satisfies Record<string, Record<StoreRequest, Outcomes> & { storeOf: unknown }>
export type StoreApp = keyof typeof storeApps

export function outcomeOf(app: StoreApp, request: StoreRequest, { mode = '' }: StoreAuthAnswer) {
  const outcomes: Outcomes = storeApps[app][request]
  // `bind` answered with `select` gives 'brands' for shopline; shopify's table has no such entry,
  // so it gives 'choice'.
  return outcomes[mode] ?? outcomes.otherwise
}
