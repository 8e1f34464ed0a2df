export type RunMode = 'brand' | 'partner'

/** The side of the platform this page serves; fixed before the application starts. */
export let RUNNING_MODE: RunMode | '' = ''

export function setRunMode(mode: RunMode) {
  RUNNING_MODE = mode
}
