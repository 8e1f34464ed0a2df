import { channels, relations, type Channel, type World } from '~sandbox/core'
import { profiles } from '../partners/partners.records'

/** What follows from the sample channels is made up before they change: a new one has no dealings and no figures. */
export function settledChannels(world: World) {
  world.get(relations)
  world.get(profiles)
  return world.get(channels)
}

export function addChannel(world: World, channel: Channel) {
  settledChannels(world).push(channel)
  world.get(profiles).set(channel.id, {
    id: channel.id,
    category_ratio: [],
    target_region_ratio: [],
    epc: { '7d': '--', '30d': '--', '90d': '--' },
    nes: 0,
    tag_name: '',
    hot_tags: ['new'],
    details: channel.description ?? '',
  })
}
