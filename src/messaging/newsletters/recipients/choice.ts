import { type Id, isSet, sameId } from '@/core/session/records'
import type { FoundPartner, SentNewsletter, StoredRecipient, Tag } from '../newsletters.api'
import { t } from '../texts'

export interface RecipientEntry {
  type: 'user' | 'campaign' | 'group' | 'all'
  /** For "all" the tag. */
  id: Id
  recipient_name: string
}

/** Who gets a letter. */
export interface Choice {
  /** With it, the partners in `user` are those left out of this set. */
  whole?: { tag: Tag; size: number }
  user: RecipientEntry[]
  campaign: RecipientEntry[]
  group: RecipientEntry[]
}

export const nobody: Choice = { user: [], campaign: [], group: [] }

export const partnerEntry = (partner: FoundPartner): RecipientEntry => ({
  type: 'user',
  id: partner.uid,
  recipient_name:
    partner.nickname || partner.name || partner.channel_name || partner.uname || partner.email || '',
})

export const storedEntry = ({
  recipient_type: type,
  recipient_id,
  userid,
  recipient_name,
}: StoredRecipient): RecipientEntry => ({
  type,
  id: type === 'user' ? (userid ?? recipient_id) : recipient_id,
  recipient_name,
})

/** Adds the entry or takes it away; the whole set takes those left out of it along. */
export function toggled(choice: Choice, entry: RecipientEntry): Choice {
  if (entry.type === 'all') return { ...choice, whole: undefined, user: [] }
  const before = choice[entry.type]
  const others = before.filter(({ id }) => !sameId(id, entry.id))
  return { ...choice, [entry.type]: others.length < before.length ? others : [...before, entry] }
}

/** The chips, the count and the request's fields. A campaign or group counts as one, whatever its size. */
export function describeChoice({ whole, user, campaign, group }: Choice) {
  const partners: RecipientEntry[] = whole
    ? [{ type: 'all', id: whole.tag, recipient_name: t('NEWSLETTER_SENTBOC_ADD_KEY22') }]
    : user
  const recipients = [...partners, ...campaign, ...group]
  const excluded = whole ? user : []
  return {
    recipients,
    excluded,
    count: (whole ? Math.max(0, whole.size - user.length) : user.length) + campaign.length + group.length,
    fields: {
      recipient_ids: recipients.map(({ id, type }) => `${id}|${type}`).join(','),
      select_all: whole ? (1 as const) : (0 as const),
      lack_user_id: excluded.map(({ id }) => id),
      ...(whole && { tag_type: whole.tag }),
    },
  }
}

type Addressed = Pick<
  SentNewsletter,
  'recipients' | 'lack_user_list' | 'is_select_all' | 'tag_type' | 'send_count'
>

export function choiceOf(letter: Addressed): Choice {
  const named = (letter.recipients ?? []).map(storedEntry)
  const all = (type: RecipientEntry['type']) => named.filter((entry) => entry.type === type)
  const others = { campaign: all('campaign'), group: all('group') }
  if (!isSet(letter.is_select_all)) return { user: all('user'), ...others }
  return {
    whole: { tag: letter.tag_type || 'all', size: Number(letter.send_count) || 0 },
    user: (letter.lack_user_list ?? []).map((one) => storedEntry({ ...one, recipient_type: 'user' })),
    ...others,
  }
}

/** What the phone's header calls a letter to these partners. */
export function titleOf({ whole, user }: Choice) {
  const [first = '', ...others] = whole ? [] : user.map((one) => one.recipient_name).filter(Boolean)
  return others.length ? `${first} +${others.length}` : first
}
