/*
 * Takes a partner through sign-up in two steps. The first keeps the form in `begun` under a new
 * `reg_track` and mails a link for it. The second, `reg/reg_verified`, finds the entry by that
 * track, uses it up, and makes a channel, a partner and a login that share one uid. If the entry
 * names an inviting brand or campaign, the partner is joined to it before the session is made.
 */
import { omit } from 'es-toolkit'
import type { readTrack, register } from '@/auth/signup/partner/signUp.api'
import type { getRegConfig } from '@/shared/channels/regConfig'
import {
  actions,
  brands,
  channels,
  open,
  partners,
  partnerUsers,
  refuse,
  relations,
  type Call,
  type Channel,
  type Relation,
} from '~sandbox/core'
import { areas, categories, countries, promotionMethods } from '~sandbox/core/lists'
import { DEFAULT_GROUP } from '~sandbox/world/account/groups.records'
import { campaigns } from '~sandbox/world/campaigns/campaigns.records'
import { invite } from '~sandbox/world/campaigns/moves'
import { checkLoginFree } from '~sandbox/world/catalogue/account-logins'
import { addChannel } from '~sandbox/world/catalogue/channels'
import { bulkInvites } from '~sandbox/world/recruiting/bulk.records'
import { connectIdentity } from './identities'
import { begun, mailLink, newTrack, type Begun } from './signup.records'

const checkFree = ({ world, input }: Call) =>
  checkLoginFree(world, input.text('username'), input.text('email'))

/**
 * Serves both the page that reads the link and the last step. The last step removes the entry, so
 * the link is refused from then on.
 */
const findTrack = ({ world, input }: Call): Begun =>
  world.get(begun).find(({ reg_track }) => reg_track === input.text('reg_track')) ??
  refuse(1, 'This link was used already, or has run out. Sign up once more.')

interface SentChannel {
  url: string
  type?: string
  platform?: string
  logo?: string
  partner_type?: number
  category?: string
  brief?: string
  customer_reach: number[]
}

/**
 * Maps the lists of the request to property types. The order of the keys also decides which list
 * newChannel looks at first.
 */
const kinds = { websites: 'WEBSITE', socialNetwork: 'SOCIAL_NETWORK', apps: 'MOBILE' } as const

function newChannel({ world, input }: Call, uid: number, title: string): Channel {
  const sent = input.raw<Record<keyof typeof kinds, SentChannel[]>>('channels')
  // Takes the first list with an entry, and from it the first channel: with no websites and two
  // apps, the first app is used and the type is MOBILE.
  const list = (Object.keys(kinds) as (keyof typeof kinds)[]).find((name) => sent?.[name]?.length)
  // Refuses when no list has an entry, which is why `list!` holds further down.
  const channel = (list && sent?.[list][0]) ?? refuse(1, 'A channel is missing')
  return {
    id: world.newId(),
    uid,
    property_type: kinds[list!],
    c_name: channel.type ?? channel.platform ?? '',
    title,
    host: channel.url,
    pic: channel.logo ?? input.text('avatar'),
    status: 1,
    ischeck: 0,
    isdefault: 1,
    main_c_id: Number(channel.partner_type ?? 6),
    followers: 0,
    updatetime: Math.floor(Date.now() / 1000),
    description: channel.brief,
    c_category_ids: channel.category,
    customer_reach: channel.customer_reach,
  }
}

/** Whom a brand invited is its partner at once, in the group that the link named. */
function joinBrand({ world }: Call, { id, uid }: Channel, track: Begun) {
  // The track holds the id as text, so the brand's id is turned into text to compare. Without a
  // match nobody is joined, and sign-up goes on.
  const brand = world.get(brands).find((one) => String(one.id) === track.invite_brand_id)
  if (!brand) return
  const relation: Relation = {
    brand: brand.id,
    channel: id,
    uid,
    status: 'adopt',
    invited: true,
    message: '',
    updated: Math.floor(Date.now() / 1000),
    group: Number(track.brand_invite_group_id) || DEFAULT_GROUP,
  }
  world.get(relations).push(relation)
  // The address is read from the partner's record, so that record must be stored before this
  // function is called.
  const { email } = world.get(partners).find((one) => one.uid === uid)!
  // Bulk invitations from this brand to the same address are marked as accepted too, and get the
  // new uid.
  for (const sent of world.get(bulkInvites))
    if (sent.brand === brand.id && sent.email === email) Object.assign(sent, { status: 'adopt', uid })
}

export default actions({
  'reg/config': open<typeof getRegConfig>(() => ({
    media_categories: categories,
    country: countries,
    countries_area: areas,
    promotional_methods: promotionMethods,
  })),

  'reg/check': open(checkFree),

  'reg/send_step1_verify_email': open((call) => {
    // Asked again although `reg/check` exists, since this request can come without it. A taken
    // name is refused before anything is kept or mailed.
    checkFree(call)
    const { world, input } = call
    // `reg_track` follows the spread, so a value sent with the form can't replace the new one.
    const entry = { ...(input.fields as unknown as Begun), reg_track: newTrack() }
    world.get(begun).push(entry)
    mailLink(world, entry)
  }),

  'reg/resend_step1_verify_email': open(({ world, input }) => {
    // One address may have begun several times; the newest entry is the one mailed again.
    const entry = world.get(begun).findLast(({ email }) => email === input.text('email'))
    mailLink(world, entry ?? refuse(1, 'Nobody signed up with this address'))
  }),

  'reg/parse_step1_track': open<typeof readTrack>((call) => omit(findTrack(call), ['password'])),

  'reg/check_site': open(({ world, input }) => {
    // Case doesn't count: Shop.example and shop.example are one channel.
    const host = input.text('host').toLowerCase()
    if (world.get(channels).some((channel) => channel.host.toLowerCase() === host))
      refuse(1, 'This channel belongs to another account')
  }),

  'reg/reg_verified': open<typeof register>((call) => {
    const { world, input } = call
    // This lookup, newChannel and connectIdentity can each refuse, so they run before the entry is
    // removed: after a missing channel the same link still works.
    const track = findTrack(call)
    const uid = world.newId()
    const channel = newChannel(call, uid, input.text('nickname'))
    connectIdentity(call, 'partner', track.username)
    const all = world.get(begun)
    // findTrack gave the very object that is in this array, so indexOf finds its place.
    all.splice(all.indexOf(track), 1)

    addChannel(world, channel)
    world.get(partners).push({
      uid,
      name: input.text('nickname'),
      kind: track.reg_type,
      method: channel.main_c_id,
      email: track.email,
      first_name: track.first_name,
      last_name: track.last_name,
      country: countries.find(({ id }) => id === input.number('country', 1))!.code,
      joined: channel.updatetime,
      invitedBy: Number(track.fromuid) || undefined,
      avatar: input.text('avatar'),
    })
    // It has no `sub`, which makes it the partner's main login, the one that mailPartner looks
    // for.
    world.get(partnerUsers).push({
      uid,
      uname: track.username,
      password: track.password,
      about: 'Signed up here',
    })
    joinBrand(call, channel, track)
    // Looked up apart from the brand, so a campaign's invitation works without one from the brand.
    const campaign = world.get(campaigns).find(({ fields }) => String(fields.id) === track.invite_campaign_id)
    if (campaign) invite(world, campaign, uid)
    return { data: { token: world.signIn({ mode: 'partner', user: track.username }), redirect_url: '' } }
  }),
})
