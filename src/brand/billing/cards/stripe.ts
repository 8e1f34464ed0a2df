import type { StripeConstructor } from '@stripe/stripe-js'
import { useScriptTag } from '@vueuse/core'
import { STRIPE_SCRIPT } from '@/core/settings'

const script = useScriptTag(STRIPE_SCRIPT, undefined, { manual: true })

/** The provider's script comes with the first card form. Nothing when it doesn't; the next call tries again. */
export async function loadStripe(): Promise<StripeConstructor | undefined> {
  if (STRIPE_SCRIPT) await script.load().catch(script.unload)
  return window.Stripe
}
