import { type Component } from 'vue'
import type { Answer } from '@/core/api'
import { lazy } from '@/core/lazy'
import type { Id } from '@/core/session/records'
import { getPerformance } from '../partners.api'
import type { PartnerChannelRecord } from '../records'
import type { t } from './texts'

interface DetailTab {
  /** As the address names it. */
  key: string
  label: Parameters<typeof t>[0]
  isShown: (partner: PartnerChannelRecord) => boolean
  content: Component
  /** What it needs besides the partner's record, laid over it. */
  load?: (id: Id) => Promise<Answer<Partial<PartnerChannelRecord>>>
}

const all: DetailTab[] = [
  {
    key: 'performance',
    label: 'PUBLISHER_DETAIL_PERFORMANCE',
    isShown: () => true,
    content: lazy(() => import('./PerformanceTab.vue')),
    load: getPerformance,
  },
  {
    key: 'application',
    label: 'COMPONENT_PUBLISHER_MODAL_KEY8',
    isShown: ({ relationship_status, apply_info }) =>
      relationship_status === 'new_partners' && Boolean(apply_info),
    content: lazy(() => import('./PartnerApprovalPanel.vue')),
  },
]

export const tabsOf = (partner: PartnerChannelRecord) => all.filter(({ isShown }) => isShown(partner))
