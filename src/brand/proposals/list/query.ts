import type { Sort } from '@/shared/reports/table'
import type { SelectOption } from '@/shared/selectors/options'
import type { ProposalQuery } from '../proposals.api'
import { sortFields } from './columns'

export interface Filters {
  keyword: string
  needsAttention: boolean
  statuses: string[]
  collaborations: string[]
  /** Whole options, so that they keep their names while others are searched for. */
  partners: SelectOption[]
}

const oneOrList = <Value>(values: Value[]) => (values.length === 1 ? values[0] : values)

export const listParams = (filters: Filters, sort?: Sort): ProposalQuery => ({
  collaboration_type: 'RateCard',
  search_word: filters.keyword,
  need_attention: filters.needsAttention ? 1 : undefined,
  status: filters.statuses,
  collaboration_name: oneOrList(filters.collaborations),
  partner_uid: oneOrList(filters.partners.map(({ value }) => value)),
  sort: sort && sortFields[sort.key],
  sort_by: sort?.order,
})
