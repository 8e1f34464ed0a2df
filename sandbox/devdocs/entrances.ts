export default () => [
  { title: 'Approve the waiting coupon tokens', href: '/a/outside/approve_coupon_tokens' },
  { title: 'Give marta twelve more channels, each with its tokens', href: '/a/outside/add_channels' },
]
