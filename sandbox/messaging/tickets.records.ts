/*
 * Holds the sample support tickets, and builds the automatic answer that they share with newly
 * submitted ones. Each sample is made once for a brand and once for a partner, with ids and times
 * worked out from its position. The owner texts must equal what ownerOf gives for a caller, or
 * nobody would see the tickets.
 */
import type { Ticket, TicketReply, TicketStatus } from '@/messaging/tickets/tickets.api'
import { daysAgo, records } from '~sandbox/core'
import { samplePdf } from '~sandbox/world/messaging/documents'

export type OwnTicket = Ticket & { owner: string; created_time: number; replies: TicketReply[] }

export const supportReply = (id: number, created_time: number): TicketReply => ({
  id,
  userid: 0,
  op_name: '',
  op_uname: 'Support',
  created_time,
  content: '<p>Thank you for writing. We are looking into it, and will answer here.</p>',
  attachments: '',
})

const samples: [status: TicketStatus, subject: string][] = [
  ['OPEN', 'An order of last week is missing from the report'],
  ['PROCESS', 'Clicks are counted twice on one page'],
  ['CLOSED', 'Which bank details do you need?'],
  ['CLOSED', 'Moving our account to another company'],
]

export const tickets = records('supportTickets', () =>
  ['brand 11842', 'partner 18224'].flatMap((owner, whose) =>
    samples.map(([status, subject], nth): OwnTicket => {
      // Ids fall as tickets get older: the brand's run from 4104 down to 4101 and the partner's
      // from 4204 down to 4201.
      const id = 4100 + whose * 100 + samples.length - nth
      // The four samples are 3, 14, 25 and 36 days old.
      const created_time = daysAgo(3 + nth * 11).unix()
      const files = JSON.stringify([{ name: 'orders.pdf', url: samplePdf('orders.pdf') }])
      const own = {
        id: id * 10 + 1,
        userid: 1,
        op_name: whose ? 'Ida Brandt' : 'Nora Lindqvist',
        created_time: created_time + 7200,
        content: '<p>Here is the list.</p>',
        attachments: files,
      }
      // The newest ticket has no replies, so its updated_time falls back to created_time. The
      // others are answered after one and two hours, in that order, because the last reply sets
      // updated_time. Ticket 4103 gets the replies 41030 and 41031.
      const replies = nth ? [supportReply(id * 10, created_time + 3600), own] : []
      return {
        id,
        owner,
        subject,
        status,
        type: [3, 2, 4, 1][nth]!,
        created_time,
        updated_time: replies.at(-1)?.created_time ?? created_time,
        closed_time: status === 'CLOSED' ? created_time + 7200 : 0,
        userflag: whose ? 'The Slow Kitchen' : '',
        cc_emails: nth ? '' : 'books@example.com;office@example.com',
        content: `<p>Hello,</p><p>please have a look at this: <b>${subject}</b></p>`,
        // The oldest one's list was cut off when it was stored.
        attachments: nth === 3 ? files.slice(0, 20) : files,
        replies,
      }
    }),
  ),
)
