/*
 * Lets a brand write newsletters to its partners: search recipients, save, test, list, delete and
 * see who is addressed. Letters of all brands share one list, and `own` narrows it to the
 * caller's. A letter keeps whom it is meant for as named recipients, a tag for a whole set and the
 * people left out; `addressees` turns these into people when needed. It waits while `sentTo` is
 * missing, and can be edited only until then. Every handler goes through `writer`, which ties it
 * to one scope.
 */
import { orderBy, pull } from 'es-toolkit'
import type {
  SentNewsletter,
  Tag,
  listAddressed,
  searchNewsletters,
  searchRecipients,
} from '@/messaging/newsletters/newsletters.api'
import { type BrandCall, actions, now, page, refuse } from '~sandbox/core'
import { settingsOf } from '~sandbox/world/account/settings.records'
import { withScope } from '~sandbox/world/creatives/allowed'
import {
  type Draft,
  type Named,
  addressees,
  bodyOf,
  letters,
  send,
  sendInTime,
} from '~sandbox/world/messaging/newsletters/letters.records'
import { type Audience, audienceOf, personRow } from '~sandbox/world/messaging/newsletters/people'

const writer = withScope('view_news_letters_menu')
const audienceIn = ({ world, brand }: BrandCall) => audienceOf(world, brand.id)
const own = ({ world, brand }: BrandCall) => world.get(letters).filter((one) => one.brand === brand.id)
/**
 * Another brand's id gets the same refusal as an unknown one. The second parameter is for callers
 * with several ids.
 */
const asked = (call: BrandCall, id = call.input.number('id')) =>
  own(call).find((one) => one.id === id) ?? refuse(1, 'This newsletter does not exist')

function tagOf({ input }: BrandCall, { sets }: Audience) {
  const tag = input.text('tag_type', 'all')
  return tag in sets ? (tag as Tag) : refuse(1, 'There is no such set of partners')
}

/**
 * Checks what a saved and a test letter have in common, so a test fails for the same reasons. An
 * undefined mailbox means that the letter does not go through the brand's own mail.
 */
function written({ world, brand, input }: BrandCall) {
  if (brand.program_status < 1) refuse(1, 'Your programme is switched off')
  return {
    subject: input.text('subject') || refuse(1, 'The subject is missing'),
    content: input.text('content') || refuse(1, 'The text is missing'),
    mailbox: input.flag('send_via_brand_email')
      ? settingsOf(world, brand).mailbox || refuse(1, 'No mailbox is connected')
      : undefined,
  }
}

const namedIn = ({ input }: BrandCall, audience: Audience) =>
  input.list('recipient_ids').flatMap((entry): Named[] => {
    // Entries look like "17|user". Those of type "all" name nobody, as the whole set is kept in
    // the letter's `tag`.
    const [id, type] = entry.split('|')
    if (type === 'all') return []
    if (type !== 'user' && type !== 'campaign' && type !== 'group') refuse(1, `What is "${entry}"?`)
    // Only the brand's own audience is searched. The name is stored with the letter, so the list
    // can still show it if the recipient is gone later.
    const found =
      audience[type].find((one) => one.id === Number(id)) ?? refuse(1, 'One of the recipients is not yours')
    return [{ type, id: found.id, name: found.name }]
  })

const addressedRows = (call: BrandCall, audience: Audience, uids: number[]) =>
  audience
    .people(uids)
    .map((one) => ({ ...personRow(call, audience, one), userid: one.uid, recipient_name: one.name }))

function rowOf(call: BrandCall, audience: Audience, letter: Draft): SentNewsletter {
  // Works out the figures of a letter from what is stored. With 40 people sent to and an open rate
  // of 0.35, 40 are delivered and 14 have opened it. A letter through the brand's own mailbox, or
  // one still waiting, counts 0 delivered.
  const { id, subject, content, tag, send_time, mailbox, sentTo, openRate = 0 } = letter
  const rows = (uids: number[]) => addressedRows(call, audience, uids)
  const delivered = (!mailbox && sentTo?.length) || 0
  // The order of the spreads matters: the stored type, id and name come last and win over the
  // person's row. A user who is no longer found adds nothing, and these three remain.
  return {
    ...{ id, subject, content, send_time, is_select_all: tag ? '1' : '0', tag_type: tag ?? '' },
    recipients: letter.named.map(({ type, id, name }) => ({
      ...(type === 'user' && rows([id])[0]),
      ...(type === 'campaign' && { list: rows(audience.campaign.find((one) => one.id === id)?.uids ?? []) }),
      ...{ recipient_type: type, recipient_id: id, recipient_name: name },
    })),
    lack_user_list: rows(letter.leftOut).map((row) => ({
      ...row,
      recipient_type: 'user',
      recipient_id: row.userid,
    })),
    send_count: addressees(audience, letter).length,
    email_setting_id: mailbox ? letter.brand : 0,
    open_count: Math.round(delivered * openRate),
    open_count_rate: openRate,
    success_count: delivered,
    success_count_rate: delivered ? 1 : 0,
  }
}

