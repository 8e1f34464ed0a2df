import type { Id } from '@/core/session/records'
import type { PlatformRecord } from './records'

interface Account {
  platform: string
  fans: number
  url?: string
}

/** The account that is shown, and all that it stands for. */
export interface PlatformChip extends Account {
  group?: Account[]
}

function accountOf(given: PlatformRecord | Id): Account {
  const entry: PlatformRecord = typeof given === 'object' ? given : { platform: String(given) }
  return {
    platform: (entry.platform || entry.name || entry.label || entry.type || '').trim(),
    fans: Number(entry.fans ?? entry.followers) || 0,
    url: entry.url || entry.host || entry.channel_url,
  }
}

function byPlatform(entries: (PlatformRecord | Id)[]) {
  const groups = new Map<string, Account[]>()
  for (const account of entries.filter(Boolean).map(accountOf)) {
    const name = account.platform.toLowerCase()
    if (name) groups.set(name, [...(groups.get(name) ?? []), account])
  }
  return [...groups.values()]
}

/** One chip a platform: its largest account that can be opened. */
export const platformGroups = (entries: PlatformRecord[] = []) =>
  byPlatform(entries).map((group): PlatformChip => {
    group.sort((one, other) => other.fans - one.fans)
    return { ...(group.find(({ url }) => url) ?? group[0]!), group }
  })

/** Every account with followers, and one of each platform that has none. */
export const platformItems = (entries: (PlatformRecord | Id)[]): PlatformChip[] =>
  byPlatform(entries).flatMap((group) =>
    group.some(({ fans }) => fans > 0) ? group.filter(({ fans }) => fans > 0) : group[0]!,
  )

export function fansText(fans: number) {
  if (fans >= 1e6) return `${(fans / 1e6).toFixed(1)}M`
  return fans >= 1e3 ? `${(fans / 1e3).toFixed(1)}K` : String(fans)
}
