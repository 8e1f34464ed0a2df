import { omit } from 'es-toolkit'
import { computed, ref, shallowRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useAction } from '@/core/api'
import { keepCarried, readCarried } from '@/core/pages/carried'
import { toast } from '@/core/toast'
import { type RegType, inviteFromRoute, isRegType } from './registration'
import { type Account, type Track, readTrack, sendConfirmation } from './signUp.api'
import { t } from './texts'

/** The account and its confirmation. What the mailed link brings, the track, opens the steps after them. */
export function useSignUp() {
  const route = useRoute()
  const router = useRouter()

  /** Where the confirmation was sent. */
  const email = ref('')
  const track = shallowRef<Track>()
  const regType = computed<RegType>(() => {
    const wanted = track.value?.reg_type || route.query.type
    return isRegType(wanted) ? wanted : 'publisher'
  })

  const reading = useAction(async (regTrack: string) => {
    const answer = await readTrack(regTrack)
    // Kept before the request stops being busy: the first step mustn't show in between.
    if (answer.ok && answer.data)
      track.value = { ...answer.data, reg_track: answer.data.reg_track || regTrack }
    return answer
  })
  const sending = useAction(sendConfirmation)
  const isChecking = ref(false)
  const isLoadingModal = computed(() => isChecking.value || reading.busy.value || sending.busy.value)

  async function resume(regTrack: string) {
    const answer = await reading.run(regTrack)
    if (!answer?.ok) return
    if (!answer.data) return toast.error(t('ALL_SERVICE_BUSY'))
    const type = regType.value === 'publisher' ? {} : { type: regType.value }
    await router.replace({ query: { ...omit(route.query, ['reg_track', 'type']), ...type } })
    // A reload or the way back finds the same step.
    keepCarried({ reg_track: track.value!.reg_track })
  }
  const regTrack = route.query.reg_track || readCarried<string>('reg_track')
  if (regTrack) void resume(String(regTrack))

  async function sendAccount(account: Account) {
    const answer = await sending.run(account, regType.value, inviteFromRoute(route))
    if (answer?.ok) email.value = account.email
    return Boolean(answer?.ok)
  }

  return { email, track, regType, isReading: reading.busy, isChecking, isLoadingModal, sendAccount }
}
