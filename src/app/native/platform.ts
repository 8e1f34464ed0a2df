import { Capacitor } from '@capacitor/core'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'

export const isAndroid = () => Capacitor.getPlatform() === 'android'

/** For what the page goes on without when the phone refuses it. */
export const quietly = <T>(attempt: Promise<T>) => attempt.catch(() => undefined)

/** Only the running side counts: the other one's token may be left over. */
export const sessionToken = () => (RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore()).token

/** Makes a line in which each piece of work waits for the one before, however that ends. */
export function createLine() {
  let last: Promise<unknown> = Promise.resolve()
  return <T>(work: () => Promise<T>) => {
    const result = last.then(work)
    last = quietly(result)
    return result
  }
}
