import type { World } from './world'

export interface Fault {
  /** "*" is every action. */
  action: string
  /**
   * refuse: a failure code; hold: the answer waits until released; silent: no answer ever; error: HTTP 500;
   * spoil: texts and addresses that try to run a script.
   */
  mode: 'refuse' | 'hold' | 'silent' | 'error' | 'spoil'
  message?: string
  code?: number
  /** How many requests it meets; without it, all. */
  times?: number
}

export interface PlacedFault extends Fault {
  id: string
  /** The answers that it keeps back. */
  held: { url: string; send(): void }[]
  isLifted?: boolean
}

/** The newest fault that this request meets. */
export function takeFault(world: World, name: string) {
  const fault = world.faults.find(({ action, times }) => [name, '*'].includes(action) && times !== 0)
  if (fault?.times) fault.times--
  return fault
}

export async function holdAnswer(fault: PlacedFault, url: string) {
  if (!fault.isLifted) await new Promise<void>((send) => fault.held.push({ url, send }))
}

/** Ends a fault, and sends what it kept back. */
export function liftFault(fault: PlacedFault) {
  Object.assign(fault, { times: 0, isLifted: true })
  for (const { send } of fault.held) send()
}
