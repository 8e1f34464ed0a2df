/*
 * Reads and saves the partner's company details. The ids in `country` and `legal_entity_type` are
 * turned into names with the two lists that come in the same answer.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface Company extends Record<
  'title' | 'city' | 'province' | 'zipcode' | 'address' | 'address2',
  string | null
> {
  legal_entity_type: Id | null
  country: Id | null
}

/** The two lists are names by id. */
export const getCompanyInfo = () =>
  ApiClient.get<{
    country: Record<string, string>
    /**
     * Spelled `entry` here, but `entity` in the company's own field.
     */
    legal_entry_type: Record<string, string>
    company: Partial<Company> | null
  }>('/api_admin.php?a=user/company_info')

export const saveCompany = (fields: object) =>
  ApiClient.post('/api_admin.php?a=user/save_company_detail', fields)
