import { type Platform, platformList } from '../constants'

const byOrder = (a: Platform, b: Platform) => a.order - b.order

export const getPlatformObj = (name: string): Partial<Platform> =>
  platformList.find((platform) => platform.name === name) ?? {}

/** Channels joined with what is known of their platform, in the platforms' order; unknown ones are left out. */
export function filterPlatforms<T extends { platform: string }>(channels: readonly T[]): (T & Platform)[] {
  return channels
    .flatMap((channel) =>
      platformList.filter(({ name }) => name === channel.platform).map((known) => ({ ...channel, ...known })),
    )
    .sort(byOrder)
}

/** The platforms of a list whose entries name them under `key`, each with the entry's address. */
export function filterPlatformsWithUrl<Key extends string>(
  entries: readonly ({ host: string } & Record<Key, string>)[],
  key: Key,
): (Platform & { url: string })[] {
  return entries
    .flatMap((entry) =>
      platformList.filter(({ name }) => name === entry[key]).map((known) => ({ ...known, url: entry.host })),
    )
    .sort(byOrder)
}
