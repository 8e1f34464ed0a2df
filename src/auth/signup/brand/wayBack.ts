import type { PhoneInfo } from '../../auth.api'
import type { Region } from './brandSignUp.api'

/** What a tab keeps of a sign-up while Google, Facebook or Apple has the browser. */
export interface Progress {
  region?: Region | ''
  /** A number whose code was right, and the proof of that. */
  phoneInfo?: PhoneInfo
  track?: string
}

/** Where somebody goes on who returns with `stepKey`: "2" is China's account step, "Overseas" the other form. */
export function wayBack(stepKey: string, before: Progress): Progress & { step?: number } {
  if (stepKey === '2') return { ...before, region: 'CN', step: 2 }
  if (stepKey === 'Overseas' && (!before.region || before.region === 'CN')) return { region: 'INTL' }
  return before
}
