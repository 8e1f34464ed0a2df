import { ULMORA_AIDS } from '@/core/settings'
import { asSegment, matches } from '../networks/portal'

const GOOD_FOR_SECONDS = 12 * 60 * 60

/** The country site that a network id stands for. */
export const countryOf = (aid: string) => Object.entries(ULMORA_AIDS).find(([, id]) => matches(aid, id))?.[0]

/** What is wrong with a publisher's link. Its `awc` is the `aid`, "_" and the second at which it was issued. */
export function judgeQuery(aid: string, awc: string, isKnownSite: boolean, now = Date.now()) {
  if (!aid || !awc) return 'incomplete'
  const [site, issued] = awc.split('_')
  const isFresh = Math.trunc(now / 1000) - Number(issued) <= GOOD_FOR_SECONDS
  return isKnownSite && site === aid && isFresh ? undefined : 'invalid'
}

/** The network's page on which the publisher gets a new link; empty if it can't be told. */
export function wayBack(host: string, pid: string) {
  const publisher = asSegment(pid)
  return host && publisher && `${host}/ulmora/affiliate/${publisher}/my-creative`
}
