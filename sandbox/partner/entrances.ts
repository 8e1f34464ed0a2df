import type { World } from '~sandbox/core'
import { invitationKey } from './invites.actions'
import { shares } from './search/search.records'

export default (world: World) => [
  { title: "Put the code on the partners' websites", href: '/a/outside/place_site_code' },
  { title: 'Approve the waiting channels', href: '/a/outside/approve_channels' },
  { title: 'Fill the Amazon offers up to 3,000', href: '/a/outside/fill_amazon_offers' },
  { title: 'A tracking link that no longer works', href: '/partner/invalid-link?track=gone' },
  { title: 'A search that ida has shared', href: `/partner/ai_share?share_id=${world.get(shares)[0]!.id}` },
  {
    title: "From the mail in which Fennick Audio invites The Slow Kitchen (ida's)",
    href: `/partner/accept_invite?mod=brand&op=accept_invite&key=${invitationKey(world, 13304, 18224)}`,
  },
]
