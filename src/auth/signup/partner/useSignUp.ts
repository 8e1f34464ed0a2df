import { omit } from 'es-toolkit'
import { computed, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useAction, useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { startPartnerSession } from '../../handOver'
import { CHANNEL, type ChannelType } from './channels'
import {
  type RegType,
  inviteFromRoute,
  inviteOf,
  isRegType,
  loginAddress,
  partnerAddress,
} from './registration'
import {
  type Account,
  type FirstChannel,
  type Track,
  checkSite,
  getRegConfig,
  readTrack,
  register,
  sendConfirmation,
} from './signUp.api'
import { t } from './texts'

/** A new partner's way: 1 account, 2 mail, 3 kind of channel, 4 the channel, 5 public name. */
export function useSignUp() {
  const route = useRoute()
  const router = useRouter()

  const step = ref(1)
  const email = ref('')
  const channelType = ref<ChannelType>(CHANNEL.website)
  const firstChannel = ref<FirstChannel>()
  /** What the mailed link brought; nothing after the first two steps goes without it. */
  const track = ref<Track>()

  const regType = computed<RegType>(() => {
    const wanted = track.value?.reg_type || route.query.type
    return isRegType(wanted) ? wanted : 'publisher'
  })
  const isAgency = computed(() => regType.value === 'agency')

  const config = useLoad(getRegConfig)
  void config.load()
  watch(
    () => step.value === 3 && config.failure.value,
    (isMissing) => isMissing && toast.error(t('SIGNUP_LISTS_FAILED')),
  )

  const reading = useAction(readTrack)
  const sending = useAction(sendConfirmation)
  const checking = useAction(checkSite)
  const registering = useAction(register)
  const isChecking = ref(false)
  const isLoadingModal = computed(
    () => isChecking.value || [reading, sending, checking, registering].some(({ busy }) => busy.value),
  )

  async function resume(regTrack: string) {
    const answer = await reading.run(regTrack)
    if (!answer?.ok) return
    if (!answer.data) return toast.error(t('ALL_SERVICE_BUSY'))
    track.value = { ...answer.data, reg_track: answer.data.reg_track || regTrack }
    step.value = isAgency.value ? 4 : 3
    const type = regType.value === 'publisher' ? {} : { type: regType.value }
    await router.replace({ query: { ...omit(route.query, ['reg_track', 'type']), ...type } })
  }
  if (route.query.reg_track) void resume(String(route.query.reg_track))

  async function sendAccount(account: Account) {
    const answer = await sending.run(account, regType.value, inviteFromRoute(route))
    if (!answer?.ok) return
    email.value = account.email
    step.value = 2
  }

  function chooseType(type: ChannelType) {
    channelType.value = type
    step.value = 4
    if (config.failure.value) void config.reload()
  }

  async function sendChannel(first: FirstChannel) {
    const answer = await checking.run(first.channel.url)
    if (!answer?.ok) return
    firstChannel.value = first
    step.value = 5
  }

  async function finish(profile: { nickname: string; country?: Id }) {
    if (!track.value || !firstChannel.value) return toast.error(t('ALL_SERVICE_BUSY'))
    const { reg_track, username } = track.value
    const invite = inviteOf(track.value)
    const answer = await registering.run(
      reg_track,
      regType.value,
      profile,
      channelType.value,
      firstChannel.value,
      invite,
    )
    if (!answer?.ok) return
    const { token = '', redirect_url = '' } = answer.data?.data ?? {}
    const login = loginAddress(redirect_url, username)
    if (!login && !token) return toast.error(t('ALL_SERVICE_BUSY'))
    if (!login) startPartnerSession({ token })
    toast.success(t('SIGNUP_ACCOUNT_READY'))
    location.assign(login ?? partnerAddress(redirect_url))
  }

  return {
    step,
    email,
    config,
    channelType,
    channelUrl: computed(() => firstChannel.value?.channel.url ?? ''),
    isAgency,
    isChecking,
    isLoadingModal,
    sendAccount,
    chooseType,
    sendChannel,
    finish,
    previous: () => void step.value--,
  }
}
