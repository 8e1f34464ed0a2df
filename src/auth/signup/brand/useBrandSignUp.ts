import { computed, ref } from 'vue'
import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { useAction } from '@/core/api'
import { carrying, readCarried } from '@/core/pages/carried'
import { session } from '@/core/storage'
import { toast } from '@/core/toast'
import { type PhoneInfo, type SignInResult, sendPhoneCode } from '../../auth.api'
import { enterBrand } from '../../handOver'
import { t as phoneText } from '../../phone/texts'
import {
  type BrandAccount,
  type BrandInfo,
  type IntlBrand,
  type Region,
  checkPhoneCode,
  registerBrand,
  sendEmailCode,
} from './brandSignUp.api'
import { t } from './texts'
import { type Progress, wayBack } from './wayBack'

export const EMAIL_STEP = 4

/** A new brand's way. In China: 1 phone, 2 account, 3 brand, 4 e-mail; elsewhere one form, then 4. */
export function useBrandSignUp() {
  const { query } = useRoute()
  const router = useRouter()
  const given = (name: string) => String(query[name] ?? '')
  /** An account of Google, Facebook or Apple that somebody brought along. */
  const identity = { email: given('email'), first_name: given('first_name') }

  const before = session.readJson<Progress>('brand-sign-up') ?? {}
  const back = query.third_type ? wayBack(given('step'), before) : {}
  const region = ref<Region | ''>(back.region ?? '')
  const step = ref(back.step ?? 1)
  const action = ref<'phone' | 'code'>('phone')
  const phoneInfo = ref<PhoneInfo>(back.phoneInfo ?? { area_code: '86', area_code_id: '2', phone: '' })
  const token = ref('')
  const email = ref('')
  let account: BrandAccount | undefined
  let checkedPhone = { code: '', track: back.track ?? '' }
  let isPhoneChecked = Boolean(back.phoneInfo)
  const keep = (more?: Progress) =>
    session.write('brand-sign-up', JSON.stringify({ region: region.value, ...more }))

  const sendingText = useAction(sendPhoneCode)
  const checkingPhone = useAction(checkPhoneCode)
  const registering = useAction(registerBrand)
  const sendingMail = useAction(sendEmailCode)
  const isLoadingModal = computed(() =>
    [sendingText, checkingPhone, registering, sendingMail].some(({ busy }) => busy.value),
  )

  /** Who signed up but didn't finish goes on where something is missing. */
  const isResumed = Boolean(readCarried('token'))
  if (isResumed) void resume(readCarried<string>('token')!, readCarried<number>('toStep'))

  async function resume(known: string, toStep = EMAIL_STEP) {
    token.value = known
    if (toStep < EMAIL_STEP) {
      region.value = 'CN'
      step.value = toStep
      return
    }
    const answer = await sendingMail.run(known)
    if (answer?.ok) showEmailCheck(known, answer.data.email)
  }

  function showEmailCheck(newToken: string, address: string) {
    token.value = newToken
    email.value = address
    step.value = EMAIL_STEP
  }

  function chooseRegion(chosen: Region | '') {
    region.value = chosen
    keep()
  }

  /** To where "Previous" leads; false where there is none. */
  function stepBack() {
    if (!region.value || step.value >= EMAIL_STEP || (step.value === 3 && isResumed)) return false
    if (step.value > 1) step.value--
    else if (region.value === 'CN' && action.value === 'code') action.value = 'phone'
    else chooseRegion('')
    return true
  }

  // The browser's Back goes the same way, so that it doesn't throw away all that was typed.
  const place = Number(history.state?.position)
  onBeforeRouteLeave(() => !(Number(history.state?.position) < place && stepBack()))

  async function sendCode() {
    const { phone, area_code } = phoneInfo.value
    if (!phone) return void toast.warning(phoneText('CAMP_FULFILLMENT_KEY25'))
    const answer = await sendingText.run(phone, area_code, 'reg')
    if (!answer?.ok) return
    checkedPhone = { code: '', track: '' }
    isPhoneChecked = false
    action.value = 'code'
    return true
  }

  async function checkPhone(code: string) {
    // A code is good once; coming back to it and going on again isn't a second try.
    if (code !== checkedPhone.code) {
      const answer = await checkingPhone.run(phoneInfo.value, code)
      if (!answer?.ok) return answer?.outcome
      checkedPhone = { code, track: answer.data.track }
      isPhoneChecked = true
      keep({ phoneInfo: phoneInfo.value, track: checkedPhone.track })
    }
    step.value = 2
    return 'done'
  }

  function keepAccount(values: BrandAccount) {
    account = values
    // Whoever came back in another tab has shown no number yet.
    step.value = isPhoneChecked ? 3 : 1
  }

  async function register(values: BrandInfo | IntlBrand) {
    const { area_code, phone } = phoneInfo.value
    const isFromChina = region.value === 'CN'
    const answer = await registering.run({
      region: region.value,
      ...(isFromChina && { area_code, phone, track: checkedPhone.track, ...account }),
      ...values,
      token: token.value || undefined,
      third_type: query.third_type,
      third_token: query.third_token,
    })
    if (!answer?.ok) return false
    session.remove('brand-sign-up')
    showEmailCheck(answer.data.token, answer.data.email)
    // A reload, or a look into the mailbox on a phone, doesn't begin anew. The address may be the open one.
    const signup = carrying({ name: 'signup' }, { toStep: EMAIL_STEP, token: answer.data.token })
    await router.replace({ ...signup, force: true })
    return true
  }

  async function enter(result: SignInResult) {
    toast.success(t('LOGIN_SUCCESS'))
    await enterBrand(result, { isNew: true })
  }

  return {
    region,
    step,
    action,
    phoneInfo,
    token,
    email,
    identity,
    isResumed,
    isLoadingModal,
    chooseRegion,
    stepBack,
    sendPhoneCode: sendCode,
    checkPhone,
    keepAccount,
    register,
    enter,
  }
}
