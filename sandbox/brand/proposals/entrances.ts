const page = (name: string, id: number) => `/brand/campaign/proposal-${name}?id=${id}&type=RateCard`

export default () => [
  {
    title: 'A draft, a coupon and a parcel wait (nora): no carrier knows a tracking code that ends in -N',
    href: page('detail', 600_018),
  },
  { title: 'A contract of files that cannot be trusted (nora)', href: page('contract', 600_015) },
  { title: 'A proposal that waits for a contract (nora)', href: page('detail', 600_026) },
]
