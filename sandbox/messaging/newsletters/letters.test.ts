/*
 * Checks with a moved clock that catchUp mails a scheduled letter only once its send_time has
 * come, that a second run mails nothing more, and that a removed letter is left out.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { catchUp } from '~sandbox/core/later'
import { worldNamed } from '~sandbox/core/world'
import { letters } from '~sandbox/world/messaging/newsletters/letters.records'

afterEach(() => void vi.useRealTimers())

it('sends a scheduled letter once its time has come, once, and not if it was deleted', () => {
  const world = worldNamed('scheduled newsletters')
  const all = world.get(letters)
  const [deleted, due] = all.filter(({ sentTo }) => !sentTo)
  all.splice(all.indexOf(deleted!), 1)
  catchUp(world)
  expect(world.letters).toEqual([])

  // send_time counts seconds, while setSystemTime takes milliseconds.
  vi.setSystemTime(due!.send_time * 1000)
  catchUp(world)
  catchUp(world)
  expect(world.letters.map(({ subject }) => subject)).toEqual(due!.named.map(() => due!.subject))
})
