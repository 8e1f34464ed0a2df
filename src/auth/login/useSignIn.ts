import { type Component, ref, shallowRef } from 'vue'
import { onDemand } from '@/core/lazy'
import { RUNNING_MODE } from '@/core/runMode'
import { SIGN_UP_UNFINISHED, type SignInResult, TWO_FACTOR_NEEDED, signIn } from '../auth.api'
import { goToSignUp, tellFailure } from '../handOver'

interface Screen {
  enter: (result: SignInResult) => unknown
  /** What to say when the server refuses without a reason, and when it doesn't answer. */
  failures: () => [refused: string, unanswered: string]
  /** Says that the name or the password is missing; some screens just wait for them. */
  tellMissing?: () => void
  /** Where signing up goes on for who didn't finish it; without it that is a refusal like any other. */
  signUpStep?: number
}

/** What a sign-in form sends, and where each answer leads. The button stays busy until the next page opens. */
export function useSignIn({ enter, failures, tellMissing, signUpStep }: Screen) {
  const handleSubmitLoading = ref(false)
  const TwoFactorDialog = shallowRef<Component>()
  const showTfaModal = ref(false)
  let sent: Record<string, unknown> = {}

  async function askForCode() {
    TwoFactorDialog.value ??= (await onDemand(() => import('./TwoFactorDialog.vue')))?.default
    showTfaModal.value = Boolean(TwoFactorDialog.value)
  }

  async function submit(fields: Record<string, unknown>) {
    if (handleSubmitLoading.value) return
    if (fields.uname === '' || fields.password === '') return tellMissing?.()
    sent = fields
    handleSubmitLoading.value = true
    const isBrand = RUNNING_MODE === 'brand'
    const answer = await signIn(isBrand ? { ...fields, type: '1' } : fields)
    if (answer.ok) {
      showTfaModal.value = false
      await enter(answer.data)
    } else if (answer.code === TWO_FACTOR_NEEDED && !isBrand) {
      await askForCode()
    } else if (answer.code === SIGN_UP_UNFINISHED && signUpStep) {
      await goToSignUp((answer.data ?? {}) as SignInResult, { toStep: signUpStep })
    } else {
      tellFailure(answer, ...failures())
    }
    handleSubmitLoading.value = false
  }

  return {
    handleSubmitLoading,
    TwoFactorDialog,
    showTfaModal,
    submit,
    verify: (tfa_code: string) => submit({ ...sent, tfa_code }),
  }
}
