/*
 * Turns the server's loosely shaped deliverables into groups of values and labels, and works out
 * which of them suit a channel. `buildOptionGroups` normalises one server value and uses the
 * built-in lists when it holds no entries that can be read. `editorChannel` gives a channel its
 * label and kind, and `deliverableGroupsFor` goes by those kinds to take the publisher groups, the
 * influencer groups or both. `offers` then tells whether a deliverable occurs in such groups.
 */
import { isPlainObject } from 'es-toolkit'
import { type Id, sameId } from '@/core/session/records'
import { isGiven } from '@/shared/collab/records'
import type { RateCardOptions } from './rateCards.api'

export interface OptionGroup {
  group: string
  items: { value: string; label: string }[]
}

/**
 * A bare string serves as both value and label; a pair keeps the stored value apart from the words
 * shown for it.
 */
const groupOf = (group: string, ...items: (string | [value: string, label: string])[]): OptionGroup => ({
  group,
  items: items.map((item) =>
    typeof item === 'string' ? { value: item, label: item } : { value: item[0], label: item[1] },
  ),
})

/** For when the server sends none. The values are stored, so their odd letter cases stay. */
const publisherDeliverables = [groupOf('Publisher', 'Deal', 'Content', 'Custom')]
const influencerDeliverables = [
  groupOf('Instagram', 'Link in Bio', 'Instagram Carousel Post', 'Instagram Reel', [
    'Highlighted Instagram Story with link',
    'Highlighted Instagram Story with Link',
  ]),
  groupOf('TikTok', ['Link in bio', 'Link in Bio'], 'TikTok Carousel Post', 'TikTok Video'),
  groupOf(
    'YouTube',
    ['Community post + link', 'Community Post + Link'],
    ['Link in description box', 'Link in Description Box'],
    ['YouTube Integration video', 'YouTube Integration Video'],
    ['YouTube Dedicated video', 'YouTube Dedicated Video'],
  ),
  groupOf('Blog', ['Blog Article with link', 'Blog Article with Link']),
  groupOf('Amazon', 'Amazon Shopable Video'),
  groupOf('Other', 'Custom'),
]

/**
 * Only text that opens with a bracket or brace is tried as JSON, so a plain "Custom" or "12" stays
 * text. Text that fails to parse comes back unchanged and can still become an option.
 */
function parsed(value: unknown): unknown {
  if (typeof value !== 'string' || !/^\s*[[{]/.test(value)) return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

/** A record with numbers for keys gives its values in their order. */
function toList(value: unknown) {
  // Members are parsed once more, because a list may hold groups that are JSON text themselves.
  // Null, numbers and plain text give an empty list.
  const read = parsed(value)
  return read && typeof read === 'object' ? Object.values(read).map(parsed) : []
}

/**
 * Either a name or `items` makes a group, so `{ items: [] }` counts as one although it has no
 * name.
 */
const isGroup = (entry: unknown): entry is { group?: string; items?: unknown } =>
  isPlainObject(entry) && Boolean(entry.group || entry.items != null)

function toOption(entry: unknown) {
  const fields = isPlainObject(entry) ? entry : { value: entry }
  // A group-like entry needs a `value` of its own to become an option, while any other record may
  // use its name or label: `{ name: 'Deal' }` gives the value "Deal".
  const value: unknown = isGroup(entry) ? fields.value : (fields.value ?? fields.name ?? fields.label)
  const isUsable = isGiven(value) && (typeof value === 'string' || typeof value === 'number')
  return isUsable ? [{ value: String(value), label: String(fields.label || fields.name || value) }] : []
}

export function buildOptionGroups(
  serverValue: unknown,
  fallback: OptionGroup[],
  defaultGroup: string,
): OptionGroup[] {
  const entries = toList(serverValue)
  // One group is enough to read the whole list as groups, and loose options beside it are dropped.
  // Groups without a usable item go too, so this branch can return an empty list; the fallback
  // serves only lists without groups.
  if (entries.some(isGroup))
    return entries
      .filter(isGroup)
      .map(({ group, items }) => ({ group: group || defaultGroup, items: toList(items).flatMap(toOption) }))
      .filter(({ items }) => items.length)
  const items = entries.flatMap(toOption)
  return items.length ? [{ group: defaultGroup, items }] : fallback
}

export interface EditorChannel {
  id: Id
  label: string
  kind: 'publisher' | 'influencer' | undefined
}

// prettier-ignore
const socialDomains = [
  'instagram.com', 'tiktok.com', 'youtube.com', 'youtu.be', 'facebook.com', 'twitter.com', 'x.com', 'pinterest.com',
  'twitch.tv', 'linkedin.com',
]

function inferChannelPropertyType(address: string) {
  const [host = ''] = address
    .trim()
    .toLowerCase()
    .replace(/^(\w+:)?\/\//, '')
    .split(/[/:?#]/)
  const isSocial = !host || socialDomains.some((domain) => `.${host}`.endsWith(`.${domain}`))
  return isSocial ? 'SOCIAL_NETWORK' : 'WEBSITE'
}

/**
 * A property type that is not listed here gives a channel no kind, and `deliverableGroupsFor` then
 * ignores that channel when it collects kinds.
 */
const kinds: Record<string, EditorChannel['kind']> = {
  WEBSITE: 'publisher',
  SOCIAL_NETWORK: 'influencer',
  SOCIAL: 'influencer',
}

type OwnChannel = { id: Id } & Partial<Record<'title' | 'host' | 'url' | 'property_type', string>>

/**
 * The label takes the first of host, URL, title and id that says something, and "-" does not count
 * as a title: id 7 with only that title reads "7 (7)".
 */
export const editorChannel = ({ id, title, host, url, property_type }: OwnChannel): EditorChannel => ({
  id,
  label: `${host || url || (title !== '-' && title) || id} (${id})`,
  kind: kinds[property_type || inferChannelPropertyType(host || url || title || '')],
})

/** What can be delivered on a channel; without one, on any of them. */
export function deliverableGroupsFor(
  { deliverables }: RateCardOptions,
  channels: EditorChannel[],
  channelId?: Id | null,
) {
  const own = channels.filter(({ id }) => sameId(id, channelId))
  // An id that matches no channel is treated like no id, so all channels are asked. If none of
  // them has a kind, both sets are offered rather than nothing.
  const asked = (own.length ? own : channels).flatMap(({ kind }) => kind ?? [])
  const wants = (kind: (typeof asked)[number]) => !asked.length || asked.includes(kind)
  const seen = new Set<string>()
  // `add` returns the set, which is truthy, so a pair passes the first time and fails after that.
  // The group is part of the pair, so "Custom" can stand under both Publisher and Other.
  const isFirst = (pair: string) => !seen.has(pair) && seen.add(pair)
  return [
    ...(wants('publisher')
      ? buildOptionGroups(deliverables?.publisher, publisherDeliverables, 'Publisher')
      : []),
    ...(wants('influencer')
      ? buildOptionGroups(deliverables?.influencer, influencerDeliverables, 'Influencer')
      : []),
  ]
    .map(({ group, items }) => ({ group, items: items.filter(({ value }) => isFirst(`${group}\n${value}`)) }))
    .filter(({ items }) => items.length)
}

/**
 * Compares stored values exactly, letter case included, and never labels: for TikTok "Link in bio"
 * is the value and "Link in Bio" only its label.
 */
export const offers = (groups: OptionGroup[], deliverable: string) =>
  groups.some(({ items }) => items.some(({ value }) => value === deliverable))
