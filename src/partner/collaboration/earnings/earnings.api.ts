/*
 * Sends the two campaign earnings requests: a GET for the totals and a POST whose body is the
 * filter with its page.
 */
import { ApiClient } from '@/core/api'
import type { EarningsOverview, EarningsPage, EarningsQuery } from './earnings'

export const getCampaignEarnings = () =>
  ApiClient.get<EarningsOverview>('/api_admin.php?a=campaign/earnings_overview')
export const listCampaignEarnings = (query: EarningsQuery) =>
  ApiClient.post<EarningsPage>('/a/campaign/my_earnings', query)
