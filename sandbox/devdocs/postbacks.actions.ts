/*
 * Answers the postback pages of a partner: listing, reading, saving, deleting and trying out the
 * links that are to be called on a transaction. The state is one list in the world, `postbacks`,
 * whose rows belong to partners by `uid`. The table and the channel list hand out a track code,
 * and the calls that read one postback, change something or run a test want it back as `token`.
 * Saving and deleting work on that shared list in place, so the next table shows the result.
 */
import type * as api from '@/devdocs/postbacks/postbacks.api'
import {
  actions,
  brands,
  type Input,
  partner,
  type PartnerCall,
  records,
  refuse,
  relations,
  saying,
} from '~sandbox/core'
import { approvedChannels, sampleKey } from './tokens'

/**
 * The key is the name of a piece of transaction data, and the second text is what a test puts in
 * its place: `sale_comm` becomes 5.14. A key added here turns up in the parameters on offer and in
 * the test values alike.
 */
const values: Record<string, [desc: string, testValue: string]> = {
  uid: ['Your own tag, as it stood in the link', 'test'],
  conversion_id: ['ID of the transaction', '220715083000X41'],
  order_id: ["The brand's order number", 'TEST-1001'],
  m_id: ["The brand's ID", '66303'],
  sale_amount: ['Amount of the sale', '64.25'],
  sale_comm: ['Your commission', '5.14'],
  status: ['Status of the commission', 'Pending'],
}
/**
 * Name and data start out the same. A partner may rename a parameter, but `data` must stay a key
 * of `values` for the test to find its value.
 */
const parameter = Object.entries(values).map(([data, [desc]]) => ({ name: data, desc, data }))

/**
 * The one seeded row has site_id 0, which stands for all channels, and passes on the first three
 * parameters: uid, conversation-independent of the channel, then conversion_id and order_id.
 */
const postbacks = records('postbacks', (): (Required<api.StoredPostback> & { id: number; uid: number })[] => [
  {
    id: 301,
    uid: 18224,
    event_type: 'Transaction',
    delivery_type: 'GET',
    link_url: 'https://theslowkitchen.example/postback',
    edit_mode: 1,
    site_id: 0,
    parameters: { select: ['All'], return: parameter.slice(0, 3) },
    mids: [],
  },
])

/**
 * Derived from the partner's uid on each call and not stored, so the code handed out and the code
 * compared in `checkToken` agree without any shared state.
 */
const trackCode = ({ partner }: PartnerCall) => sampleKey(`track ${partner.uid}`, 16)

function checkToken(call: PartnerCall) {
  if (call.input.text('token') !== trackCode(call)) refuse(1001, 'Invalid token')
}

/**
 * Looks for the id among the partner's own rows, so another partner's id gets the same refusal as
 * an unknown one. It returns the row that `saving` changes and `delinfo` removes, which is why it
 * must not hand out a copy.
 */
function own(call: PartnerCall) {
  checkToken(call)
  const found = call.world
    .get(postbacks)
    .find(({ id, uid }) => id === call.input.number('id') && uid === call.partner.uid)
  return found ?? refuse(1, 'This postback does not exist')
}

/**
 * The parameters arrive as JSON text. A missing field counts as an empty list, while broken JSON
 * throws and ends the call.
 */
const parametersIn = (input: Input) =>
  JSON.parse(input.text('parameters_return', '[]')) as api.PostbackParameter[]

function addressIn(input: Input) {
  if (!/^https?:\/\/\S+$/.test(input.text('url'))) refuse(1, 'The link must begin with http:// or https://')
  return input.text('url')
}

