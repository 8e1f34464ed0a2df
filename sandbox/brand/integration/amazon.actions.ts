/*
 * Plays the marketplace side of connecting a brand's Amazon store. The advertising flow keeps its
 * state in a visit: the link opens one for a region, the outside page writes the answer into it,
 * polling reads that answer, and finishing connects the chosen profile and ends the visit.
 * Polling, resuming and finishing go through allowedProfiles, so they refuse until the answer is
 * 'allow'. Finishing and submitting a shop both record the store through connectStore.
 */
import { html } from 'hono/html'
import type * as marketplaces from '@/brand/integration/marketplaces/marketplaces.api'
import type * as wizard from '@/brand/integration/wizard/wizard.api'
import { actions, brand, open, refuse, type Brand, type BrandCall } from '~sandbox/core'
import { outsidePage } from '~sandbox/world/auth/outsidePage'
import { openDoor, visitOf, visits } from '~sandbox/world/integration/doors'
import { connect, settingUp, trackingOf } from '~sandbox/world/integration/setups.records'

/**
 * The same string is the key of the route below and the name under which visits are opened and
 * looked up, so both uses must change together.
 */
const DOOR = 'amazon_ads/authorise'
const countries: Record<string, string[]> = {
  NorthAmerica: ['US', 'CA'],
  Europe: ['DE', 'UK'],
  FarEast: ['JP', 'AU'],
}

/** The first is an agency's. */
function profilesOf({ id, sitename }: Brand, region = 'NorthAmerica'): wizard.AmazonAdsProfile[] {
  // The region must be a key of countries, or codes is undefined and the next reads throw. The
  // link handler checks this before it opens a visit.
  const codes = countries[region]!
  // Ids are computed, so finishing finds the same profiles that polling listed. Brand 12960 in
  // Europe, at index 1, gets 1296010 for the agency, 1296011 for DE and 1296012 for UK; the step
  // of 10 keeps the regions apart.
  const first = id * 100 + Object.keys(countries).indexOf(region) * 10
  const seller = { id: `A2Q${id}`, name: sitename, type: 'seller' }
  return [
    { profile_id: first, country_code: codes[0]!, id: 'ENTITY7K2', name: 'Northlight Media', type: 'agency' },
    ...codes.map((country_code, place) => ({ ...seller, profile_id: first + place + 1, country_code })),
  ]
}

function connectStore(call: BrandCall, profile_id: number, country_code: string) {
  connect(call.world, call.brand, {
    from_type: 'amazon',
    show_name: `Amazon ${country_code}`,
    amazon_seller: { name: call.brand.sitename, id: `A2Q${call.brand.id}` },
    store: { amazon_shop_id: profile_id, profile_id, country_code },
  })
}

function allowedProfiles(call: BrandCall) {
  const { visit } = visitOf(call, DOOR)
  // Two refusals with different codes: 20100 while there is no answer yet, 20101 once there is one
  // other than 'allow', such as 'bare'.
  if (!visit.answer) refuse(20100, 'Amazon has not answered yet')
  if (visit.answer !== 'allow') refuse(20101, 'No profile was found')
  return profilesOf(call.brand, visit.detail)
}

const kestromShops = [
  { profile_id: 8801, shop_name: 'Fennick Japan', country_code: 'JP' },
  { profile_id: 8802, shop_name: 'Fennick US', country_code: 'US', disabled: true },
  { profile_id: 8803, shop_name: 'Fennick Gulf', country_code: 'UAE' },
  { profile_id: 8804, shop_name: 'Fennick Outlet', country_code: '' },
]

