/*
 * Requests for two kinds of users: sub-accounts, whose paths come from `userAction`, and the users
 * of a business group. Changes to sub-accounts share `change` and so one text for a refusal, while
 * those to group users call `post` without one.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { PermissionNode } from '@/shared/selectors/permissions'
import { post, userAction } from '@/brand/merchant'
import { t } from './texts'

export interface SubAccountRecord {
  uid: Id
  truename: string
  uname: string
  createtime: string
}

const change = (action: string, body: object) => post(userAction(action), body, { refused: t('USERS_ERROR') })

export const listSubAccounts = (role: number) =>
  ApiClient.get<SubAccountRecord[]>(userAction('subAccounts'), { params: { role } })
export const createSubAccount = (
  account: Record<'truename' | 'uname' | 'password' | 'confirmPassword', string> & { role: number | null },
) => change('createSubAccount', account)
export const modifySubAccountPassword = (fields: { id: Id; password: string; repassword: string }) =>
  change('modifySubAccountPassword', fields)
export const deleteSubAccount = (id: Id) => change('deleteSubAccount', { id })

export interface GroupUserRecord {
  uid: Id
  nickname: string
  uname: string
  /** By merchant id. */
  scopes?: Record<string, { sitename: string; has_full_permission: boolean; scopes?: string[] }>
}

const group = (action: string) => `/a/business_group/${action}`

export const listGroupUsers = () =>
  ApiClient.get<{ list: GroupUserRecord[]; add_sub_account: Flag }>(group('user_list'))
/**
 * The answer is the tree that `mid2scopes` in access.ts needs to add the groups to the chosen
 * scopes.
 */
export const listScopes = () => ApiClient.get<PermissionNode[]>(group('user_permission_setting'))

/**
 * Rights go out in another form than they come in: a plain list of scopes per merchant id, where
 * `GroupUserRecord` has an object with the list inside.
 */
type Access = { nickname: string; mid2scopes: Record<string, string[]> }
export const addGroupUser = (user: Access & { uname: string; password: string }) =>
  post(group('add_user'), user)
/**
 * The password may be left out, so names and rights can be changed without one. The user is found
 * by `uid`.
 */
export const updateGroupUser = (user: Access & { uid: Id; password?: string }) =>
  post(group('update_user'), user)
export const deleteGroupUser = (uid: Id) => post(group('delete_user'), { uid })
