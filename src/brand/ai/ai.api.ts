/*
 * Requests for the AI reports and the growth dashboard. `page_type` picks the report and must be
 * the same in `generateReport` and `fetchReport`, since the first only asks for a report and the
 * second reads its state.
 */
import { ApiClient } from '@/core/api'
import type { AiGrowthDashboard } from './growth/records'
import type { AiCenterReport } from './report/records'

export interface AiCenterReportState<Report = Partial<AiCenterReport>> {
  current_report?: Report | null
  generating?: boolean
  expired?: boolean
  generation_failed?: boolean
  /** These three come with the GEO report only. */
  status?: string | null
  can_refresh?: boolean
  generation_error?: string | null
  /** Counted when asked, not kept with the report. */
  catalog_on_sale_count?: number | null
}

/**
 * The caller chooses `Report` to suit the page type; nothing checks the data against it at run
 * time.
 */
export const fetchReport = <Report>(page_type: string) =>
  ApiClient.get<AiCenterReportState<Report>>('/a/ai_center/report', { params: { page_type } })

export const generateReport = (page_type: string) =>
  ApiClient.post('/a/ai_center/generate_report', { page_type })

export const fetchDashboard = () => ApiClient.get<AiGrowthDashboard>('/a/ai_center/dashboard')
