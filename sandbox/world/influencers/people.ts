/*
 * Turns the flat entries, one for each channel, into people with all their channels, and tells how
 * a person stands with the brand. `peopleListed` groups the entries of each list by partner, while
 * `personAsked` builds a single person from the request. Since the channels of one person can
 * differ in status, `ownStatus` picks one of them by rank. Following is kept apart from the
 * relations, in `followedPeople`, which `follows` reads and `followPeople` rewrites.
 */
import { uniq } from 'es-toolkit'
import type { RelationshipStatus } from '@/brand/partners/records'
import { partners, refuse, type BrandCall, type Partner } from '~sandbox/core'
import { everyone, listed, statusOf, type Entry } from '../partners/partners'
import { followedPeople } from '../partners/partners.records'

/** A partner with all channels; `entries` are those that put it into a list. */
export interface Person {
  partner: Partner
  /**
   * Can be empty for a person from `personAsked`, when the partner exists but has no entry in
   * `everyone`.
   */
  accounts: Entry[]
  entries: Entry[]
}

export const kindOf = ({ kind }: Partner) => (kind === 'influencer' ? 'influencer' : 'publisher')

/**
 * The key is the partner object itself, so entries fall together only if they share that object
 * and not merely its `uid`. The groups keep the order in which partners first appear.
 */
export function byPartner(entries: Entry[]) {
  const groups = new Map<Partner, Entry[]>()
  for (const entry of entries) groups.set(entry.partner, [...(groups.get(entry.partner) ?? []), entry])
  return groups
}

/** A person stands in every list that one of the accounts belongs to. */
export function peopleListed(call: BrandCall) {
  const all = everyone(call).filter(({ partner }) => call.input.allows('partner_type', kindOf(partner)))
  const accounts = byPartner(all)
  const lists = { ...listed(call, all), followed: all.filter(({ partner }) => follows(call, partner.uid)) }
  // The `!` needs the entries of each list to carry the same partner objects as `all`, from which
  // `accounts` was grouped.
  const people = (entries: Entry[]) =>
    [...byPartner(entries)].map(([partner, entries]) => ({
      partner,
      entries,
      accounts: accounts.get(partner)!,
    }))
  return Object.fromEntries(
    Object.entries(lists).map(([name, entries]) => [name, people(entries)]),
  ) as Record<keyof typeof lists, Person[]>
}

export function personAsked(call: BrandCall, field = 'uid'): Person {
  const uid = call.input.number(field)
  const accounts = everyone(call).filter(({ partner }) => partner.uid === uid)
  return {
    partner:
      call.world.get(partners).find((one) => one.uid === uid) ?? refuse(1, 'This partner does not exist'),
    accounts,
    entries: accounts,
  }
}

export const having = ({ accounts }: Person, status: RelationshipStatus) =>
  accounts.filter(({ relation }) => statusOf(relation) === status)

/** Waiting comes first, or a member's further application would never be shown. */
export function ownStatus(person: Person): RelationshipStatus {
  // One account is enough for most statuses, but `blocked` needs all of them. With three accounts,
  // two blocked and one joined, the person is `joined`. The `|| 1` keeps a person without accounts
  // from counting as blocked, since none out of none would pass.
  const holds = (status: RelationshipStatus) =>
    having(person, status).length >= ((status === 'blocked' && person.accounts.length) || 1)
  return (['new_partners', 'joined', 'invited', 'blocked', 'declined'] as const).find(holds) ?? 'not_invited'
}

/**
 * The leading 0 is the answer for no entries, where `Math.max` alone would give minus infinity.
 */
export const latest = (entries: Entry[]) =>
  Math.max(0, ...entries.map(({ relation }) => relation?.updated ?? 0))

export const follows = ({ world, brand }: BrandCall, uid: number) =>
  world.get(followedPeople).some((one) => one.brand === brand.id && one.uid === uid)

export function followPeople(call: BrandCall, isOn: boolean) {
  const { world, brand, input } = call
  // Repeated ids are merged after the conversion to numbers, so each person gets a single row.
  const uids = uniq(input.list('uid').map(Number))
  if (!world.get(partners).some(({ uid }) => uids.includes(uid))) refuse(1, 'This partner does not exist')
  const all = world.get(followedPeople)
  const others = all.filter((one) => one.brand !== brand.id || !uids.includes(one.uid))
  // The array is changed in place because it is the one that the world holds. Rows for the given
  // people are first taken out and then added again if `isOn`, so following twice leaves no
  // duplicate.
  all.splice(0, all.length, ...others, ...(isOn ? uids.map((uid) => ({ brand: brand.id, uid })) : []))
}
