/*
 * Lists, saves and removes shipping addresses and picks the default one. The changing requests
 * aren't typed with a new list, so a caller reads it again afterwards.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface ShippingAddress {
  id: Id
  country_id: Id
  full_name: string
  phone: string
  address1: string
  address2?: string | null
  city: string
  state: string
  zip_code: string
  is_default: Flag
}

/**
 * `action('list')` gives `/api_admin.php?a=shipping_address/list`.
 */
const action = (name: string) => `/api_admin.php?a=shipping_address/${name}`

export const listAddresses = () => ApiClient.get<ShippingAddress[]>(action('list'))

/** Without an id it is a new one. */
export const saveAddress = (address: Partial<ShippingAddress>) =>
  ApiClient.post(action(address.id ? 'update' : 'insert'), address)
export const removeAddress = (id: Id) => ApiClient.post(action('remove'), { id })
export const setDefaultAddress = (id: Id) => ApiClient.post(action('default'), { id })
