/*
 * Answers the message centre of a brand and the announcements for partners. A brand's list is put
 * together on each call from two sources, the applications of partners and certain account
 * notices, which are brought into one shape, sorted by time and then cut into pages. Names are
 * looked up only for the senders on the page, by the channel code that `codeOf` writes into each
 * message.
 */
import type { Announcements, BrandMessages, MessageEntry } from '@/messaging/notices/notices.api'
import { type BrandCall, actions, brand, channels, page, partner, partners, relations } from '~sandbox/core'
import { announcements } from '~sandbox/world/messaging/announcements'
import { noticesOf } from '~sandbox/world/messaging/notices.records'

/**
 * Pads to eight digits: channel 12 becomes QX00000012. The same function must write and match the
 * codes.
 */
const codeOf = (channel: number) => `QX${String(channel).padStart(8, '0')}`
const answers = {
  adopt: 'Welcome to our programme.',
  terminated: 'Welcome to our programme.',
  refuse: 'Thank you, but not this time.',
}

function applications({ world, brand }: BrandCall): BrandMessages['data'] {
  // Partners whom the brand invited itself did not apply, so they are left out.
  const own = world.get(relations).filter((one) => one.brand === brand.id && !one.invited)
  return own.map(({ channel, status, message, updated }) => {
    const from: MessageEntry = {
      id: channel + 500_000,
      from_type: 'site',
      from_id: codeOf(channel),
      created_time: updated,
      content: message,
      operate_type: 'apply_merchant',
      can_operate: status === 'verifing',
      operate_result: status === 'verifing' ? '' : status,
    }
    // An open application has no reply yet. Past this line the status is one of the keys of
    // `answers`, which the lookup below depends on.
    if (status === 'verifing') return { from }
    return {
      from,
      reply: {
        ...from,
        from_type: 'user',
        from_id: String(brand.m_id),
        content: answers[status],
        operate_type: '',
      },
    }
  })
}

const accountNotices = (call: BrandCall): BrandMessages['data'] =>
  noticesOf(call).flatMap(({ id, notice_type, msg_type, created_time, content }) => {
    const types: Record<string, string> = {
      payment_reminder: 'merchant_balance_low',
      financial_operations_suspended: 'merchant_balance_suspended',
    }
    // A notice with a `msg_type` counts as an automatic failure whatever its type; otherwise only
    // the two types above have a counterpart.
    const operate_type = msg_type ? 'merchant_automatic_fail' : types[notice_type]
    // Drops notices without a counterpart, and of the rest keeps only ids divisible by four: 8 is
    // listed, 9 is not.
    if (!operate_type || id % 4) return []
    return {
      from: {
        id,
        from_type: 'admin' as const,
        from_id: '0',
        created_time: Date.parse(created_time) / 1000,
        content,
        operate_type,
      },
    }
  })

export default actions({
  'message/list': brand<BrandMessages>((call) => {
    const all = [...applications(call), ...accountNotices(call)]
    // Newest first, and before paging, so that both sources mix across the pages. The notices'
    // times were turned into seconds for this comparison.
    all.sort((one, other) => Number(other.from.created_time) - Number(one.from.created_time))
    const listed = page(all, call.input)
    // Account notices come from "0", which matches no channel code, so they add no sender.
    const senders = call.world
      .get(channels)
      .filter(({ id }) => listed.data.some(({ from }) => from.from_id === codeOf(id)))
    // Here an influencer is 0 and anyone else 1, unlike the '2' and '1' of the chat.
    const named = senders.map(({ id, uid, title }) => {
      const { kind, name } = call.world.get(partners).find((one) => one.uid === uid)!
      return [codeOf(id), { atype: kind === 'influencer' ? 0 : 1, nickname: name, title }]
    })
    return { ...listed, mediumid2info: Object.fromEntries(named), uid2info: {} }
  }),

  'dashboard/notice_list': partner<Announcements>(({ input }) => {
    // Id and type must both match. If none does, `notice` is undefined and not a refusal.
    if (input.has('id'))
      return {
        notice: announcements().find(
          ({ n_id, type }) => n_id === input.number('id') && type === input.number('type'),
        ),
      }
    // The count returned is that of all hits, not of the page.
    const { data, total_size } = page(
      announcements().filter(({ title }) => input.finds('q', title)),
      input,
      input.number('perpage', 10),
    )
    return { res_notice: data, count: total_size }
  }),
})
