import type { World } from '~sandbox/core'
import { newTicket } from './links.actions'

export default (world: World) => [
  { title: 'Brand sign-in in Chinese', href: '/zh/brand/login' },
  { title: 'Partner sign-in as an influencer', href: '/partner/login?type=influencer' },
  {
    title: 'From the ads console, as priya',
    href: `/brand/from-kestrom?token=${newTicket(world, 'priya')}&first_login=1`,
  },
  {
    title: "From the mail that confirms nora's new address",
    href: `/brand/change_email?mod=user&op=confirm_email&hash=${newTicket(world, 'nora', 'nora.lindqvist@hollinrye.example')}`,
  },
  { title: 'From Walmart, as a seller', href: '/brand/walmart?partnerId=10001&state=tide' },
  { title: 'From WeChat, for a token', href: '/brand/mobile/oauth' },
  { title: "A brand's invitation to one of its groups", href: '/partner/affiliate/11842?group_id=2' },
  { title: 'Sign-in with a word from the server', href: '/brand/login?message=Your+account+is+confirmed' },
]
