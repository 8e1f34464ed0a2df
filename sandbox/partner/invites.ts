/*
 * Gathers a brand's open invitations to the partner, newest first, with the text and the channels
 * of each.
 */
import { invitationText, type PartnerCall } from '~sandbox/core'
import { sites, type Entry } from '~sandbox/world/catalogue/catalogue'

/** A brand's open invitations; channels that it asked for together stand in one. */
export function invitationsOf(call: PartnerCall, entry: Entry) {
  const open = entry.mine.filter(({ status, invited }) => status === 'verifing' && invited)
  const all = sites(call, entry)
  // An equal updated time marks channels as asked for together: times 100, 100 and 200 give two
  // invitations, 200 first. The first channel's message speaks for its group.
  return [...new Set(open.map(({ updated }) => updated))]
    .sort((one, other) => other - one)
    .map((created_time) => {
      const asked = open.filter(({ updated }) => updated === created_time)
      return {
        created_time,
        apply_reason: invitationText(entry.brand, call.partner, asked[0]!.message),
        site_list: all.filter(({ id }) => asked.some(({ channel }) => channel === Number(id))),
      }
    })
}
