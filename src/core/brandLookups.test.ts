/*
 * Writes choices through the lookups under two brand ids and reads them back, with the store's
 * `brandId` deciding which `localStorage` entry is used.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { getGlobalInfo, removeGlobalInfo, setGlobalInfo } from './brandLookups'
import { useBrandStore } from './session/brandStore'

it('keeps the choices of each brand apart', () => {
  setActivePinia(createPinia())
  const store = useBrandStore()
  store.brandId = 1
  setGlobalInfo('reportPageSize', 50)
  setGlobalInfo('view-kestrom-advertise', 1)
  store.brandId = 2
  expect(getGlobalInfo('reportPageSize')).toBeUndefined()

  store.brandId = 1
  // Only the named choice goes; without a key the whole entry is removed.
  removeGlobalInfo('reportPageSize')
  expect([getGlobalInfo('reportPageSize'), getGlobalInfo('view-kestrom-advertise')]).toEqual([undefined, 1])
  removeGlobalInfo()
  expect(localStorage.getItem('1-global-info')).toBeNull()

  // Text that can't be parsed counts as no choices, so the next write replaces it.
  localStorage.setItem('1-global-info', '{broken')
  setGlobalInfo('reportPageSize', 20)
  expect(getGlobalInfo('reportPageSize')).toBe(20)
})
