/*
 * Keeps how each brand's tracking is set up, together with its test orders and the state of an
 * invitation. `trackingOf` fills in samples when a brand is first asked for and afterwards returns
 * the same object, which the other functions read and change. `connect` adds or renews a set-up
 * and also brings the brand's programme to life in the catalogue. `settingUp` wraps an action in a
 * check of the caller's scope.
 */
import type { TestOrder, TrackSetupEntry } from '@/brand/merchant'
import type { StoreRule } from '@/brand/creatives'
import { brand, checkScope, inDays, records, type Brand, type BrandCall, type World } from '~sandbox/core'
import { programmes } from '../catalogue/catalogue.records'

export interface Setup extends TrackSetupEntry {
  id: number
  /** Where partners' links lead. */
  jump_url: string
  app_id?: string
  /** The Amazon store that it brought. */
  store?: StoreRule
}
/**
 * Only the kind and the name are required, as these two identify a set-up in `connect`; `setupOf`
 * fills in the id, the status and the address.
 */
type Told = Pick<Setup, 'from_type' | 'show_name'> & Partial<Setup>

/**
 * Fewer than 30 days count as expiring: the sample with 9 is `expiring_soon`, while exactly 30 is
 * still `online`.
 */
export const walmartAuth = (days_left: number) => ({
  auth_status: days_left < 30 ? 'expiring_soon' : 'online',
  expiration_date: inDays(days_left).format('YYYY-MM-DD'),
  days_left,
})

function samples({ id, sitename: name, site_url, special_type, isNew, isCoBranded }: Brand): Told[] {
  // Such brands start with no set-up, so `isConnected` is false for them until `connect` is
  // called.
  if (isNew || isCoBranded) return []
  if (special_type === 'AMAZON')
    return [{ from_type: 'amazon', show_name: 'Amazon shop', amazon_seller: { name, id: `A2Q${id}` } }]
  if (special_type === 'WALMART')
    return [{ from_type: 'walmart', show_name: 'Walmart shop', walmart_auth: walmartAuth(9) }]
  return [
    { from_type: 'web', show_name: 'Home page' },
    { from_type: 'web', show_name: 'Sale', jump_url: `${site_url}/sale?season=winter&sort=new` },
    ...(id === 11842 ? [{ from_type: 'appsflyer', show_name: 'Phone app', app_id: 'id1184200' }] : []),
  ]
}

/**
 * The id joins the brand's id and the place counted from 1: brand 11842 at place 2 gives 118423.
 * `told` is spread last, so its own address or status replaces the default.
 */
const setupOf = (brand: Brand, told: Told, place: number): Setup => ({
  id: brand.id * 10 + place + 1,
  status: '1',
  jump_url: `${brand.site_url}/`,
  ...told,
})

const sampleTracking = (brand: Brand) => ({
  setups: samples(brand).map((told, place) => setupOf(brand, told, place)),
  /** What came through the latest test link. */
  tested: [] as TestOrder[],
  /** `invite_status` of the Amazon sub-account. */
  invite: 0,
})

const tracking = records('tracking', () => new Map<number, ReturnType<typeof sampleTracking>>())

export function trackingOf(world: World, brand: Brand) {
  const all = world.get(tracking)
  // The samples are made only once for a brand. Making them again would throw away set-ups and
  // test orders added since.
  if (!all.has(brand.id)) all.set(brand.id, sampleTracking(brand))
  return all.get(brand.id)!
}

export const isConnected = (world: World, brand: Brand) =>
  trackingOf(world, brand).setups.some(({ status }) => status === '1')

/** Adds a set-up, or renews the one of this kind and name; the programme runs from then on. */
export function connect(world: World, brand: Brand, told: Told) {
  const { setups } = trackingOf(world, brand)
  // The kind and the name together are the key, so one brand can have several set-ups of the same
  // kind, such as the two `web` samples.
  const known = setups.find((one) => one.from_type === told.from_type && one.show_name === told.show_name)
  // A renewed set-up keeps its id and the fields that `told` does not mention, and is switched on
  // again. A new one takes the next place, which is the present length.
  if (known) Object.assign(known, told, { status: '1' })
  else setups.push(setupOf(brand, told, setups.length))

  brand.program_status = 1
  const listed = world.get(programmes)
  // A brand already in the catalogue keeps its entry. A new entry borrows the first programme's
  // fields except for the id and the address.
  if (!listed.some(({ id }) => id === brand.id))
    listed.push({ ...listed[0]!, id: brand.id, site_url: brand.site_url })
}

/** An action for those who may change the programme's settings. */
export const settingUp = <Of = void>(run: Parameters<typeof brand<Of>>[0]) =>
  brand<Of>((call: BrandCall) => {
    // The check stands before `run`, so a call that it stops has changed nothing.
    checkScope(call, 'view_program_settings')
    return run(call)
  })
