/*
 * Answers a partner's calls about their own channels: listing, showing, verifying, adding and
 * changing them. Calls that name a stored channel find it through askedChannel, and both create
 * and update pass their form through sentFields before they write. Two further actions play events
 * outside the application and change the shared world: one places the site code that verification
 * waits for, the other approves channels still at status 0.
 */
import type { ChannelRecord, listChannels } from '@/partner/account/channels/channels.api'
import {
  actions,
  backToStart,
  channels,
  now,
  open,
  partner,
  partnerUsers,
  records,
  refuse,
  type Channel,
  type PartnerCall,
} from '~sandbox/core'
import { addChannel, settledChannels } from '~sandbox/world/catalogue/channels'
import { profiles } from '~sandbox/world/partners/partners.records'

/**
 * One flag for the whole world rather than one per channel. It starts false, and channel/verify
 * refuses until outside/place_site_code has set it.
 */
const websites = records('websitesWithCode', () => ({ haveCode: false }))
const kinds = ['WEBSITE', 'SOCIAL_NETWORK', 'MOBILE'] as const

const ownChannels = ({ world, partner }: PartnerCall) =>
  world.get(channels).filter(({ uid }) => uid === partner.uid)

/**
 * Because the search covers the caller's own channels, another partner's id gets the same refusal
 * as an id that does not exist.
 */
const askedChannel = (call: PartnerCall) =>
  ownChannels(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This channel does not exist')

function checkSite({ world, input }: PartnerCall) {
  const host = input.text('host').toLowerCase()
  // The channel being edited is left out, so an update may keep its own host. Case is ignored and
  // other partners' channels count too: MyShop clashes with myshop.
  if (world.get(channels).some((one) => one.id !== input.number('id') && one.host.toLowerCase() === host))
    refuse(1, 'There is a channel with this address')
}

function sentFields(call: PartnerCall) {
  const { input } = call
  for (const name of ['channel_name', 'logo', 'host', 'description', 'customer_reach'])
    if (!input.list(name).length) refuse(1, `${name} is missing`)
  if (!input.flag('is_all_promotable') && !input.has('category_ids')) refuse(1, 'Choose a category')
  checkSite(call)
  // Tags stay out of the result when the field was not sent, since update copies these fields over
  // the stored channel and would overwrite the tags it has.
  return {
    title: input.text('channel_name'),
    pic: input.text('logo'),
    host: input.text('host'),
    description: input.text('description'),
    c_category_ids: input.text('category_ids'),
    is_all_promotable: input.number('is_all_promotable'),
    main_c_id: input.number('partner_type_id', 6),
    customer_reach: input.list('customer_reach').map(Number),
    ...('tags' in input.fields && { tags: input.list('tags') }),
    updatetime: now(),
  } satisfies Partial<Channel>
}

export default actions({
  'channel/list': partner<typeof listChannels>((call) => {
    const list = ownChannels(call)
    return {
      list,
      verify_list: list.filter((one) => one.property_type === 'WEBSITE' && !one.ischeck && one.status === 0),
      can_add: !call.partner.onlyBrands,
      is_tm_bidding: Boolean(call.partner.bidsOnTrademarks),
    }
  }),

  'channel/detail': partner<{ detail: ChannelRecord }>((call) => ({ detail: askedChannel(call) })),

  'channel/check_site': partner(checkSite),

  'channel/verify': partner((call) => {
    const channel = askedChannel(call)
    if (!call.world.get(websites).haveCode) refuse(1, 'The code is not on your website yet')
    channel.ischeck = 1
  }),

  'channel/create': partner((call) => {
    const { world, input, partner } = call
    if (partner.onlyBrands || partner.bidsOnTrademarks) refuse(1, 'This account cannot add channels')
    const kind =
      kinds.find((one) => one === input.text('property_type')) ?? refuse(1, 'property_type is missing')
    addChannel(world, {
      ...sentFields(call),
      id: world.newId(),
      uid: partner.uid,
      property_type: kind,
      c_name: input.text(kind === 'MOBILE' ? 'platform' : 'type'),
      status: 0,
      ischeck: 0,
      isdefault: 0,
      followers: 0,
    })
  }),

  'channel/update': partner((call) => {
    const channel = askedChannel(call)
    const fields = sentFields(call)
    // The profile, keyed by channel id, holds the description a second time, so both records
    // change together. sentFields has run its checks by now, so a refused form changes neither.
    call.world.get(profiles).get(channel.id)!.details = fields.description
    Object.assign(channel, fields)
  }),

  // What happens outside the application; the start page leads here.
  'outside/place_site_code': open(({ world }) => {
    world.get(websites).haveCode = true
    return backToStart()
  }),
  'outside/approve_channels': open(({ world }) => {
    const owners = world.get(partnerUsers).map(({ uid }) => uid)
    // Channels whose uid belongs to no partner user keep their status, as do those that have
    // already left status 0.
    for (const channel of settledChannels(world))
      if (channel.status === 0 && owners.includes(channel.uid)) channel.status = 1
    return backToStart()
  }),
})
