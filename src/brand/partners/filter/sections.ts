/*
 * Builds the filter sections for lists of publishers and of influencers, each a field of the
 * request with a way of choosing and a tree of options. Both builders share the sections for
 * follows, tags, groups and dates. `toQuery` walks through the sections and not through the
 * choices, so a section left out here also keeps its choice out of the request. Labels and store
 * data are read during the call, so a builder has to run again, or inside something reactive, to
 * pick up a change.
 */
import { platformList } from '@/core/constants'
import { $i18n } from '@/core/i18n/texts'
import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { methodName } from '@/shared/global/commonLists'
import type { FilterNode } from '@/shared/selectors/tree'
import { relationshipStatusOptions } from '../cells/status'
import { distinctName } from '../partner-groups/groupName'
import type { CategoryEntry } from '../partners.api'
import type { FilterSection } from './choices'
import { t } from './texts'

const node = (id: Id, name: string, children: FilterNode[] = []): FilterNode => ({ id, name, children })

/**
 * The first name that isn't empty is taken, and an entry without one goes by its id: `{ id: 21 }`
 * is shown as "21".
 */
const toNode = ({ id, en_title, en_name, name, children }: CategoryEntry): FilterNode =>
  node(id, en_title || en_name || name || String(id), children?.map(toNode))

/**
 * Only the top level is sorted, without regard to letter case; children keep the order in which
 * they came. `map` makes a new array, so sorting leaves the caller's entries as they were.
 */
export const categoryTree = (entries: CategoryEntry[]) =>
  entries.map(toNode).sort((one, other) => one.name.toLowerCase().localeCompare(other.name.toLowerCase()))

/**
 * Without an area it gives the countries of all continents. A country without a code is dropped,
 * since the code is the id that is sent.
 */
const countriesIn = (area?: string) =>
  useBrandStore().countries.flatMap(({ code, name_en, continent }) =>
    code && (!area || continent === area) ? node(code, name_en) : [],
  )

/**
 * The names follow the locale in use during the call, while the codes, which are what is sent,
 * stay the same.
 */
function languages() {
  const names = new Intl.DisplayNames($i18n.locale, { type: 'language' })
  return 'en zh es fr de it pt nl ja ko id ms th vi'
    .split(' ')
    .map((code) => node(code, names.of(code) ?? code))
}

const section = (
  field: string,
  title: string,
  kind: FilterSection['kind'],
  options: FilterNode[],
  more?: Partial<FilterSection>,
): FilterSection => ({ field, title, kind, options, ...more })

/**
 * The ids of the tags are themselves the values sent, so they can't be renamed like labels. As
 * `whole`, a group goes along with its members once all of them are ticked: Attribution and CC
 * together also send Amazon, but `wmt_attribution` alone doesn't send Walmart.
 */
const followAndTags = () => [
  section('follow_status', t('PARTNER_FILTERS_KEY18_5'), 'one', [
    node('followed', t('PARTNER_FOLLOWED')),
    node('not_followed', t('COMPONENT_PUBLISHER_BENLIST_KEY8')),
  ]),
  section('tag_name', t('DRAWER_SOCIAL_KEY3'), 'whole', [
    node('DTC', t('PARTNER_TAG_DTC')),
    node('Amazon', t('COMMON_AMAZON'), [
      node('Attribution', t('PARTNER_TAG_ATTRIBUTION')),
      node('CC', t('PARTNER_TAG_CC')),
    ]),
    node('Walmart', t('COMMON_WALMART'), [
      node('wmt_attribution', t('PARTNER_TAG_WMT_ATTRIBUTION')),
      node('wmt_affiliate_vantor', t('PARTNER_TAG_WMT_AFFILIATE_VANTOR')),
    ]),
  ]),
]

function groupAndDate(tab: string) {
  const groups = (useBrandStore().accountDetails.group_list ?? []).map((group, _, all) =>
    node(group.id, distinctName(group, all)),
  )
  // It has no options, and its field is never sent under this name: `toQuery` turns the two days
  // into `start_time` and `end_time`.
  const date = section('date', t('TRANS_KEY24'), 'days', [])
  // Only members are in a group.
  return ['active', 'joined'].includes(tab) ? [section('group_ids', t('GROUP'), 'one', groups), date] : [date]
}

/**
 * `categories` and `source` belong together: while the source has no data, the category section
 * counts as waiting. Without a source it is taken as ready, whatever it holds.
 */
export function publisherSections(tab: string, categories: FilterNode[], source?: FilterSection['source']) {
  const { promotion_c_id_types = [], countries_area = [] } = useBrandStore().commonConfig
  // An area is matched to its countries by their continent. One that has none is left out, because
  // with empty children it would look like a single country to tick.
  const regions = countries_area
    .map(({ code, name_en }) => node(code, name_en, countriesIn(code)))
    .filter(({ children }) => children.length)
  return [
    section('category_id', t('PARTNER_PUBLISHER_KEY1'), 'topmost', categories, {
      search: t('INFLUENCER_FILTER_SEARCH_CATEGORIES'),
      canSelectAll: true,
      source,
    }),
    section(
      'c_id',
      t('PARTNER_PUBLISHER_KEY2'),
      'leaves',
      promotion_c_id_types.map((method) => node(method.id, methodName(method))),
    ),
    section('sales_reach', t('PARTNER_PUBLISHER_KEY3'), 'whole', regions, {
      search: t('INFLUENCER_FILTER_SEARCH_REGIONS'),
    }),
    section('language', t('PARTNER_FILTERS_KEY6'), 'leaves', languages()),
    ...followAndTags(),
    ...groupAndDate(tab),
  ]
}

/** An entry of `campaign_status` is the campaign's id and a status, joined by ":". */
export function influencerSections(
  tab: string,
  verticals: FilterNode[],
  campaigns: { id: Id; name: string }[],
  source?: FilterSection['source'],
) {
  const platforms = platformList.map(({ name }) => node(name, name))
  // The campaign only groups its statuses. Each status carries the campaign's id, so that the same
  // status under two campaigns stays two separate choices.
  const statuses = campaigns.map(({ id, name }) =>
    node(
      id,
      name,
      relationshipStatusOptions().map(({ value, label }) => node(`${id}:${value}`, label)),
    ),
  )
  return [
    section('vertical', t('INFLUENCER_COL_VERTICAL'), 'leaves', verticals, {
      search: t('INFLUENCER_FILTER_SEARCH_VERTICALS'),
      canSelectAll: true,
      source,
    }),
    section('country', t('CAMP_INFLUENCER_KEY17'), 'leaves', countriesIn(), {
      search: t('PARTNER_FILTER_SEARCH_COUNTRY'),
    }),
    section('platforms', t('CAMP_INFLUENCER_KEY16'), 'leaves', platforms),
    ...followAndTags(),
    section('campaign_status', t('CAMPAIGN_RELATIONSHIP_TITLE'), 'leaves', statuses, {
      search: t('CAMPAIGN_RELATIONSHIP_SEARCH'),
    }),
    ...groupAndDate(tab),
  ]
}
