export default () => [
  { title: 'The public form for paying a balance', href: '/brand/partner_payment' },
  {
    title: 'The month ends: Hollin & Rye gets the bill for what it approved in it',
    href: '/a/account/end_month?brand=11842',
  },
  {
    title: "Shopify takes the offline token of felix's store away",
    href: '/a/shopify_store/revoke?brand=12960',
  },
  {
    title: 'In WeChat: bind an account (mina lacks the rights, lou a brand)',
    href: '/brand/mobile/oauth?name=mobile-login',
  },
  { title: 'In WeChat: bills', href: '/brand/mobile/oauth?name=mobile-bill' },
  { title: 'In WeChat: report', href: '/brand/mobile/oauth?name=mobile-reports' },
  { title: 'In WeChat: the authorisation runs out', href: '/a/wechat/revoke' },
]
