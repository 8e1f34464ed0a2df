/*
 * Reads the account's usage and limits and saves its contact details. For both kinds of address
 * `isBilling` picks only the action, so the caller has to pass fields already named to match, as
 * addressFields names them.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import { post, userAction } from '@/brand/merchant'

export const fetchUsage = () =>
  ApiClient.get<Partial<Record<'sub_account' | 'message', { usage?: Id; limit?: Id }>> | null>(
    '/a/user/account_usage',
  )

export const updateContactEmail = (contact_email: string) =>
  post('/a/user/update_contact_email', { contact_email })

export const updateAddress = (isBilling: boolean, fields: object) =>
  post(userAction(isBilling ? 'updateBillingAddress' : 'updateAddress'), fields)
