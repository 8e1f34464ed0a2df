/*
 * Checks that a change of brand or a sign-out empties what belonged to the former one. Both sides
 * are signed in before each test, so that clearing one shows what stays of the other. `leaveOpen`
 * fills three samples of brand state, and `isOpen` tells in a fixed order which are still there.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useBrandStore } from './brandStore'
import { usePartnerStore } from './partnerStore'

beforeEach(() => {
  setActivePinia(createPinia())
  useBrandStore().setToken('brand-token')
  // After `setToken`, because the id is stored together with the token held at that moment.
  useBrandStore().setBrandId(7)
  usePartnerStore().setToken('partner-token')
})

/** What somebody was in the middle of. */
function leaveOpen() {
  const store = useBrandStore()
  store.payInfo = { type: 'pay', amount: 5, data: { payment_type: 'bonus' } }
  store.setInflu({ showInvite: true, uid: 3 })
  store.campaignTexts = [{ cid: 1 }]
}
const isOpen = () => {
  const { payInfo, influ, campaignTexts } = useBrandStore()
  return [Boolean(payInfo), influ.showInvite, campaignTexts.length > 0]
}

it('leaves nothing of a brand to the next one', () => {
  leaveOpen()
  // The text "7" is the same brand as the number 7, so nothing is emptied.
  useBrandStore().setBrandId('7')
  expect(isOpen()).toEqual([true, true, true])
  useBrandStore().setBrandId(8)
  expect(isOpen()).toEqual([false, false, false])
})

it('leaves nothing of who signs out, but the language and the session of the other side', () => {
  document.cookie = 'quillanderix_2132_lang=zh; path=/'
  document.cookie = 'something=else; path=/'
  leaveOpen()
  useBrandStore().clearToken()
  expect(isOpen()).toEqual([false, false, false])
  // Sorted, so that the order in which cookies were written doesn't count.
  expect(document.cookie.split('; ').sort()).toEqual([
    'quillanderix_2132_auth=partner-token',
    'quillanderix_2132_lang=zh',
  ])
  expect(localStorage.getItem('auth_token')).toBeNull()

  usePartnerStore().tfaCode = '123456'
  usePartnerStore().clearToken()
  expect([usePartnerStore().token, usePartnerStore().tfaCode]).toEqual(['', ''])
  expect(document.cookie).toBe('quillanderix_2132_lang=zh')
})
