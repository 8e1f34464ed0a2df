/*
 * Keeps each brand's notification switches and mailbox, and acts out the connecting of a mailbox.
 * A save resets the `asked` count, the reads that follow move the state from pending to connected
 * or refused, and a test mail goes out only for a mailbox whose password is accepted.
 */
import type {
  MailboxFields,
  fetchMailbox,
  fetchNotifications,
  saveMailbox,
} from '@/brand/account/mail/mail.api'
import { actions, brand, checkScope, records, refuse, type BrandCall } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'

/** By brand; `asked` counts how often the state was read since the save. */
const mailboxes = records('mailboxes', () => new Map<number, MailboxFields & { asked: number }>())
/**
 * Saving this password makes the connection fail, which gives a way to see the error state.
 */
const REFUSED_PASSWORD = 'wrong'

/**
 * Starts with `asked` at 1, so a mailbox that was there from the start never shows as pending.
 */
const sampleMailbox = (email: string, display_name: string) => ({
  email_provider: 'other',
  email,
  display_name,
  username: email,
  password: 'Sample123',
  smtp_server: 'mail.example',
  smtp_port: '465',
  imap_server: 'mail.example',
  imap_port: '993',
  asked: 1,
})

/**
 * Checks the scope, then fills in a sample on first use if the settings name an address. Without
 * an address or a saved mailbox the result is undefined.
 */
function mailboxOf(call: BrandCall) {
  checkScope(call, 'view_email_settings')
  const all = call.world.get(mailboxes)
  const email = settingsOf(call.world, call.brand).mailbox
  if (email && !all.has(call.brand.id)) all.set(call.brand.id, sampleMailbox(email, call.brand.sitename))
  return all.get(call.brand.id)
}

/**
 * Returns the settings' own object, which the update writes into.
 */
function switchesOf(call: BrandCall) {
  checkScope(call, 'view_email_settings')
  return settingsOf(call.world, call.brand).notifications
}

export default actions({
  'user/email_notification': brand<typeof fetchNotifications>(switchesOf),
  'user/update_email_notification': brand((call) => void Object.assign(switchesOf(call), call.input.fields)),

  'user/email_config': brand<typeof fetchMailbox>((call) => {
    const mailbox = mailboxOf(call)
    if (!mailbox) return {}
    // Takes `asked` before it is raised: the first read after a save sees 0 and gives status 1,
    // the next sees 1 and gives 2 or 3. The password stays out of the answer; only its length is
    // told.
    const { password, asked, ...fields } = mailbox
    mailbox.asked++
    const connection_status = !asked ? 1 : password === REFUSED_PASSWORD ? 3 : 2
    return {
      email_config: {
        ...fields,
        id: call.brand.id,
        password_length: password.length,
        connection_status,
        connection_error: connection_status === 3 ? 'The server refused the password' : '',
      },
    }
  }),

  'user/save_email_config': brand<typeof saveMailbox>((call) => {
    const former = mailboxOf(call)?.password ?? ''
    const fields = call.input.fields as MailboxFields
    // A password of as many stars as the former one has characters means unchanged: nine stars
    // keep 'Sample123'.
    const password = fields.password === '*'.repeat(former.length) ? former : fields.password
    call.world.get(mailboxes).set(call.brand.id, { ...fields, password, asked: 0 })
    // A refused password clears the address in the settings, but the mailbox stays in the map, so
    // later reads can report the error.
    settingsOf(call.world, call.brand).mailbox = password === REFUSED_PASSWORD ? undefined : fields.email
    return { connection_status: 1 }
  }),

  'user/test_send_email': brand((call) => {
    const mailbox = mailboxOf(call)
    if (!mailbox || mailbox.password === REFUSED_PASSWORD) refuse(1, 'Your mailbox is not connected')
    call.world.mail(mailbox.email, { subject: call.input.text('subject'), body: call.input.text('content') })
  }),
})
