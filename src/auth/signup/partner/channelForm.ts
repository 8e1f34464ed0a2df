import type { Id } from '@/core/session/records'
import {
  type AppPlatform,
  CHANNEL,
  type ChannelType,
  type NetworkKey,
  isAppAddress,
  isWebAddress,
  lowerCaseHost,
  networkOf,
  SAMPLE_WEBSITE,
  storeAddress,
} from '@/shared/channels/channels'
import { networkAddressProblem, sampleNetworkAddress } from '@/shared/channels/networkTexts'
import type { RegConfig } from '@/shared/channels/regConfig'
import { required } from '@/shared/forms/problems'
import { type FirstChannel, noMediaKit } from './signUp.api'
import { t } from './texts'

const unitedStates = ['united states', 'united states of america', 'usa', 'us']

/** What is typed for one kind of channel stays when another is chosen. */
export function newChannelForm({ country }: Pick<RegConfig, 'country'>) {
  const home = country.find(({ name_en }) => unitedStates.includes(name_en.toLowerCase()))
  return {
    picture: '',
    network: 'facebook' as NetworkKey,
    phoneType: 'ios' as AppPlatform | null,
    url: '',
    partnerType: null as Id | null,
    categories: { 1: [], 2: [], 3: [] } as Record<ChannelType, Id[]>,
    customer_reach: home ? [home.id] : [],
    brief: '',
    mediaKit: noMediaKit,
  }
}
export type ChannelForm = ReturnType<typeof newChannelForm>

export function sampleAddress(form: ChannelForm, type: ChannelType) {
  if (type === CHANNEL.social) return sampleNetworkAddress(form.network)
  return type === CHANNEL.app ? storeAddress[form.phoneType ?? 'ios'] : SAMPLE_WEBSITE
}

function addressProblem(form: ChannelForm, type: ChannelType) {
  const url = form.url.trim()
  if (!url) return t('SIGNUP_ERRORMSG1')
  if (type === CHANNEL.social) return networkAddressProblem(url, form.network)
  if (type === CHANNEL.app) {
    if (isAppAddress(url, form.phoneType ?? 'ios')) return ''
    return t(form.phoneType === 'android' ? 'SIGNUP_ERRORMSG8' : 'SIGNUP_ERRORMSG9')
  }
  return isWebAddress(url) ? '' : `${t('SIGNUP_ERRORMSG7')} '${SAMPLE_WEBSITE}'`
}

/** Agencies and people on social networks aren't asked how they promote. */
export const needsPartnerType = (type: ChannelType, isAgency: boolean) => !isAgency && type !== CHANNEL.social

/** What is wrong with each field; empty where all is well. */
export function problemsOf(form: ChannelForm, type: ChannelType, isAgency: boolean) {
  const missing = (isMissing: boolean) => (isMissing ? t('SIGNUP_ERRORMSG1') : '')
  return {
    picture: missing(!form.picture),
    phoneType: missing(type === CHANNEL.app && !form.phoneType),
    url: addressProblem(form, type),
    partnerType: missing(needsPartnerType(type, isAgency) && !form.partnerType),
    categories: missing(!form.categories[type].length),
    customer_reach: required(form.customer_reach),
  }
}

/** The form as the back end takes it. */
export function firstChannelOf(form: ChannelForm, type: ChannelType, isAgency: boolean): FirstChannel {
  const { picture, brief, customer_reach, mediaKit, phoneType, partnerType } = form
  const url = type === CHANNEL.app ? lowerCaseHost(form.url.trim()) : form.url.trim()
  const isSocial = type === CHANNEL.social
  return {
    avatar: picture,
    brief,
    ...mediaKit,
    channel: {
      ...(type === CHANNEL.app && { platform: phoneType }),
      ...(isSocial ? { type: networkOf(form.network)!.platform, url } : { url, logo: picture }),
      ...(needsPartnerType(type, isAgency) && { partner_type: partnerType }),
      category: form.categories[type].join(','),
      brief,
      is_default: 1,
      customer_reach,
    },
  }
}
