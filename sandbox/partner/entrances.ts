import type { World } from '~sandbox/core'
import { invitationKey } from './invites.actions'

export default (world: World) => [
  {
    title: "From the mail in which Fennick Audio invites The Slow Kitchen (ida's)",
    href: `/partner/accept_invite?mod=brand&op=accept_invite&key=${invitationKey(world, 13304, 18224)}`,
  },
]
