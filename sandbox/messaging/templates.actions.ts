/*
 * Hands out mail templates and keeps a partner's quick replies, where listing, editing and
 * deleting all start from own, so that another uid's template counts as missing.
 */
import type { listMailTemplates, listTemplates } from '@/messaging/chat/chat.api'
import { type PartnerCall, actions, partner, refuse } from '~sandbox/core'
import { keeper, quickReplies, templatesOf } from '~sandbox/world/messaging/templates.records'

const own = ({ world, me }: PartnerCall) => world.get(quickReplies).filter(({ uid }) => uid === me.uid)
const asked = (call: PartnerCall) =>
  own(call).find(({ id }) => id === call.input.number('id')) ?? refuse(1, 'This template does not exist')

export default actions({
  'newsletter/all_template': keeper<typeof listMailTemplates>(templatesOf),

  'chat/template_list': partner<typeof listTemplates>(own),
  'chat/template_save': partner((call) => {
    const { world, me, input } = call
    const written = { title: input.text('title'), content: input.text('content') }
    if (!written.title || !written.content) refuse(1, 'A template needs a title and a text')
    // An id means an edit, which overwrites title and content and leaves id and uid as they are.
    if (input.has('id')) Object.assign(asked(call), written)
    else world.get(quickReplies).push({ id: world.newId(), uid: me.uid, ...written })
  }),
  'chat/template_delete': partner((call) => {
    const all = call.world.get(quickReplies)
    // asked refuses when nothing matches, so indexOf cannot give -1 here, with which splice would
    // remove the last template of the whole store.
    all.splice(all.indexOf(asked(call)), 1)
  }),
})
