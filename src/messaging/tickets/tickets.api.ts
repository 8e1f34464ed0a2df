/*
 * Describes tickets and their replies, and sends the requests that list, read, open and answer
 * them. A ticket and a reply share `TicketText`, so both can be shown by the same code.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export type TicketStatus = 'OPEN' | 'PROCESS' | 'CLOSED'

export interface TicketAttachment {
  name: string
  url: string
}

/** `content` is HTML; `attachments` is a JSON list of `TicketAttachment`, or empty. */
export interface TicketText {
  id: Id
  created_time: Id
  content?: string
  attachments?: string | null
}

export interface Ticket extends TicketText {
  subject: string
  /** Its category, 1 to 4. */
  type: Id
  status: TicketStatus
  updated_time: Id
  userflag?: string
  closed_time?: Id
  cc_emails?: string
}

export interface TicketReply extends TicketText {
  /** 0 is the support team. */
  userid: Id
  op_name?: string
  op_uname?: string
}

/**
 * Files go out as a list, whereas a ticket read back carries them as JSON text. The field
 * `cc_mails` is called `cc_emails` there.
 */
interface NewTicket {
  subject: string
  type: number
  content: string
  site_id?: Id
  cc_mails: string
  files: TicketAttachment[]
}

/**
 * `ticket('list')` gives `/api_admin.php?a=ticket/list`.
 */
const ticket = (action: string) => `/api_admin.php?a=ticket/${action}`

/**
 * `list` may be absent from the answer, so callers need a fallback.
 */
export const listTickets = (params: { created_time?: number; id?: string; status: string }) =>
  ApiClient.get<{ list?: Ticket[]; uname: string; userType: string }>(ticket('list'), { params })
export const getIdentity = () =>
  ApiClient.get<{ type: string; sites?: { id: Id; title: string; medium_id: string }[] }>(ticket('identity'))
export const submitTicket = (body: NewTicket) => ApiClient.post(ticket('submit'), body)
export const getTicket = (id: string) =>
  ApiClient.get<{ detail: { ticket: Ticket; replies?: TicketReply[] } }>(ticket('detail'), { params: { id } })
/**
 * The answer is typed as the new reply, so it can be shown without reading the ticket again.
 */
export const replyToTicket = (id: Id, content: string, files: TicketAttachment[]) =>
  ApiClient.post<TicketReply>(ticket('reply'), { id, content, files })
