/*
 * Reads which mails a partner receives and switches them one at a time.
 */
import { ApiClient } from '@/core/api'
import type { Flag } from '@/core/session/records'

export type MailKind = 'receive_merchant_status_update' | 'receive_merchant_invitation' | 'receive_marketing'
export type EmailNotificationSettings = Partial<Record<MailKind, Flag>>

export const getMailSettings = () => ApiClient.get<EmailNotificationSettings>('/a/user/notification_settings')
/**
 * The kind itself is the field's name, as in `{ receive_marketing: '0' }`.
 */
export const switchMail = (kind: MailKind, isOn: boolean) =>
  ApiClient.post('/a/user/update_notification_settings', { [kind]: isOn ? '1' : '0' })
