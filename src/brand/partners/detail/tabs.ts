/*
 * Describes a partner's detail page as data: which tabs it has, when each is shown, what fills it
 * and what it draws. `usePartner` reads such a source: it loads the record, keeps the tabs that
 * `isShown` accepts, and lays the answer of an opened tab's `load` over the record. The types are
 * generic over the record, so that another kind of partner can bring its own source; the one for
 * publishers is at the end.
 */
import { type Component } from 'vue'
import type { Answer } from '@/core/api'
import { lazy } from '@/core/lazy'
import { type Id, isSet } from '@/core/session/records'
import type { PageName } from '@/core/pages/pageNames'
import { type FollowNews, withFollow } from '../actions/follow'
import { getChannel, getCommission, getPerformance, getTraffic } from '../partners.api'
import { type PartnerChannelRecord, type PartnerRules, isMember } from '../records'
import type { t } from './texts'

/**
 * Answers with a part of the record only. It is spread over what is there, so a field in the
 * answer replaces the record's own.
 */
type Addition<Partner> = (id: Id) => Promise<Answer<Partial<Partner>>>

interface DetailTab<Partner> {
  /** As the address names it. */
  key: string
  label: Parameters<typeof t>[0]
  /**
   * Asked again whenever the record changes, so a tab can come or go after a later answer or a
   * refresh.
   */
  isShown: (partner: Partner) => boolean
  content: Component
  /** What it needs besides the partner's record, laid over it. */
  load?: Addition<Partner>
  /** The fields that it shows, any of which the record may hold from the start. */
  draws?: (keyof Partner)[]
}

/** What the page of a publisher or of an influencer is made from. */
export interface PartnerSource<Partner> {
  page: PageName
  discoveryName: 'BREAD_INFLU_DISCOVERY' | 'COMPONENT_SIDE_MENU_KEY12'
  load: (id: Id) => Promise<Answer<Partner>>
  /** What the head needs, whichever tab is open. */
  loadMore?: Addition<Partner>
  nameOf: (partner: Partner) => string
  withFollow: (partner: Partner, news: FollowNews) => Partner
  tabs: DetailTab<Partner>[]
}

export const CommissionTab = lazy(() => import('./CommissionTab.vue'))
/**
 * All the fields that `rulesOfModel` reads. An empty list or object among them doesn't count as
 * known, so the tab then still waits for its request.
 */
export const ruleFields = [
  'commission_rules',
  'commission_rule_list',
  'cps',
  'creator_vantor',
  'cpc',
] satisfies (keyof PartnerRules)[]

/**
 * The order counts: the first tab shown is the one opened when neither the address nor the caller
 * names one that fits. `performance` is shown for every record, so there is always such a first
 * tab.
 */
const tabs: DetailTab<PartnerChannelRecord>[] = [
  {
    key: 'performance',
    label: 'PUBLISHER_DETAIL_PERFORMANCE',
    isShown: () => true,
    content: lazy(() => import('./PerformanceTab.vue')),
    load: getPerformance,
    draws: ['category_ratio', 'category_distribution', 'target_region_ratio', 'region_distribution'],
  },
  {
    key: 'commission',
    label: 'PUBLISHER_DETAIL_COMMISSION',
    isShown: isMember,
    content: CommissionTab,
    load: getCommission,
    draws: ruleFields,
  },
  {
    key: 'traffic',
    label: 'PARTNER_PUBLISHER_KEY9',
    isShown: () => true,
    content: lazy(() => import('../traffic/TrafficTab.vue')),
    load: getTraffic,
    draws: ['global_analyses'],
  },
  {
    key: 'group',
    label: 'PARTNER_PUBLISHER_KEY10',
    // With neither `load` nor `draws`, this tab lives on the record alone, and `usePartner` never
    // reports it as busy.
    isShown: () => true,
    content: lazy(() => import('./OtherChannelsPanel.vue')),
  },
  {
    key: 'application',
    label: 'COMPONENT_PUBLISHER_MODAL_KEY8',
    isShown: ({ relationship_status, apply_info }) =>
      relationship_status === 'new_partners' && Boolean(apply_info),
    content: lazy(() => import('./PartnerApprovalPanel.vue')),
  },
  {
    key: 'campaign',
    label: 'MEDIA_CAMPAIGN',
    isShown: ({ show_create_campaign }) => isSet(show_create_campaign),
    content: lazy(() => import('../media/CampaignTab.vue')),
  },
]

export const publisher: PartnerSource<PartnerChannelRecord> = {
  page: 'publisher_detail',
  discoveryName: 'COMPONENT_SIDE_MENU_KEY12',
  load: getChannel,
  nameOf: ({ channel_name }) => channel_name,
  withFollow,
  tabs,
}
