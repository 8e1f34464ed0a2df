import { type Answer, ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import { type BrandProgramRecord, toProgramme } from '@/partner/catalogue'
import type { ChannelType } from '@/shared/channels/channels'
import type { RegType, RegistrationInvite } from './registration'

export interface Account {
  first_name: string
  last_name: string
  username: string
  email: string
  password: string
}

/** What the back end keeps of the first step until the mailed link is followed. */
export interface Track extends Omit<Account, 'password'>, RegistrationInvite {
  reg_track: string
  reg_type: RegType | ''
}

export interface MediaKit {
  media_kit_name: string
  media_kit_url: string
  media_kit_size: number | ''
}
export const noMediaKit: MediaKit = { media_kit_name: '', media_kit_url: '', media_kit_size: '' }

/** A new partner's first channel, and what belongs to the account as a whole. */
export interface FirstChannel extends MediaKit {
  avatar: string
  brief: string
  channel: Record<string, unknown> & { url: string }
}

/** The programme of the brand that somebody was invited by. */
export async function getInvitingBrand(
  id: string,
  group_id?: string,
): Promise<Answer<BrandProgramRecord | undefined>> {
  const answer = await ApiClient.get<Record<string, unknown> | null>('/api_admin.php?a=brand/detail', {
    params: { id, group_id, detail_type: 'detail', is_invite: '1' },
  })
  return answer.ok ? { ...answer, data: answer.data ? toProgramme(answer.data) : undefined } : answer
}

export const sendConfirmation = (
  account: Account & { bot_check?: string },
  reg_type: RegType,
  invite: RegistrationInvite,
) => ApiClient.post('/api_admin.php?a=reg/send_step1_verify_email', { ...account, reg_type, ...invite })

export const sendConfirmationAgain = (email: string) =>
  ApiClient.post('/api_admin.php?a=reg/resend_step1_verify_email', { email })

export const readTrack = (reg_track: string) =>
  ApiClient.get<Track | null>('/api_admin.php?a=reg/parse_step1_track', { params: { reg_track } })

export const checkSite = (host: string) =>
  ApiClient.get('/api_admin.php?a=reg/check_site', { params: { host } })

const lists = { 1: 'websites', 2: 'socialNetwork', 3: 'apps' } as const

export const register = (
  reg_track: string,
  reg_type: RegType,
  profile: { nickname: string; country?: Id },
  channelType: ChannelType,
  { channel, ...account }: FirstChannel,
  invite: RegistrationInvite,
) =>
  ApiClient.post<{ data?: { token?: string; redirect_url?: string } | null } | null>(
    '/api_admin.php?a=reg/reg_verified',
    {
      reg_track,
      ...profile,
      reg_type,
      channels: { websites: [], socialNetwork: [], apps: [], [lists[channelType]]: [channel] },
      ...account,
      ...invite,
    },
  )
