/**
 * Returns two links to Amazon brand pages, each with its title.
 */
export default () => [
  { title: "Amazon promo codes, which have no menu entry (priya's)", href: '/brand/campaign/promo-code' },
  { title: "Amazon promotions of the first generation (priya's)", href: '/brand/campaign/promotions' },
]
