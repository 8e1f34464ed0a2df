export default () => [
  {
    title: 'Samples to ship (nora): a tracking code that ends in -D arrives, one in -X becomes an exception',
    href: '/brand/campaign/index/fulfillment/3102',
  },
]
