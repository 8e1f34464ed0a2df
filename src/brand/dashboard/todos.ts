import { CircleDollarSign, FileText, Plug, TriangleAlert, Users } from '@lucide/vue'
import type { Component } from 'vue'
import type { PageName } from '@/core/pages/pageNames'
import type { PageRequest } from '@/shared/global/brandPages'
import type { TodoItem } from './dashboard.api'

interface Todo {
  icon: Component
  /** The programme stands still, or soon will. */
  isUrgent?: boolean
  page: Pick<PageRequest, 'name' | 'scope' | 'query'>
  isOfCampaign?: boolean
}

/**
 * `more` is spread last, so a `page` in it replaces the default whole; that is why
 * unpaid_prepayments repeats name and scope beside its query.
 */
const billing = (more?: Partial<Todo>): Todo => ({
  icon: CircleDollarSign,
  page: { name: 'billing', scope: 'view_payments_menu' },
  ...more,
})
const urgent = billing({ icon: TriangleAlert, isUrgent: true })
const campaign = (name: PageName, icon: Component): Todo => ({
  icon,
  page: { name, scope: 'view_influencer_campaign' },
  isOfCampaign: true,
})

const todos: Record<string, Todo> = {
  integration_setup: { icon: Plug, page: { name: 'program-settings', scope: 'view_program_settings' } },
  initial_deposit: billing(),
  suspended: urgent,
  overdue: urgent,
  low_balance: urgent,
  unpaid_payments: billing(),
  unpaid_prepayments: billing({
    page: { name: 'billing', scope: 'view_payments_menu', query: { type: '2' } },
  }),
  pending_partners: {
    icon: Users,
    page: { name: 'my_partners_influencer', scope: 'view_partners_menu', query: { tab: 'new_partners' } },
  },
  proposal_posted: campaign('campaign_proposals', FileText),
  proposal_applied: campaign('campaign_proposals', FileText),
  draft_awaiting: campaign('campaign_contents', FileText),
  proposal_not_tracking_code: campaign('campaign_fulfillment', CircleDollarSign),
}

/** How an item looks and where it is done; one that isn't known leads nowhere. */
export function todoOf({ type, campaign_id }: TodoItem) {
  // A type without an entry gives `{}`: the icon falls back to FileText, isUrgent to false, and
  // page stays undefined.
  const { icon = FileText, isUrgent = false, page, isOfCampaign } = todos[type] ?? {}
  const params = isOfCampaign ? { id: String(campaign_id) } : undefined
  return { icon, isUrgent, page: page && ({ ...page, params } as PageRequest) }
}
