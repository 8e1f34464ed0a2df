/*
 * Shows the partners' side of the world to a brand, one entry per channel. everyone joins channels
 * with their owners and the brand's relations, and the lists and lookups here start from it.
 * statusOf turns a relation into the status that tabs, rows and details share, so they cannot
 * disagree. channelRow builds the full row for an entry, and channelDetail adds the owner's other
 * channels and what depends on the status.
 */
import type { RelationshipStatus } from '@/brand/partners/records'
import {
  channels,
  clicksOf,
  dayOf,
  invitationText,
  partners,
  relations,
  type BrandCall,
  type Channel,
  type Partner,
  type Relation,
} from '~sandbox/core'
import { promotionMethods } from '~sandbox/core/lists'
import { groupOf } from '../account/groups.records'
import { runsMediaCampaigns } from '../media/media.records'
import { blankProfile, followedChannels, profiles } from './partners.records'

export interface Entry {
  channel: Channel
  partner: Partner
  /** None before one of both has asked. */
  relation?: Relation
}

/** Everyone whom the brand can see, channel by channel. */
export function everyone({ world, brand }: BrandCall): Entry[] {
  const owners = new Map(world.get(partners).map((partner) => [partner.uid, partner]))
  // Holds this brand's relations only, by channel. If a channel had two, the later one would win.
  const own = new Map(
    world
      .get(relations)
      .flatMap((relation) => (relation.brand === brand.id ? [[relation.channel, relation]] : [])),
  )
  // Channels with another status than 1 stay hidden, even if they have a relation. Each channel's
  // uid must belong to a partner, as the owner is not checked.
  return world
    .get(channels)
    .filter(({ status }) => status === 1)
    .map((channel) => ({ channel, partner: owners.get(channel.uid)!, relation: own.get(channel.id) }))
}

export const publishers = (call: BrandCall) =>
  everyone(call).filter(({ partner }) => partner.kind !== 'influencer')

/** The second number by which brands know a channel. */
export const mediumId = ({ id }: Channel) => id + 200_000

/**
 * Lacks verifing on purpose: statusOf deals with it first, since it splits by who asked.
 */
const statuses = { adopt: 'joined', refuse: 'declined', terminated: 'blocked' } as const

export function statusOf(relation?: Relation): RelationshipStatus {
  if (!relation) return 'not_invited'
  if (relation.status === 'verifing') return relation.invited ? 'invited' : 'new_partners'
  return statuses[relation.status]
}

/** Members who brought somebody in the last 30 days. */
export function activeChannels({ world, brand }: BrandCall) {
  // Date.now counts milliseconds and dayOf gets seconds here; 86,400 seconds make a day.
  const from = dayOf(brand, Date.now() / 1000 - 30 * 86_400)
  return new Set(clicksOf(world, { brand: brand.id, from }).map(({ channel }) => channel))
}

/** The tabs of the list, and the views of those who were invited. */
export function listed(call: BrandCall, among = publishers(call)) {
  // Channels without a relation are in none of the tabs. Callers can pass a narrower selection as
  // among.
  const all = among.filter(({ relation }) => relation)
  const active = activeChannels(call)
  const withStatus = (status: string) => all.filter(({ relation }) => statusOf(relation) === status)
  const joined = withStatus('joined')
  const awaiting = withStatus('invited')
  const join = joined.filter(({ relation }) => relation!.invited)
  // The last three keys are about invitations alone: all holds the invited who have not answered,
  // then those who joined, and leaves out the declined, the blocked and those who applied
  // themselves.
  return {
    active: joined.filter(({ channel }) => active.has(channel.id)),
    joined,
    invited: awaiting,
    new_partners: withStatus('new_partners'),
    declined: withStatus('declined'),
    blocked: withStatus('blocked'),
    all: [...awaiting, ...join],
    await: awaiting,
    join,
  }
}

/** Applications are numbered like partners, though each number belongs to somebody else. */
export const applicationId = ({ world }: BrandCall, { channel }: Entry) => {
  const all = world.get(partners)
  // The channel at position 0 gets the uid of the second partner, and so on. Past the last partner
  // the channel's own id plus 800,000 takes over. indexOf compares objects, so the entry must hold
  // the world's own channel.
  return all[world.get(channels).indexOf(channel) + 1]?.uid ?? channel.id + 800_000
}

/**
 * Only for entries with a relation; channelRow checks that before it calls.
 */
export const invitation = ({ brand }: BrandCall, { channel, partner, relation }: Entry) => ({
  channel_list: [{ channel_id: channel.id, channel_name: channel.title }],
  apply_reason: invitationText(brand, partner, relation!.message),
  invite_time: relation!.updated,
})

/**
 * The profile is spread first, so the fields below win if a name occurs in both. Group, apply_id
 * and invitation are left out entirely, not set to null, when they do not apply.
 */
export function channelRow(call: BrandCall, entry: Entry) {
  const { channel, partner, relation } = entry
  const { world, brand } = call
  const group = groupOf(world, brand.id, channel.id)
  const isMember = relation?.status === 'adopt'
  return {
    ...(world.get(profiles).get(channel.id) ?? blankProfile(channel.id)),
    medium_id: mediumId(channel),
    channel_name: channel.title,
    logo: channel.pic,
    host: channel.host,
    userid: partner.uid,
    user_info: {
      uid: partner.uid,
      nickname: partner.name,
      details: partner.bio ?? '',
      logo: partner.avatar ?? '',
      account_level_collaboration: partner.isCollaboration ? 1 : 0,
    },
    relationship_status: statusOf(relation),
    relationship_time: String(relation?.updated ?? 0),
    follow: world
      .get(followedChannels)
      .some((followed) => followed.brand === brand.id && followed.channel === channel.id),
    ...(isMember && { mpg_id: group.id, group_name: group.name }),
    promotion_method_list: promotionMethods.flatMap(({ id, en_title }) =>
      id === channel.main_c_id ? [en_title] : [],
    ),
    ...(relation && { apply_id: applicationId(call, entry) }),
    ...(relation?.invited && { invitation: [invitation(call, entry)] }),
  }
}

/**
 * flatMap keeps a row as it is and drops the empty arrays of other partners. Influencers' channels
 * are included, unlike in publishers.
 */
export const channelsOf = (call: BrandCall, uid: number) =>
  everyone(call).flatMap((entry) => (entry.partner.uid === uid ? channelRow(call, entry) : []))

export function channelDetail(call: BrandCall, entry: Entry) {
  const { partner, relation } = entry
  const row = channelRow(call, entry)
  // Comparing objects works across separate calls of everyone, because each takes partners and
  // channels from the same records.
  const others = everyone(call).filter(
    (other) => other.partner === partner && other.channel !== entry.channel,
  )
  // The email appears only to brands that the partner has joined and whose programme has a status
  // above 0. The application text appears only while it awaits an answer; that status implies a
  // relation, so the assertion holds.
  return {
    ...row,
    ...(row.relationship_status === 'joined' && call.brand.program_status > 0 && { email: partner.email }),
    ...(row.relationship_status === 'new_partners' && {
      apply_info: { apply_reason: relation!.message, created_time: relation!.updated },
    }),
    global_analyses: [] as [],
    show_create_campaign: runsMediaCampaigns(entry.channel),
    other_channel_list: others.map((other) => ({
      id: other.channel.id,
      channel_name: other.channel.title,
      host: other.channel.host,
      property_type: other.channel.property_type,
      c_name: other.channel.c_name,
      relationship_status: statusOf(other.relation),
    })),
  }
}
