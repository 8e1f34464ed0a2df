/*
 * Requests for a brand's mail: the switches of its email notifications, its mailbox and a test
 * mail. Reads go through `ApiClient` and writes through `post`. The stored mailbox comes without
 * its password, so `fieldsOf` in mailbox.ts builds the form's fields from it, and `saveMailbox`
 * sends such fields back whole.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import { post } from '@/brand/merchant'
import { t } from './texts'

export type Notifications = Record<'apply_verify' | 'auto_approve' | 'custom_message', Id>

export const fetchNotifications = () => ApiClient.get<Notifications>('/a/user/email_notification')
/**
 * The kind is itself the name of the field, so one call changes one switch: turning `auto_approve`
 * off sends { auto_approve: '0' }.
 */
export const updateNotification = (kind: keyof Notifications, isOn: boolean) =>
  post('/a/user/update_email_notification', { [kind]: isOn ? '1' : '0' })

export type MailboxFields = Record<
  | 'email_provider'
  | 'email'
  | 'display_name'
  | 'username'
  | 'password'
  | `${'smtp' | 'imap'}_${'server' | 'port'}`,
  string
>
export interface Connection {
  connection_status?: Id
  connection_error?: string
}
/** Of the password only its length comes. */
export type Mailbox = Partial<Omit<MailboxFields, 'password'>> &
  Connection & { id?: Id; password_length?: Id }

export const fetchMailbox = () =>
  // The card, its editor and the check each wait for their own answer.
  ApiClient.get<{ email_config?: Mailbox | null }>('/a/user/email_config', { skipPending: true })
export const saveMailbox = (fields: MailboxFields & { id?: Id }) =>
  post<Connection>('/a/user/save_email_config', fields, { unanswered: t('FAILED') })
export const sendTestMail = (mail: { subject: string; content: string }) =>
  post('/a/user/test_send_email', mail, { refused: t('FAILED'), unanswered: t('FAILED') })
