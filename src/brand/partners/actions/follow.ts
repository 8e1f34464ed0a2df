import { reactive } from 'vue'
import { $bus } from '@/core/bus'
import { type Id, sameId } from '@/core/session/records'
import { followChannel } from '../partners.api'

const changing = reactive(new Set<string>())

export const isFollowChanging = (id: Id) => changing.has(String(id))

/** Turns the heart everywhere at once, and back again if the server didn't take it. */
export async function toggleFollow({ id, follow }: { id: Id; follow: boolean }) {
  if (isFollowChanging(id)) return
  changing.add(String(id))
  $bus.emit('fresh-follow', { id, follow })
  const answer = await followChannel(id, !follow)
  changing.delete(String(id))
  if (!answer.ok) $bus.emit('fresh-follow', { id, follow: !follow })
}

/** A partner as it is after the news, which may be about another one. */
export const withFollow = <Partner extends { id: Id; follow: boolean }>(
  partner: Partner,
  news: { id: Id; follow: boolean },
) => (sameId(partner.id, news.id) ? { ...partner, follow: !news.follow } : partner)
