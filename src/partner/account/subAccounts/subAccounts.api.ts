/*
 * Reads, saves and deletes sub-accounts through addresses that differ only in the action's name.
 * The calls that change something pass the `guarded` options; listing doesn't.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface SubAccount {
  id: Id
  uname: string
  email: string
  /** 1 once the address is confirmed. */
  email_check: Id
  permissions?: string[] | null
}

/**
 * The repeated password goes out twice on saving, as `confirm_password` and as
 * `password_confirmation`.
 */
export interface SubAccountFields extends Record<
  'username' | 'email' | 'password' | 'confirm_password',
  string
> {
  permissions: string[]
}

const action = (name: string) => `/api_admin.php?a=sub_account/${name}`
const guarded = { needsTfaCode: true }

export const listSubAccounts = () => ApiClient.get<{ data: SubAccount[] }>(action('list'))

/** Without an id it is a new one. */
export const saveSubAccount = (fields: SubAccountFields, id?: Id) =>
  ApiClient.post(
    action(id ? 'edit' : 'create'),
    { ...fields, password_confirmation: fields.confirm_password, id },
    guarded,
  )

export const deleteSubAccount = (id: Id) => ApiClient.post(action('delete'), { id }, guarded)
