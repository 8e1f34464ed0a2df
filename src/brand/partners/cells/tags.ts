import type { PartnerChannelRecord } from '../records'

const exact: Record<string, string> = {
  Attribution: 'Attribution',
  Associates: 'Associates',
  'Creator Connections Commission Adjustments': 'CC',
  'Creator Connections Comm Adj': 'CC',
  'Wmt-Attribution': 'Wmt-Attribution',
  'Walmart Attribution': 'Wmt-Attribution',
  wmt_attribution: 'Wmt-Attribution',
  'Wmt-Affiliate Vantor': 'Wmt-Affiliate Vantor',
  'Affiliate Vantor for Walmart': 'Wmt-Affiliate Vantor',
  wmt_affiliate_vantor: 'Wmt-Affiliate Vantor',
}

/** The one name of a programme that requests have several for; others stay as they are. */
function normalizeTag(tag: string) {
  const text = tag.trim()
  const upper = text.toUpperCase()
  return upper === 'DTC' || upper === 'CC' ? upper : (exact[text] ?? text)
}

const byLowerCase = new Map(Object.entries(exact).map(([name, tag]) => [name.toLowerCase(), tag]))

/** Influencers' tags come in any letter case, but for "CC". */
function normalizeAnyCase(tag: string) {
  const text = tag.trim()
  return text.toLowerCase() === 'dtc' ? 'DTC' : (byLowerCase.get(text.toLowerCase()) ?? text)
}

const families = {
  Amazon: {
    Attribution: 'PARTNER_TAG_ATTRIBUTION',
    Associates: 'PARTNER_TAG_ASSOCIATES',
    CC: 'PARTNER_TAG_CC',
  },
  Walmart: {
    'Wmt-Attribution': 'PARTNER_TAG_WMT_ATTRIBUTION',
    'Wmt-Affiliate Vantor': 'PARTNER_TAG_WMT_AFFILIATE_VANTOR',
  },
} as const

export const textsOf = (tags: PartnerChannelRecord['tag_name']) =>
  typeof tags === 'string'
    ? tags.split(',')
    : (tags ?? []).map((tag) => (typeof tag === 'string' ? tag : (tag.tag_name ?? '')))

/** The shops' programmes that a partner takes part in: each family with the names of its programmes. */
export function programmeTags({ tag_name }: Pick<PartnerChannelRecord, 'tag_name'>, anyCase = false) {
  const tags = textsOf(tag_name).map(anyCase ? normalizeAnyCase : normalizeTag)
  const namesIn = <Name extends string>(family: Record<string, Name>) =>
    tags.flatMap((tag) => family[tag] ?? [])
  return {
    Amazon: namesIn(families.Amazon),
    Walmart: namesIn(families.Walmart),
    isDtc: tags.includes('DTC'),
  }
}

const badges = {
  top_performer: 'PARTNER_PUBLISHER_BADGE_TOP_PERFORMER',
  popular: 'PARTNER_PUBLISHER_BADGE_POPULAR',
  new: 'PARTNER_PUBLISHER_BADGE_NEW',
} as const

/** What sets a partner apart, by the names of the texts; unknown ones are left out. */
export function getBadgeList(record: Pick<PartnerChannelRecord, 'hot_tags' | 'badges'>) {
  const keys = record.hot_tags?.length ? record.hot_tags : (record.badges ?? [])
  return keys.flatMap((key) => (Object.hasOwn(badges, key) ? badges[key as keyof typeof badges] : []))
}
