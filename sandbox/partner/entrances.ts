import type { World } from '~sandbox/core'
import { invitationKey } from './invites.actions'

export default (world: World) => [
  { title: "Put the code on the partners' websites", href: '/a/outside/place_site_code' },
  { title: 'Approve the waiting channels', href: '/a/outside/approve_channels' },
  { title: 'Fill the Amazon offers up to 3,000', href: '/a/outside/fill_amazon_offers' },
  {
    title: "From the mail in which Fennick Audio invites The Slow Kitchen (ida's)",
    href: `/partner/accept_invite?mod=brand&op=accept_invite&key=${invitationKey(world, 13304, 18224)}`,
  },
]