export default actions({
  'postback/tableinfo': partner<typeof api.listPostbacks>((call) => ({
    track_code: trackCode(call),
    list: call.world
      .get(postbacks)
      .filter(({ uid }) => uid === call.partner.uid)
      .map((one) => ({
        id: one.id,
        channel: approvedChannels(call).find(({ id }) => id === one.site_id)?.medium_id ?? 'All',
        event: one.event_type,
        parameters: (one.parameters.return ?? []).map(({ name, data }) => `${name}=${data}`).join('&'),
        delivery: one.delivery_type,
        mids: one.mids.map(({ m_id }) => m_id).join(','),
      })),
  })),
  'postback/sites': partner<typeof api.listPostbackChannels>((call) => ({
    sites: approvedChannels(call),
    track_code: trackCode(call),
  })),
  'postback/postback_type': partner<typeof api.getPostbackType>((call) => {
    checkToken(call)
    const status = ['All', 'Pending', 'Approved', 'Rejected'].map((value) => ({ value }))
    return { payload: { parameter, select: { status } } }
  }),
  'postback/getinfo': partner<typeof api.getPostback>((call) => [own(call)]),
  'postback/searchinfo': partner<typeof api.searchJoinedBrands>(({ world, partner, input }) => {
    // Only brands that have adopted the partner can be picked. The limit is applied after the
    // search, so 25 is the number of hits and not of brands looked through.
    const joined = world.get(relations).filter(({ uid, status }) => uid === partner.uid && status === 'adopt')
    return world
      .get(brands)
      .filter(
        ({ id, m_id, sitename }) =>
          joined.some(({ brand }) => brand === id) && input.finds('keywords', sitename, m_id),
      )
      .slice(0, input.number('limit', 25))
      .map(({ m_id }) => ({ m_id }))
  }),
  'postback/saving': partner((call) => {
    checkToken(call)
    const { input } = call
    // A set `site_type` means all channels and is kept as 0. As 0 is falsy, it skips the ownership
    // check below, which any other channel id has to pass.
    const site_id = input.flag('site_type') ? 0 : input.number('site_id')
    if (site_id && !approvedChannels(call).some(({ id }) => id === site_id))
      refuse(1, 'This is none of your channels')
    // All fields are read before the list is touched, so a bad link or broken JSON leaves the
    // stored postbacks as they were. Neither `id` nor `uid` is among them, so an edit cannot
    // change whose row it is.
    const fields = {
      event_type: input.text('event_type'),
      delivery_type: input.text('delivery_type'),
      link_url: addressIn(input),
      edit_mode: input.number('edit_mode'),
      site_id,
      parameters: {
        select: JSON.parse(input.text('parameters_select', '[]')) as string[],
        return: parametersIn(input),
      },
      mids: input.list('mids').map((id) => ({ m_id: Number(id) })),
    }
    const all = call.world.get(postbacks)
    // With an id the existing row is overwritten in place; without one a row is added. New ids
    // follow the highest in the list and start at 301: after the seeded 301 comes 302, and an
    // emptied list gives 301 again.
    if (input.has('id')) Object.assign(own(call), fields)
    else all.push({ ...fields, id: Math.max(300, ...all.map(({ id }) => id)) + 1, uid: call.partner.uid })
    return saying('The postback was saved')
  }),
  'postback/delinfo': partner((call) => {
    const all = call.world.get(postbacks)
    // `indexOf` compares by identity, so `own` has to return the very object in this list. With a
    // copy it would give -1, and `splice` would take out the last row instead.
    all.splice(all.indexOf(own(call)), 1)
    return saying('The postback was deleted')
  }),
  'postback/testInfoReturn': partner<api.PostbackTestCall & { request_type: string }>((call) => {
    checkToken(call)
    // Pairs the partner's own name with the sample value of its data: name "amount" with data
    // "sale_amount" gives amount=64.25. Data that is not in `values` gives an empty value.
    const pairs = parametersIn(call.input).map(({ name, data }) => [name, values[data]?.[1] ?? ''])
    return {
      url: addressIn(call.input),
      parameters: String(new URLSearchParams(pairs)),
      request_type: call.input.text('request_type'),
    }
  }),
  // Calls nobody: /sandbox lists it.
  'postback/doTestInfo': partner((call) => {
    checkToken(call)
    const { input, world } = call
    // The link takes the place of the recipient and the method goes into the subject, so "get"
    // reads "Postback by GET".
    world.mail(addressIn(input), {
      subject: `Postback by ${input.text('request_type').toUpperCase()}`,
      body: input.text('parameters'),
    })
    return saying('The test call was made')
  }),
})
