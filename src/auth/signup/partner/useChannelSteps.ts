import { computed, ref, shallowRef, watch } from 'vue'
import { useAction, useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { CHANNEL, type ChannelType } from '@/shared/channels/channels'
import { getRegConfig } from '@/shared/channels/regConfig'
import { freePage } from '@/shared/forms/leavePage'
import { useLeaveGuard } from '@/shared/forms/useLeaveGuard'
import { loadPage, startPartnerSession } from '../../handOver'
import { type RegType, inviteOf, loginAddress, partnerAddress } from './registration'
import { type FirstChannel, type Track, checkSite, register } from './signUp.api'
import { t } from './texts'

/** From the confirmed address to the account: 1 kind of channel, 2 the channel, 3 public name. */
export function useChannelSteps(track: Track, regType: RegType) {
  // Agencies always begin with a website.
  const isAgency = regType === 'agency'
  const firstStep = isAgency ? 2 : 1
  const step = ref(firstStep)
  const channelType = ref<ChannelType>(CHANNEL.website)
  const firstChannel = shallowRef<FirstChannel>()
  const isChannelTyped = ref(false)

  const config = useLoad(getRegConfig)
  void config.load()
  watch(
    config.failure,
    (failure) => failure && step.value === 1 && toast.error(t('SIGNUP_LISTS_FAILED'), { key: 'request' }),
  )

  const checking = useAction(checkSite)
  const registering = useAction(register)
  const isLeaving = ref(false)
  const isLoadingModal = computed(() => checking.busy.value || registering.busy.value || isLeaving.value)

  // The browser's Back goes the way of "Previous". While the account is being made it does nothing.
  useLeaveGuard(
    () => isChannelTyped.value,
    () =>
      registering.busy.value || (!isLoadingModal.value && step.value > firstStep && Boolean(step.value--)),
  )

  function chooseType(type: ChannelType) {
    channelType.value = type
    step.value = 2
    if (config.failure.value) void config.reload()
  }

  async function sendChannel(first: FirstChannel) {
    const answer = await checking.run(first.channel.url)
    if (!answer?.ok) return
    firstChannel.value = first
    step.value = 3
  }

  async function finish(profile: { nickname: string; country?: Id }) {
    const answer = await registering.run(
      track.reg_track,
      regType,
      profile,
      channelType.value,
      firstChannel.value!,
      inviteOf(track),
    )
    if (!answer?.ok) return
    const { token = '', redirect_url = '' } = answer.data?.data ?? {}
    const login = loginAddress(redirect_url, track.username)
    if (!login && !token) return toast.error(t('ALL_SERVICE_BUSY'))
    if (!login) startPartnerSession({ token })
    toast.success(t('SIGNUP_ACCOUNT_READY'))
    isLeaving.value = true
    freePage()
    await loadPage(login ?? partnerAddress(redirect_url))
    isLeaving.value = false
  }

  return {
    step,
    config,
    channelType,
    isChannelTyped,
    channelUrl: computed(() => firstChannel.value?.channel.url ?? ''),
    isAgency,
    isLoadingModal,
    chooseType,
    sendChannel,
    finish,
    previous: () => void step.value--,
  }
}
