import { useBrandStore } from './session/brandStore'
import { local } from './storage'

/** What a brand's users chose on this device; each brand has its own. */
export interface GlobalInfo {
  'view-kestrom-advertise'?: 1
  reportPageSize?: number
  /** The order and the ranges last chosen in the older list of publishers, as its request names them. */
  publisherParams?: Record<string, unknown>
}

const entry = () => `${useBrandStore().brandId}-global-info` as const
const write = (info: GlobalInfo) => void local.write(entry(), JSON.stringify(info))

const readAll = (): GlobalInfo => ({ ...local.readJson<GlobalInfo>(entry()) })

export const getGlobalInfo = <Key extends keyof GlobalInfo>(key: Key) => readAll()[key]

export const setGlobalInfo = <Key extends keyof GlobalInfo>(key: Key, value: GlobalInfo[Key]) =>
  write({ ...readAll(), [key]: value })

/** Forgets one choice, or all of them. */
export function removeGlobalInfo(key?: keyof GlobalInfo) {
  if (key) write({ ...readAll(), [key]: undefined })
  else local.remove(entry())
}
