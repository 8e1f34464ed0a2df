import { APPLE_SCRIPT } from '@/core/settings'

export interface AppleSignInConfig {
  clientId: string
  scope: string
  /** Where Apple sends its answer: the back end. */
  redirectURI: string
  /** Handed to Apple, which gives it back. */
  state: string
}

interface AppleId {
  auth: { init(config: AppleSignInConfig): void; signIn(): Promise<unknown> }
}

const PATIENCE_MS = 15_000

let loading: Promise<AppleId> | undefined

function load() {
  return new Promise<AppleId>((resolve, reject) => {
    const fail = () => reject(new Error('AppleID SDK load timeout'))
    const script = Object.assign(document.createElement('script'), {
      src: APPLE_SCRIPT,
      onload: () => resolve((window as unknown as { AppleID: AppleId }).AppleID),
      onerror: fail,
    })
    setTimeout(fail, PATIENCE_MS)
    document.head.append(script)
  })
}

/** Fetches Apple's own script for whoever uses its button, and for nobody else. */
export async function appleIdSignIn(config: AppleSignInConfig) {
  loading ??= load()
  const { auth } = await loading.catch((error) => {
    loading = undefined
    throw error
  })
  auth.init(config)
  await auth.signIn()
}
