import { beforeEach, expect, it, vi } from 'vitest'
import { inviteFromRoute, inviteOf, loginAddress, partnerAddress } from './registration'

beforeEach(() => void vi.stubGlobal('location', new URL('https://app.example.com/partner/signup')))

it('ties a new partner to whoever invited it', () => {
  const query = { group_id: '2', publisher_id: '18224', refer_code: '', invite_brand_id: '9' }
  expect(inviteFromRoute({ name: 'affiliate', params: { id: '11842' }, query })).toEqual({
    invite_brand_id: '11842',
    brand_invite_group_id: '2',
    fromuid: '18224',
  })
  expect(inviteFromRoute({ name: 'campaign_invitation', params: { id: '7' }, query })).toMatchObject({
    invite_brand_id: '9',
    invite_campaign_id: '7',
  })
})

it('sends back what the confirmation brought, without what is empty', () => {
  const track = { email: 'a@b.c', invite_brand_id: 11842, fromuid: 0, accountid: null, refer_code: '' }
  expect(inviteOf(track)).toEqual({ invite_brand_id: 11842, fromuid: 0 })
})

it.each([
  ['/partner/login', 'https://app.example.com/partner/login?username=ash'],
  [
    'https://other.example/Partner/Login/?a=1&username=x',
    'https://other.example/Partner/Login/?a=1&username=ash',
  ],
  ['/partner/login/help', undefined],
  ['/partner/dashboard', undefined],
  ['', undefined],
])('%s as the sign-in page: %s', (redirect, expected) => {
  expect(loginAddress(redirect, 'ash')).toBe(expected)
})

it.each([
  ['', '/partner/dashboard'],
  ['accounts/channel', '/partner/accounts/channel'],
  ['/partner/brands', '/partner/brands'],
  ['HTTPS://app.example.com/x', 'HTTPS://app.example.com/x'],
])('%s as the first page: %s', (redirect, expected) => {
  expect(partnerAddress(redirect)).toBe(expected)
})
