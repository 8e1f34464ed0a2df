const stores = {
  velvane: 'a store that is known',
  wrenfield: 'a new store',
  takenmail: 'an e-mail address that has an account',
  takensite: 'a site that has an account',
}

export default () => [
  { title: 'As a new shop without currency, commission or set-up', href: '/a/new_shop/enter' },
  ...Object.entries(stores).flatMap(([store, about]) => [
    { title: `From SHOPLINE: ${about}`, href: `/brand/shopline?handle=${store}&sign=5f1c` },
    { title: `From Shopify: ${about}`, href: `/brand/shopify?shop=${store}.myshopify.example&hmac=5f1c` },
  ]),
]
