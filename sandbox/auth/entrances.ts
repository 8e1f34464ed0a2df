/*
 * Builds a list of ready addresses under headings, for entering the application as somebody who
 * comes from outside, such as from a console, a shop, a mail or an invitation. It takes the world
 * because two links carry a ticket that has to be made there for useTicket to find.
 */
import type { Entrances } from '~sandbox/core'
import { newTicket } from '~sandbox/world/auth/tickets'

/**
 * Each call makes new tickets: priya's names just the user, nora's also the new address.
 */
export default ((world) => ({
  'Signing in': {
    'Brand sign-in in Chinese': '/zh/brand/login',
    'Brand sign-in with a word from the server': '/brand/login?message=Your+account+is+confirmed',
    'Partner sign-in as an influencer': '/partner/login?type=influencer',
    'From the ads console, as priya': `/brand/from-kestrom?token=${newTicket(world, 'priya')}&first_login=1`,
    'From Walmart, as a seller': '/brand/walmart?partnerId=10001&state=tide',
    "From the mail that confirms nora's new address": `/brand/change_email?mod=user&op=confirm_email&hash=${newTicket(world, 'nora', 'nora.lindqvist@hollinrye.example')}`,
  },
  'Links that people were sent': {
    "A brand's invitation to one of its groups": '/partner/affiliate/11842?group_id=2',
  },
  WeChat: { 'For a token': '/brand/mobile/oauth' },
})) satisfies Entrances
