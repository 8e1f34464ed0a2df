import { pick, pickBy } from 'es-toolkit'
import type { OpenPage } from '@/core/pages/pageNames'
import type { Id } from '@/core/session/records'

export type RegType = 'publisher' | 'influencer' | 'agency'
const regTypes: unknown[] = ['publisher', 'influencer', 'agency']
export const isRegType = (value: unknown): value is RegType => regTypes.includes(value)

const inviteFields = [
  'invite_brand_id',
  'invite_campaign_id',
  'fromuid',
  'accountid',
  'refer_code',
  'brand_invite_group_id',
  'third_type',
  'third_token',
] as const

/** Who invited a new partner, and which account of Google, Facebook or Apple it came with. */
export type RegistrationInvite = Partial<Record<(typeof inviteFields)[number], Id | null>>

const withoutEmpty = (invite: RegistrationInvite) => pickBy(invite, (value) => value != null && value !== '')

export const inviteOf = (record: RegistrationInvite) => withoutEmpty(pick(record, inviteFields))

/** What the address that somebody came by tells of it. */
export function inviteFromRoute({ name, params, query }: Pick<OpenPage, 'name' | 'params' | 'query'>) {
  const given = (field: string) => String(query[field] ?? '')
  return withoutEmpty({
    invite_brand_id: name === 'affiliate' ? String(params.id) : given('invite_brand_id'),
    invite_campaign_id: name === 'campaign_invitation' ? String(params.id) : given('invite_campaign_id'),
    fromuid: given('fromuid') || given('publisher_id'),
    accountid: given('accountid'),
    refer_code: given('refer_code'),
    brand_invite_group_id: given('group_id'),
    third_type: given('third_type'),
    third_token: given('third_token'),
  })
}

const isWhole = (address: string) => /^https?:\/\//i.test(address)

/** The address of the sign-in page with the new username, if that is where the answer leads. */
export function loginAddress(redirect: string, username: string) {
  if (!redirect || !URL.canParse(redirect, location.origin)) return
  const address = new URL(redirect, location.origin)
  if (!/\/partner\/login\/?$/i.test(address.pathname)) return
  if (username) address.searchParams.set('username', username)
  return address.href
}

/** The first page of a partner who is signed in. */
export function partnerAddress(redirect: string) {
  if (!redirect) return '/partner/dashboard'
  return isWhole(redirect) || redirect.startsWith('/') ? redirect : `/partner/${redirect}`
}
