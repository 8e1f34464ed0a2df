import type { World } from '~sandbox/core'

export default (_world: World) => [
  { title: 'Brand sign-in in Chinese', href: '/zh/brand/login' },
  { title: 'Partner sign-in as an influencer', href: '/partner/login?type=influencer' },
]
