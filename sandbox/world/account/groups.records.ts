/*
 * Holds the partner groups of the brands and tells which group a partner is in. A relation names
 * the group, or else the channel id decides, and the id found is then looked up among the brand's
 * own groups.
 */
import { brands, popular, records, relations, type Relation, type World } from '~sandbox/core'

export const DEFAULT_GROUP = 1

const usual = [
  { id: DEFAULT_GROUP, name: 'All partners', desc: 'Everyone who is in no other group' },
  { id: 2, name: 'Kitchen writers', desc: 'Recipes and reviews' },
]
/**
 * Two groups share a name here, so only the id tells groups apart.
 */
const more = [
  { id: 3, name: 'VIP', desc: 'Chosen by sales' },
  { id: 4, name: 'VIP', desc: 'Chosen by the founders' },
  { id: 5, name: 'Seasonal', desc: 'Gift guides' },
]

/** By brand; ids count within one brand. */
const groups = records(
  'partnerGroups',
  (world) =>
    new Map(
      world.get(brands).map(({ id }) => [id, sampleGroups(id === popular ? [...usual, ...more] : usual)]),
    ),
)
const sampleGroups = (told: typeof usual) =>
  told.map((group) => ({ ...group, is_default: group.id === DEFAULT_GROUP }))

export function groupsOf(world: World, brand: number) {
  const all = world.get(groups)
  // A brand without an entry, such as one added later, starts with the default group alone.
  if (!all.has(brand)) all.set(brand, sampleGroups(usual.slice(0, 1)))
  return all.get(brand)!
}

/**
 * With no group stored, channel 8 gives group 2 (8 % 4 is 0) and channel 9 the default.
 */
export const groupIdOf = ({ group, channel }: Pick<Relation, 'group' | 'channel'>) =>
  group ?? (channel % 4 ? DEFAULT_GROUP : 2)

export function groupOf(world: World, brand: number, channel: number) {
  const relation = world.get(relations).find((one) => one.brand === brand && one.channel === channel)
  const own = groupsOf(world, brand)
  // The brand may lack the group 2 that groupIdOf can give; its first group then stands in.
  return own.find(({ id }) => id === groupIdOf(relation ?? { channel })) ?? own[0]!
}
