/*
 * Reads a directory of providers in two steps: a GET brings the groups, each with a list of its
 * own, and a POST brings one group's providers page by page, at most fifteen at a time.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface EcosystemProvider {
  id: Id
  title: string
  logo: string
  intro: string
  url: string
}

export interface EcosystemGroup {
  id: Id
  name: string
  count: number
  /** Those for the overview. */
  list: EcosystemProvider[]
}

export const listGroups = () => ApiClient.get<EcosystemGroup[]>('/a/tools/matrix_list')

export const listProviders = (group_id: Id, page_num: number) =>
  ApiClient.post<{ data: EcosystemProvider[]; total_page: number }>('/a/tools/matrix_detail', {
    group_id,
    page_num,
    page_size: 15,
  })
