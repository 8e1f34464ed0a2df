/** Addresses by which people arrive from mails and other sites. */
export const entrances = [
  { title: 'Brand sign-in in Chinese', href: '/zh/brand/login' },
  { title: 'Partner sign-in as an influencer', href: '/partner/login?type=influencer' },
]
