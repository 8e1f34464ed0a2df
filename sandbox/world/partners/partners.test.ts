// @vitest-environment node
import { expect, it } from 'vitest'
import {
  brands,
  channels,
  partners,
  popular,
  relations,
  type BrandCall,
  type PartnerCall,
  type Relation,
} from '~sandbox/core'
import { worldNamed } from '~sandbox/core/world'
import { catalogue } from '../catalogue/catalogue'
import { channelRow, listed, publishers } from './partners'

const world = worldNamed('partners')
const brand = world.get(brands).find(({ id }) => id === popular)!
const partner = world.get(partners)[0]!
/**
 * Only world and brand are filled in, and the cast hides the rest. Code under test that starts to
 * read another field of the call finds undefined.
 */
const asBrand = { world, brand } as BrandCall
const asPartner = { world, partner } as PartnerCall

// Each case has the relation, the status that the brand reads, the tabs that list the channel and
// the list that the partner finds the brand in.
it.each<[Pick<Relation, 'status' | 'invited'> | undefined, string, string[], string]>([
  [undefined, 'not_invited', [], 'new'],
  [{ status: 'verifing', invited: false }, 'new_partners', ['new_partners'], 'applied'],
  [{ status: 'verifing', invited: true }, 'invited', ['invited', 'all', 'await'], 'applied'],
  [{ status: 'adopt', invited: false }, 'joined', ['joined'], 'my_brand'],
  [{ status: 'adopt', invited: true }, 'joined', ['joined', 'all', 'join'], 'my_brand'],
  [{ status: 'refuse', invited: false }, 'declined', ['declined'], 'declined'],
  [{ status: 'terminated', invited: false }, 'blocked', ['blocked'], 'suspended'],
])('both sides agree on %j', (relation, status, tabs, partnersList) => {
  const all = world.get(relations)
  // Emptied and refilled in place, because the world holds on to this very array. Dropping all of
  // the partner's relations also removes what the case before has pushed.
  all.splice(0, all.length, ...all.filter(({ uid }) => uid !== partner.uid))
  const channel = world.get(channels).find(({ uid }) => uid === partner.uid)!.id
  // The case is spread last and supplies status and invited; the first case pushes nothing and
  // tests a channel without a relation.
  if (relation) all.push({ brand: popular, channel, uid: partner.uid, message: '', updated: 1, ...relation })

  const entry = publishers(asBrand).find((each) => each.channel.id === channel)!
  expect(channelRow(asBrand, entry).relationship_status).toBe(status)
  const lists = Object.entries(listed(asBrand)).filter(([, rows]) =>
    rows.some((row) => row.channel.id === channel),
  )
  // The active tab depends on clicks, not on the relation, so it is left out. toEqual also
  // compares the order, so the expected tabs follow the order of the keys in listed.
  expect(lists.map(([name]) => name).filter((name) => name !== 'active')).toEqual(tabs)
  const seen = catalogue(asPartner).find((each) => each.brand.id === popular)!
  expect([...seen.lists]).toContain(partnersList)
})

it('no channel, medium or person shares its number, so that a mix-up hits nobody', () => {
  const rows = publishers(asBrand).map((entry) => channelRow(asBrand, entry))
  const numbers = [
    ...rows.flatMap(({ id, medium_id }) => [id, medium_id]),
    ...world.get(partners).map(({ uid }) => uid),
  ]
  // The Set drops repeated numbers, so the sizes match only if channel ids, medium ids and user
  // ids have no number in common.
  expect(new Set(numbers).size).toBe(numbers.length)
})
