import { reactive } from 'vue'
import { $bus, type BusEvents } from '@/core/bus'
import { type Flag, type Id, isSet, sameId } from '@/core/session/records'
import { setFollow } from '../partners.api'

export type FollowNews = BusEvents['fresh-follow']

interface Person {
  uid: Id
  follow?: Flag
  is_follow?: Flag
}

const changing = reactive(new Set<string>())
const keyOf = (id: Id, isPerson = false) => `${isPerson} ${id}`

export const isFollowChanging = (id: Id, isPerson?: boolean) => changing.has(keyOf(id, isPerson))
export const isFollowed = ({ follow, is_follow }: Person) => isSet(follow) || isSet(is_follow)

/** Turns the heart everywhere at once, and back again if the server didn't take it. */
async function toggle(news: FollowNews) {
  const { id, follow, isPerson } = news
  if (isFollowChanging(id, isPerson)) return
  changing.add(keyOf(id, isPerson))
  $bus.emit('fresh-follow', news)
  const answer = await setFollow(isPerson ? { uid: id } : { site_id: id }, !follow)
  changing.delete(keyOf(id, isPerson))
  if (!answer.ok) $bus.emit('fresh-follow', { ...news, follow: !follow })
}

export const toggleFollow = ({ id, follow }: { id: Id; follow: boolean }) => toggle({ id, follow })
export const togglePersonFollow = (person: Person) =>
  toggle({ id: person.uid, follow: isFollowed(person), isPerson: true })

/** A channel as it is after the news, which may be about another one, or about a person of the same number. */
export const withFollow = <Partner extends { id: Id; follow: boolean }>(
  partner: Partner,
  news: FollowNews,
) => (!news.isPerson && sameId(partner.id, news.id) ? { ...partner, follow: !news.follow } : partner)

export const withPersonFollow = <Partner extends Person>(person: Partner, news: FollowNews): Partner =>
  news.isPerson && sameId(person.uid, news.id)
    ? { ...person, follow: !news.follow, is_follow: news.follow ? 0 : 1 }
    : person
