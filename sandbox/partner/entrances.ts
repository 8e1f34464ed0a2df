/*
 * Lists named addresses for entering the sandbox, some opening a page and others setting off a
 * change.
 */
import type { Entrances } from '~sandbox/core'
import { invitationKey } from '~sandbox/world/recruiting/invitation-keys'
import { shares } from '~sandbox/world/search/search.records'

/**
 * Takes the world because two addresses depend on its records: the invitation's key and the id of
 * the first share. At least one share must exist.
 */
export default ((world) => ({
  'Links that people were sent': {
    'The mail in which Fennick Audio invites The Slow Kitchen (ida)': `/partner/accept_invite?mod=brand&op=accept_invite&key=${invitationKey(world, 13304, 18224)}`,
    'A search that ida has shared': `/partner/ai_share?share_id=${world.get(shares)[0]!.id}`,
    'A tracking link that no longer works': '/partner/invalid-link?track=gone',
  },
  'Let something happen': {
    "The code is put on the partners' websites": '/a/outside/place_site_code',
    'The waiting channels are approved': '/a/outside/approve_channels',
    'The Amazon offers grow to 3,000': '/a/outside/fill_amazon_offers',
  },
})) satisfies Entrances
