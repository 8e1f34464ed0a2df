/*
 * Lists the addresses for entering through a store app, crossing each sample store with SHOPLINE
 * and Shopify.
 */
import type { Entrances } from '~sandbox/core'

/**
 * The login routes of the store apps compare with takenmail and takensite literally, so these two
 * keys must keep their spelling.
 */
const stores = {
  velvane: 'a store that is known',
  wrenfield: 'a new store',
  takenmail: 'an e-mail address that has an account',
  takensite: 'a site that has an account',
}
const from = (name: string, address: (store: string) => string) =>
  Object.fromEntries(Object.entries(stores).map(([store, about]) => [`${name}: ${about}`, address(store)]))

export default (() => ({
  'SHOPLINE and Shopify': {
    ...from('SHOPLINE', (store) => `/brand/shopline?handle=${store}&sign=5f1c`),
    ...from('Shopify', (store) => `/brand/shopify?shop=${store}.myshopify.example&hmac=5f1c`),
    'As a new shop without currency, commission or set-up': '/a/new_shop/enter',
  },
})) satisfies Entrances
