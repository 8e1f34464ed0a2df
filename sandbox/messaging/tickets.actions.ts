/*
 * Lets brands and partners open support tickets, list them, read them and reply. Reading and
 * replying go through asked, which searches only what ticketsOf gives, so the owner check and the
 * scope check hold there too. Submitting does not use that path and checks for itself. Tickets and
 * replies take their text and attachments from written, which refuses an empty text.
 */
import type { getIdentity, getTicket, listTickets, replyToTicket } from '@/messaging/tickets/tickets.api'
import { type MemberCall, actions, both, channels, checkScope, now, refuse } from '~sandbox/core'
import { ownerOf } from '~sandbox/world/messaging/notices.records'
import { supportReply, tickets } from './tickets.records'

function ticketsOf(call: MemberCall) {
  // A call that carries a brand needs this scope; a partner's call is limited by the owner filter
  // alone.
  if ('brand' in call) checkScope(call, 'view_tickets_menu')
  return call.world.get(tickets).filter(({ owner }) => owner === ownerOf(call))
}
const asked = (call: MemberCall) =>
  ticketsOf(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'You have no ticket with this number')

const kindOf = (call: MemberCall) => ('brand' in call ? 'MERCHANT' : call.partner.kind.toUpperCase())
/**
 * Kinds other than PUBLISHER get an empty list, even if channels are stored under their uid.
 */
const sitesOf = (call: MemberCall) =>
  kindOf(call) === 'PUBLISHER' ? call.world.get(channels).filter(({ uid }) => uid === call.me.uid) : []

const written = ({ input }: MemberCall) => ({
  created_time: now(),
  content: input.text('content') || refuse(1, 'The text is empty'),
  attachments: input.list('files').length ? JSON.stringify(input.raw('files')) : '',
})

export default actions({
  'ticket/list': both<typeof listTickets>((call) => {
    const { input } = call
    // A day of 0 turns the date filter off. Otherwise it is the first second of a span of 86400:
    // 1000 keeps tickets created from 1000 to 87399.
    const day = input.number('created_time')
    const list = ticketsOf(call)
      .filter(({ id, status }) => input.allows('id', id) && input.allows('status', status))
      .filter(({ created_time }) => !day || (created_time >= day && created_time < day + 86_400))
    return { list, uname: call.me.uname, userType: kindOf(call) }
  }),

  'ticket/identity': both<typeof getIdentity>((call) => ({
    type: kindOf(call),
    sites: sitesOf(call).map(({ id, title }) => ({
      id,
      title,
      medium_id: `QX${String(id).padStart(8, '0')}`,
    })),
  })),

  'ticket/submit': both((call) => {
    const { world, input } = call
    if ('brand' in call) checkScope(call, 'view_tickets_menu')
    const site = sitesOf(call).find(({ id }) => id === input.number('site_id'))
    // Other kinds have no sites to choose from, so for them a missing site is normal and userflag
    // stays undefined.
    if (!site && kindOf(call) === 'PUBLISHER') refuse(1, 'Choose one of your channels')
    if (!input.text('subject') || ![1, 2, 3, 4].includes(input.number('type')))
      refuse(1, 'A ticket needs a subject and a category')
    // The arguments are built before unshift runs, so an empty text refuses without leaving a
    // ticket behind. New tickets go to the front of the list.
    world.get(tickets).unshift({
      ...written(call),
      id: world.newId(),
      owner: ownerOf(call),
      subject: input.text('subject'),
      type: input.number('type'),
      status: 'PROCESS',
      updated_time: now(),
      userflag: site?.title,
      cc_emails: input.text('cc_mails'),
      replies: [supportReply(world.newId(), now())],
    })
  }),

  'ticket/detail': both<typeof getTicket>((call) => {
    const { replies, ...ticket } = asked(call)
    return { detail: { ticket, replies } }
  }),

  'ticket/reply': both<typeof replyToTicket>((call) => {
    const ticket = asked(call)
    const reply = {
      ...written(call),
      id: call.world.newId(),
      userid: call.me.uid,
      op_name: '',
      op_uname: call.me.uname,
    }
    // The same object is stored and returned, and its created_time becomes the ticket's
    // updated_time, so the two agree.
    ticket.replies.push(reply)
    ticket.updated_time = reply.created_time
    return reply
  }),
})
