/*
 * Gathers whom a brand can write to, from its relations, conversations, followed people and
 * channels, campaigns and groups. Everything is reduced to lists of uids without repeats, which
 * letters combine and `people` turns back into partners. It is worked out anew at each call, so a
 * result does not follow later changes.
 */
import { uniq } from 'es-toolkit'
import type { Tag } from '@/messaging/newsletters/newsletters.api'
import {
  type Call,
  type Partner,
  type World,
  channels,
  partners,
  relations,
  wholeAddress,
} from '~sandbox/core'
import { groupIdOf, groupsOf } from '~sandbox/world/account/groups.records'
import { campaigns } from '~sandbox/world/campaigns/campaigns.records'
import { namesOf, proposalsOf } from '~sandbox/world/campaigns/moves'
import { followedChannels, followedPeople } from '~sandbox/world/partners/partners.records'
import { conversations } from '../chat.records'

const uidsOf = (rows: { uid: number }[]) => uniq(rows.map(({ uid }) => uid))

/** Whom a brand can write to, as things are now. */
export function audienceOf(world: World, brand: number) {
  const own = <Row extends { brand: number }>(rows: Row[]) => rows.filter((one) => one.brand === brand)
  const related = own(world.get(relations))
  const members = related.filter(({ status }) => status === 'adopt')
  // Channels are followed by their id; their owners are looked up for `followed` below.
  const hearts = own(world.get(followedChannels)).map(({ channel }) => channel)

  const communicated = uidsOf(own(world.get(conversations)))
  const followed = uidsOf([
    ...own(world.get(followedPeople)),
    ...world.get(channels).filter(({ id }) => hearts.includes(id)),
  ])
  // Members come first, then those written with, then those followed; code that slices this list
  // depends on that order.
  const all = uniq([...uidsOf(members), ...communicated, ...followed])
  const sets: Record<Tag, number[]> = { all, communicated, followed }
  const byUid = new Map(world.get(partners).map((partner) => [partner.uid, partner]))

  const campaign = own(world.get(campaigns)).map((one) => ({
    id: Number(one.fields.id),
    name: one.fields.name,
    uids: uidsOf(proposalsOf(world, one).filter((proposal) => namesOf(proposal).relation === 'Relationship')),
  }))
  // Only members count here; a relation with another status is left out even if it carries the
  // group's id.
  const group = groupsOf(world, brand).map(({ id, name }) => ({
    id,
    name,
    uids: uidsOf(members.filter((member) => groupIdOf(member) === id)),
  }))
  // Wider than `all`: anyone with a relation of whatever status, or in a campaign, can be named
  // singly without belonging to a set.
  const known = uniq([...all, ...uidsOf(related), ...campaign.flatMap(({ uids }) => uids)])
  // A uid without a partner is dropped, so the result may be shorter than the list given.
  const people = (uids: number[]) => uids.flatMap((uid) => byUid.get(uid) ?? [])
  // Each person carries a list of one uid, so that people, campaigns and groups can be read in the
  // same way.
  const user = people(known).map(({ uid, name }) => ({ id: uid, name, uids: [uid] }))
  return { sets, people, user, campaign, group }
}

export type Audience = ReturnType<typeof audienceOf>

/**
 * `tag` joins the sets that hold the person, as in "communicated,followed", and is empty for
 * somebody in neither.
 */
export const personRow = (call: Call, { sets }: Audience, { uid, name, email, avatar }: Partner) => ({
  nickname: name,
  email,
  avatar: avatar && wholeAddress(call, avatar),
  tag: (['communicated', 'followed'] as const).filter((tag) => sets[tag].includes(uid)).join(','),
})
