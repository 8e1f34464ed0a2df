import type { Amount } from '@/core/format'
import type { Figures, Opportunity, Period, ReportKind, Reports, Worded, Words } from '../report/records'

export type PriorityAction = Worded<'action' | 'title'> &
  Words<'action' | 'title' | 'source' | 'impact' | 'urgency'> & { rank?: Amount }
type Driver = string | Worded<'text' | 'factor'>
export type Forecast = Worded<'period_label'> &
  Words<'period_label' | 'trend'> &
  Figures<'range_low' | 'range_high'> & { drivers?: Driver[]; factors?: Driver[] }

export interface GrowthAiReport {
  executive_summary?: Worded<'summary' | 'text'> & { status?: string; period?: Period }
  cross_dimensional_insights?: (string | Worded<'insight' | 'text'>)[]
  priority_actions?: PriorityAction[]
  growth_opportunities?: Opportunity[]
  billing_forecast?: Forecast
}

export interface AiGrowthDashboard {
  ready?: boolean
  /** The kinds of report that aren't there yet. */
  missing?: string[]
  sub_reports?: { [Kind in ReportKind]?: Partial<Reports[Kind]> }
  ops_quick_look?: Figures<
    | 'unread_messages'
    | 'pending_partners'
    | 'expiring_coupons'
    | 'campaigns_running'
    | 'campaigns_expiring_7d'
  >
  billing_data?: Figures<'pending_amount' | 'pending_count'> & {
    last_payment?: { amount?: Amount; date?: string } | null
    in_flight?: Figures<'amount' | 'count'> | null
  }
  growth_report?: { updated_at?: number; ai_report?: GrowthAiReport } | null
  generating?: boolean
  expired?: boolean
  generation_failed?: boolean
}
