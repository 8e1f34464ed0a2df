/*
 * Reads an invite link together with the invited users, whose list may be absent.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface Invited {
  createtime: Id
  uname: string
}

export const getReferFriends = () =>
  ApiClient.get<{ inviteUrl: string; inviteList?: Invited[] }>('/api_admin.php?a=user/refer_friends')
