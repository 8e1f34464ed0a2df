/*
 * Requests that list, save and delete groups of partners and move partners between them, all
 * through one endpoint that tells them apart by action.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface PartnerGroup {
  id: Id
  name: string
  desc?: string
  is_default: Flag
}

const medium = (action: string) => `/api_admin.php?a=medium/${action}`

export const listGroups = () => ApiClient.get<PartnerGroup[]>(medium('group_list'))
/**
 * A group with an id is edited; without one, or with an id of 0, it is added.
 */
export const saveGroup = (group: { id?: Id; name: string; desc: string }) =>
  ApiClient.post(medium(group.id ? 'edit_group' : 'add_group'), group)
export const deleteGroup = (id: Id) => ApiClient.post(medium('del_group'), { id })
export const moveToGroup = (whom: { site_ids: Id | Id[] } | { user_ids: Id | Id[] }, group_id: Id) =>
  ApiClient.post(medium('update_user_group'), { ...whom, group_id })
