/*
 * Answers the calls about a business group's API credentials: listing them, showing the scopes
 * that can be granted, and adding, changing, refreshing or deleting one. A group's list lies in
 * the world's records and is filled with samples on first use. credentialsOf returns that live
 * list, so the actions change it in place and the next listing shows the result. The helpers
 * asked, changeable and grantsIn come before a change and refuse unknown ids, the main credential
 * and foreign brands.
 */
import { randomUUID } from 'node:crypto'
import type { getScopeTree, listCredentials } from '@/devdocs/credentials/credentials.api'
import { actions, brand, type BrandCall, brands, checkScope, records, refuse } from '~sandbox/core'
import { sampleKey } from './tokens'

const group = (scope: string, title: string, scopes: Record<string, string>) => ({
  scope,
  title,
  children: Object.entries(scopes).map(([action, title]) => ({ scope: `${scope}/${action}`, title })),
})

const tree = [
  group('order', 'Orders', {
    new: 'Report orders',
    void: 'Void orders',
    effective: 'Confirm orders',
    bonus: 'Add bonuses',
  }),
  group('report', 'Reports', {
    clicks_list: 'Click list',
    clicks_detail: 'Click details',
    order_list: 'Order list',
    transaction_list: 'Transaction list',
    amazon_attribution_report: 'Amazon attribution',
  }),
  group('creative', 'Creatives', {
    list: 'List creatives',
    create: 'Create creatives',
    modify: 'Change creatives',
  }),
  group('datafeed', 'Product feed', {
    get_info: 'Read its state',
    update_setting: 'Set its fetching',
    update_product: 'Update products',
  }),
  group('publisher', 'Publishers', { publisher_list: 'List publishers', maintenance: 'Change their status' }),
]
const leaves = tree.flatMap(({ children }) => children.map(({ scope }) => scope))
/**
 * A full grant names a group's own scope beside its leaves: order as well as order/new.
 */
const everything = [...tree.map(({ scope }) => scope), ...leaves]

interface Credential {
  id: number
  token: string
  secret: string
  isMain: boolean
  /** By `m_id`. */
  grants: Record<string, string[]>
}

/** By the first brand of each business group. */
const stored = records('apiCredentials', () => new Map<number, Credential[]>())

/**
 * The default is evaluated anew on each call, so adding and refreshing get a new seed, while
 * samples pass theirs, such as "11842 0".
 */
const keys = (seed: string = randomUUID()) => ({
  token: sampleKey(`token ${seed}`),
  secret: sampleKey(`secret ${seed}`, 64),
})
const brandsOf = ({ world, me }: BrandCall) => world.get(brands).filter(({ id }) => me.brands.includes(id))

function credentialsOf(call: BrandCall) {
  checkScope(call, 'view_tools_menu')
  const groups = call.world.get(stored)
  const first = call.me.brands[0]!
  if (!groups.has(first)) {
    // Brands at even places get every scope, the others just two. The place is that in the world's
    // brand list, not in me.brands.
    const grants = brandsOf(call).map(
      ({ m_id }, place) => [m_id, place % 2 ? ['order', 'order/new'] : everything] as const,
    )
    // A group with several brands starts with three credentials: the main one without grants, one
    // for the first brand and one for all. A single brand starts with the main one alone.
    const samples = grants.length > 1 ? [[], grants.slice(0, 1), grants] : [[]]
    groups.set(
      first,
      samples.map((some, id) => ({
        id: id + 1,
        isMain: !id,
        grants: Object.fromEntries(some),
        ...keys(`${first} ${id}`),
      })),
    )
  }
  return groups.get(first)!
}

const asked = (call: BrandCall) =>
  credentialsOf(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This credential does not exist')

function changeable(call: BrandCall) {
  const credential = asked(call)
  return credential.isMain ? refuse(1, 'The main credential can only be refreshed') : credential
}

function grantsIn(call: BrandCall) {
  const grants = call.input.raw<Credential['grants']>('mid2scopes') ?? {}
  // Object keys are texts, so the ids are compared as texts.
  const own = brandsOf(call).map(({ m_id }) => String(m_id))
  if (!Object.keys(grants).length) refuse(1, 'Choose a brand')
  if (Object.keys(grants).some((id) => !own.includes(id)))
    refuse(1, 'This brand does not belong to your group')
  return grants
}

export default actions({
  'business_group/token_list': brand<typeof listCredentials>((call) =>
    credentialsOf(call).map(({ isMain, grants, ...credential }) => ({
      ...credential,
      is_main: isMain ? 'Y' : 'N',
      scopes: Object.fromEntries(
        brandsOf(call).flatMap(({ m_id, sitename }) => {
          // A brand without a grant is left out. Full permission asks for every leaf, so order
          // with order/new gives false.
          const scopes = grants[m_id]
          return scopes
            ? [[m_id, { sitename, scopes, has_full_permission: leaves.every((one) => scopes.includes(one)) }]]
            : []
        }),
      ),
    })),
  ),
  'business_group/token_permission_setting': brand<typeof getScopeTree>((call) => {
    checkScope(call, 'view_tools_menu')
    return tree
  }),
  'business_group/add_token': brand((call) => {
    const all = credentialsOf(call)
    // There is a last id to count on from, because the main credential can't be deleted and the
    // list is never empty.
    all.push({ id: all.at(-1)!.id + 1, isMain: false, grants: grantsIn(call), ...keys() })
  }),
  'business_group/update_token': brand((call) => void (changeable(call).grants = grantsIn(call))),
  'business_group/refresh_token': brand((call) => void Object.assign(asked(call), keys())),
  'business_group/delete_token': brand((call) => {
    const all = credentialsOf(call)
    // indexOf compares by identity, which works because changeable finds its entry in the same
    // array.
    all.splice(all.indexOf(changeable(call)), 1)
  }),
})
