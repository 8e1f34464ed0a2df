import type { Connection, Mailbox, MailboxFields } from './mail.api'

export const mapConnectionStatus = (of?: Connection | null) =>
  (['Disconnected', 'Connecting', 'Active', 'Failed'] as const)[Number(of?.connection_status)] ??
  'Disconnected'

export const google = {
  smtp_server: 'smtp.gmail.com',
  smtp_port: '465',
  imap_server: 'imap.gmail.com',
  imap_port: '993',
}

/** The stored password stands as stars; sent back so, it is kept. */
export const fieldsOf = (stored?: Mailbox | null): MailboxFields => ({
  email_provider: stored?.email_provider || 'google',
  email: stored?.email ?? '',
  display_name: stored?.display_name ?? '',
  username: stored?.username ?? '',
  password: '*'.repeat(Math.max(0, Number.parseInt(String(stored?.password_length), 10) || 0)),
  smtp_server: stored?.smtp_server || google.smtp_server,
  smtp_port: String(stored?.smtp_port || google.smtp_port),
  imap_server: stored?.imap_server || google.imap_server,
  imap_port: String(stored?.imap_port || google.imap_port),
})

/** What the first edit brought: the stars before and after it are the mask's. */
export function withoutMask(mask: string, edited: string) {
  const rest = edited.replace(new RegExp(`^\\*{0,${mask.length}}`), '')
  const left = mask.length - (edited.length - rest.length)
  return rest.replace(new RegExp(`\\*{0,${left}}$`), '')
}