export default actions({
  'amazon/ads_auth_url': settingUp<typeof wizard.fetchAdsAuthLink>((call) => {
    const region = call.input.text('marketplace')
    if (!countries[region]) refuse(1, 'Choose a region')
    const { state, address } = openDoor(call, DOOR, region)
    return { state, auth_url: address }
  }),

  [DOOR]: open((call) => {
    const { visit, brand } = visitOf(call, DOOR)
    // The form names no action, so the browser posts it back to this same address. The one route
    // therefore first asks the question and then takes its answer.
    if (call.input.has('answer')) {
      visit.answer = call.input.text('answer')
      return outsidePage('Amazon Ads', 'You can close this page', '')
    }
    return outsidePage(
      'Amazon Ads',
      `Let Quillanderix read the advertising of ${brand.sitename}?`,
      html`<form method="post">
        <button name="answer" value="allow">Allow</button>
        <button name="answer" value="bare">Allow without a profile</button>
      </form>`,
    )
  }),

  'amazon/ads_auth_rotation': settingUp<typeof wizard.pollAdsAuth>(allowedProfiles),
  'amazon/ads_auth_use_pending': settingUp<typeof wizard.resumeAdsAuth>(allowedProfiles),
  'amazon/restart_ads_auth': settingUp((call) => visitOf(call, DOOR).end()),

  'amazon/ads_auth_pending': settingUp<typeof wizard.fetchPendingAuth>(({ world, brand, input }) => {
    // Searches from the end, so the later of two allowed visits is the one offered for resuming. A
    // visit answered with 'bare' is not pending.
    const pending = world
      .get(visits)
      .findLast((one) => one.brand === brand.id && one.answer === 'allow' && input.allows('state', one.state))
    return { has_pending: Boolean(pending), state: pending?.state }
  }),

  'amazon/ads_auth_finish': settingUp((call) => {
    const profile = allowedProfiles(call).find(
      ({ profile_id }) => profile_id === call.input.number('profile_id'),
    )
    // The agency's profile is in the list that polling returns but cannot be connected. Refusing
    // here leaves the visit open, so another profile can still be chosen.
    if (!profile || profile.type === 'agency') refuse(1, "Choose a seller's profile")
    connectStore(call, Number(profile.profile_id), profile.country_code)
    visitOf(call, DOOR).end()
  }),

  'amazon/spapi_verify': settingUp<typeof marketplaces.verifySpApiStore>(({ brand, input }) => {
    if (!input.text('url').includes('amazon.')) refuse(1, 'Amazon does not know this address')
    const amazon_shop_id = input.number('amazon_shop_id')
    // No region is passed, so the list is the North American one and place 1 is the US seller
    // profile, right after the agency's.
    return profilesOf(brand).map((profile, place) => ({ ...profile, amazon_shop_id, is_match: place === 1 }))
  }),
  'amazon/spapi_save_store': settingUp(({ input }) => {
    if (!input.has('amazon_shop_id')) refuse(1, 'Choose a profile')
  }),

  'kestrom/shop_list': settingUp<typeof marketplaces.listKestromShops>(({ me }) =>
    me.isOfKestrom ? kestromShops : [],
  ),
  'kestrom/submit_shop': settingUp((call) => {
    const shop = kestromShops.find(({ profile_id }) => profile_id === call.input.number('profile_id'))
    if (!shop || shop.disabled) refuse(1, 'This shop cannot be connected')
    // A shop without a country is connected as a US one: 8804 is recorded as 'Amazon US'.
    connectStore(call, shop.profile_id, shop.country_code || 'US')
  }),

  'amazon_acc_v2/sub_account_auth_status': brand<typeof marketplaces.fetchSubAccountAuthStatus>(
    ({ world, brand }) => ({
      acc_account_email: brand.special_type === 'AMAZON' ? `acc-${brand.id}@quillanderix.example` : '',
      invite_status: trackingOf(world, brand).invite,
    }),
  ),
  'amazon_acc_v2/invite': settingUp(({ world, brand }) => {
    const own = trackingOf(world, brand)
    // The invitation goes from unset to 1 once, and the status handler above reports the same
    // field.
    if (own.invite) refuse(1, 'The invitation has been sent already')
    own.invite = 1
  }),
})