export default actions({
  'newsletter/search_recipient': writer<typeof searchRecipients>((call) => {
    const { input } = call
    const audience = audienceIn(call)
    // Ids from the request are filtered against the audience, so unknown ones drop out silently.
    // Only without them does the tag decide.
    const uids = input.has('uids')
      ? audience.user.flatMap(({ id }) => (input.allows('uids', id) ? id : []))
      : audience.sets[tagOf(call, audience)]
    const rows = audience
      .people(uids)
      .filter(({ name, email }) => input.finds('word', name, email))
      .map((one) => ({ ...personRow(call, audience, one), uid: one.uid }))
    const found = (type: 'campaign' | 'group') =>
      audience[type].flatMap(({ id, name }) => (input.finds('word', name) ? { id, name } : []))
    // Selecting all needs each row at once, so `data` replaces the page's own; it has to be spread
    // after `page`.
    const isUnpaged = input.flag('select_all') && !input.has('uids')
    return {
      ...page(rows, input),
      ...(isUnpaged && { data: rows }),
      campaign: found('campaign'),
      group: found('group'),
    }
  }),

  'newsletter/save_newsletter': writer((call) => {
    const { world, brand, input } = call
    const audience = audienceIn(call)
    // An id means an edit: the new letter takes over the former's id and replaces it as a whole.
    const former = input.has('id') ? asked(call) : undefined
    if (former?.sentTo) refuse(1, 'This newsletter has been sent already')
    const isLater = input.has('send_date')
    // The present moment itself is refused too. Without a date the letter goes out at once and
    // gets the current time.
    if (isLater && input.number('send_date') <= now()) refuse(1, 'This time is over')
    const letter: Draft = {
      ...written(call),
      id: former?.id ?? world.newId(),
      brand: brand.id,
      named: namedIn(call, audience),
      tag: input.flag('select_all') ? tagOf(call, audience) : undefined,
      leftOut: input.list('lack_user_id').map(Number),
      send_time: input.number('send_date', now()),
    }
    // Named recipients may exist and still leave nobody, for example a campaign without people.
    // This comes before the list is changed, so a refusal keeps the former letter.
    if (!addressees(audience, letter).length) refuse(1, 'There is nobody to write to')
    // `pull` removes the former letter from the shared array itself and returns that array, so the
    // new one goes to its front. For a new letter it looks for undefined and removes nothing.
    pull(world.get(letters), [former!]).unshift(letter)
    if (isLater) sendInTime(world, letter)
    else send(world, letter)
  }),

  'newsletter/send_test_newsletter': writer((call) => {
    // Goes to the writer's own address and is not stored, so no recipients are needed.
    const { subject, content, mailbox } = written(call)
    call.world.mail(call.me.email, { subject, body: bodyOf(content, mailbox) })
  }),

  'newsletter/search': writer<typeof searchNewsletters>((call) => {
    const { input } = call
    const audience = audienceIn(call)
    // Taken before any search, so `schedule_count` is the number of all waiting letters, whichever
    // list is shown.
    const waiting = own(call).filter(({ sentTo }) => !sentTo)
    // Both ends of the time range are included. Tags are cut out of the content before the search,
    // so a word such as "div" does not find mere markup.
    const found = (
      input.text('list_type') === 'schedule' ? waiting : own(call).filter(({ sentTo }) => sentTo)
    )
      .filter(
        ({ send_time }) =>
          send_time >= input.number('start_date') && send_time <= input.number('end_date', Infinity),
      )
      .filter(({ subject, content, named }) =>
        input.finds(
          'search_word',
          subject,
          content.replace(/<[^>]*>/g, ''),
          ...named.map(({ name }) => name),
        ),
      )
      .map((letter) => rowOf(call, audience, letter))
    // The counts exist only on the finished rows, so sorting has to follow `rowOf`. Newest first
    // is the default.
    const field = (input.text('sort_type') || 'send_time') as 'send_time' | 'open_count' | 'success_count'
    const sorted = orderBy(found, [field], [input.text('sort_order') === 'asc' ? 'asc' : 'desc'])
    return { ...page(sorted, input), schedule_count: waiting.length }
  }),

  'newsletter/del_newsletter': writer((call) => {
    // The ids are all looked up before `pull` runs, so one unknown id refuses the call and nothing
    // is deleted.
    pull(
      call.world.get(letters),
      call.input.list('ids').map((id) => asked(call, Number(id))),
    )
  }),

  'newsletter/newsletter_detail': writer<typeof listAddressed>((call) => {
    const audience = audienceIn(call)
    return page(addressedRows(call, audience, addressees(audience, asked(call))), call.input)
  }),
})
