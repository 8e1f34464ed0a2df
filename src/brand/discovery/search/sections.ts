/*
 * Builds the filter panels of both discovery pages out of the sections of My Partners. `adapting`
 * indexes those by field and hands out changed copies. `channelSections` and `personSections`
 * arrange them, adding a relationship and a range section made here. The fields and bounds named
 * in them become the keys that the request builders in `fields.ts` read.
 */
import { keyBy } from 'es-toolkit'
import {
  type FilterSection,
  influencerSections,
  publisherSections,
  relationshipStatusOptions,
} from '@/brand/partners'
import type { Id } from '@/core/session/records'
import { type FilterNode, leavesOf } from '@/shared/selectors/tree'
import { t } from './texts'

const leaf = (id: Id, name: string): FilterNode => ({ id, name, children: [] })

const relationship = (title: string): FilterSection => ({
  field: 'relationship_status',
  title,
  kind: 'one',
  options: relationshipStatusOptions().map(({ value, label }) => leaf(value, label)),
})

/**
 * `field` is the key of the choice, `bounds` are the keys of the request. A choice of [0, 900]
 * under `visits` becomes `min_monthly_visits` 0 and `max_monthly_visits` 900.
 */
const range = (field: string, title: string, bounds: [string, string]): FilterSection => ({
  field,
  title,
  kind: 'range',
  options: [],
  bounds,
})

/** The sections of My Partners, to be taken with what differs here. */
function adapting(sections: FilterSection[]) {
  const known = keyBy(sections, ({ field }) => field)
  // The field has to exist in My Partners: for an unknown one the `!` silences the type check and
  // the spread yields a section with nothing but the changes. The copy leaves the source section
  // untouched.
  const take = (field: string, changes?: Partial<FilterSection>) => ({ ...known[field]!, ...changes })
  return {
    take,
    // `changes` come last, so a caller can still override `canSelectAll`.
    list: (field: string, changes?: Partial<FilterSection>) =>
      take(field, { canSelectAll: true, ...changes }),
    follow: take('follow_status', {
      options: [leaf('followed', t('PARTNER_FOLLOWED')), leaf('unfollowed', t('PARTNER_UNFOLLOWED'))],
    }),
    group: take('group_ids', { search: t('INFLUENCER_FILTER_SEARCH_GROUPS') }),
  }
}

export function channelSections(categories: FilterNode[], source?: FilterSection['source']) {
  const { list, follow, group } = adapting(publisherSections('joined', categories, source))
  const search = t('PARTNER_FILTER_SEARCH')
  return [
    relationship(t('PARTNER_PUBLISHER_COL_RELATIONSHIP')),
    list('category_id'),
    list('sales_reach'),
    list('c_id', { search }),
    range('visits', t('PARTNER_PUBLISHER_COL_MONTHLY_VISITS'), ['min_monthly_visits', 'max_monthly_visits']),
    list('tag_name', { search }),
    follow,
    group,
  ]
}

export function personSections(
  categories: FilterNode[],
  campaigns: { id: Id; name: string }[],
  source?: FilterSection['source'],
) {
  // Rows know their verticals by name alone.
  const verticals = categories.flatMap(leavesOf).map(({ name }) => leaf(name, name))
  // The verticals go in as leaves whose id is their name, so a choice is sent as a name. Below,
  // `platforms` is looked up under its old field and renamed to `platform`, the key from which
  // `searchFields` derives `followers_platform`.
  const { take, list, follow, group } = adapting(influencerSections('joined', verticals, campaigns, source))
  return [
    relationship(t('CAMP_INFLUENCER_KEY21_SHORT')),
    list('vertical'),
    list('country', { title: t('INFLUENCER_FILTERS_KEY2') }),
    list('platforms', { field: 'platform', search: t('INFLUENCER_FILTER_SEARCH_PLATFORM') }),
    range('followers', t('INFLUENCER_FILTERS_KEY4'), ['followers_min', 'followers_max']),
    take('tag_name'),
    follow,
    take('campaign_status'),
    group,
  ]
}
