/*
 * Writes to partners on behalf of a brand: invitations to its programme, invitations to a
 * campaign, and single messages. The sending actions choose their recipients through find, which
 * refuses when the programme is off or nobody fits. An entry pairs a channel with its partner, so
 * the inviting actions group entries by partner and write to each publisher once. They mail,
 * record the invitation and post it in the chat, while a plain message is just posted.
 */
import type { listUserChannels } from '@/brand/partners/invite/invite.api'
import { actions, brand, now, refuse, relations, type BrandCall } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'
import { ongoingCampaigns } from '~sandbox/world/campaigns/campaigns.records'
import { invite } from '~sandbox/world/campaigns/moves'
import { post } from '~sandbox/world/messaging/chat.records'
import { everyone, mediumId, statusOf, type Entry } from '~sandbox/world/partners/partners'
import { invitationKey } from '~sandbox/world/recruiting/invitation-keys'

/** The brands whose invitations don't simply go out. */
const hindrances: Record<number, [code: number, message: string]> = {
  12644: [10801, 'Your balance is too low'],
  13517: [10802, 'Make your first deposit'],
  11093: [10020, 'Your invitation is being looked at'],
}

function checkRunning({ brand }: BrandCall) {
  if (brand.program_status < 1) refuse(1, 'Your programme is switched off')
}

/**
 * The result is never empty, which is why callers may use the first entry without a check.
 */
function find(call: BrandCall, fits: (entry: Entry) => boolean) {
  checkRunning(call)
  const found = everyone(call).filter(fits)
  return found.length ? found : refuse(1, 'There is nobody to write to')
}

function mail({ world, brand, input }: BrandCall, { partner }: Entry, body: string, link?: string) {
  // Gives false when the flag is off, the mailbox when one is connected, and a refusal when the
  // flag is on without one. The refusal comes before the mail goes out.
  const mailbox =
    input.flag('send_via_brand_email') &&
    (settingsOf(world, brand).mailbox ?? refuse(1, 'No mailbox is connected'))
  world.mail(partner.email, {
    subject: input.text('subject'),
    body: mailbox ? `${body} (sent from ${mailbox})` : body,
    link,
  })
}

/**
 * Partners are compared as objects, so entries of one publisher must share the same partner
 * object. Entries A1, B1, A2 become [[A1, A2], [B1]]; no group is empty.
 */
const byPartner = (entries: Entry[]) =>
  [...new Set(entries.map(({ partner }) => partner))].map((one) =>
    entries.filter(({ partner }) => partner === one),
  )

export default actions({
  'user/user_site_list': brand<typeof listUserChannels>((call) =>
    everyone(call)
      .filter(({ partner }) => partner.uid === call.input.number('uid'))
      .map(({ channel, relation }) => ({
        id: channel.id,
        medium_id: mediumId(channel),
        title: channel.title,
        relationship_status: statusOf(relation),
      })),
  ),

  'discovery/action': brand((call) => {
    const { world, brand, input } = call
    // This stands before the lookup and the loop, so a hindered brand sends nothing and stores
    // nothing.
    const hindrance = hindrances[brand.id]
    if (hindrance) refuse(...hindrance)
    // When mediumIds is present it decides alone and uids is ignored. Listed uids are text, hence
    // the String.
    const isNamed = ({ channel, partner }: Entry) =>
      input.has('mediumIds')
        ? input.allows('mediumIds', mediumId(channel))
        : input.list('uids').includes(String(partner.uid))
    const message = input.text('message')
    const updated = now()
    // Channels that already have a relation are skipped, so a repeated request can't add a second
    // one. A publisher with three named channels, one of them related, gets one mail and two new
    // relations.
    for (const own of byPartner(find(call, (entry) => !entry.relation && isNamed(entry)))) {
      const { uid } = own[0]!.partner
      mail(
        call,
        own[0]!,
        message,
        `/partner/accept_invite?mod=brand&op=accept_invite&key=${invitationKey(world, brand.id, uid)}`,
      )
      // The relation belongs to the channel, not to the publisher, so each named channel gets its
      // own although the mail and the chat post go out once.
      for (const { channel } of own)
        world.get(relations).push({
          brand: brand.id,
          channel: channel.id,
          uid,
          status: 'verifing',
          invited: true,
          message,
          updated,
        })
      post(world, brand, uid, 'brand', message, {
        message_type: '1',
        title: input.text('subject'),
        channel: own.map(({ channel }) => channel.title),
        bid: brand.id,
      })
    }
  }),

  'campaign/invite_influencer': brand((call) => {
    const { world, brand, input } = call
    // Takes the first running campaign whose id is among those sent; further ids have no effect.
    const campaign =
      ongoingCampaigns(world, brand.id).find(({ fields }) => input.list('ids').includes(String(fields.id))) ??
      refuse(1, 'This campaign is not running')
    const { id, name } = campaign.fields
    // Just the first entry of each group is used, because a campaign invites the publisher. Two
    // ids that name two channels of one publisher lead to a single invitation.
    for (const [entry] of byPartner(
      // Several publishers are named by their channels.
      find(call, ({ partner, channel }) =>
        input.list('uid').some((id) => [partner.uid, mediumId(channel)].includes(Number(id))),
      ),
    )) {
      mail(call, entry!, input.text('content'))
      invite(world, campaign, entry!.partner.uid)
      post(world, brand, entry!.partner.uid, 'brand', input.text('content'), {
        message_type: '2',
        title: input.text('subject'),
        campaign_id: id,
        campaign_name: name,
      })
    }
  }),

  'message/sendMessage': brand((call) => {
    const { world, brand, input } = call
    // The same field to_id holds a channel's medium id for 'site' and a partner's uid otherwise.
    const isToChannel = input.text('to_type') === 'site'
    const [entry] = find(
      call,
      ({ channel, partner }) => (isToChannel ? mediumId(channel) : partner.uid) === input.number('to_id'),
    )
    post(world, brand, entry!.partner.uid, 'brand', input.text('content'), { title: input.text('title') })
  }),
})
