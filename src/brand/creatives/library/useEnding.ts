/*
 * Asks before creatives are ended, then expires or deletes them and tells the caller which it was.
 * `end` waits for `confirmEnding`, which picks the way from the current statuses, and sends either
 * request through one action, so `busy` covers both.
 */
import { useAction } from '@/core/api'
import { toast } from '@/core/toast'
import { ask } from '@/shared/dialogs/ask'
import { type Creative, deleteCreatives, expireCreatives } from './creatives.api'
import { type Kind, kinds } from './kinds'
import { getCreativeStatus } from './status'
import { t } from './texts'

const isActive = (creative: Creative) => getCreativeStatus(creative) === 'Active'

/** What runs is expired, anything else deleted. */
export const endingText = (creatives: Creative[]) =>
  t(creatives.some(isActive) ? 'MODAL_CREATIVE_ALL_KEY9' : 'MODAL_CREATIVE_ALL_KEY10')

/** The answer holds for the statuses that the question was asked about. */
async function confirmEnding(kind: Kind, creatives: Creative[]): Promise<'expire' | 'delete' | undefined> {
  // Joined to one text, so that two moments compare by value.
  const statuses = () => creatives.map((creative) => getCreativeStatus(creative)).join()
  const asked = statuses()
  // One active creative makes the whole an expiry: of three with one active, `end` sends only that
  // one and leaves the other two alone.
  const expires = creatives.some(isActive)
  const verb = t(expires ? 'MODAL_CREATIVE_ALL_KEY52' : 'MODAL_CREATIVE_ALL_KEY53')
  const isYes = await ask({
    title: endingText(creatives),
    text: t('MODAL_CREATIVE_ALL_KEY58', [verb, t(kinds[kind].noun)]),
    button: t('MODAL_CREATIVE_ALL_KEY12'),
    danger: !expires,
  })
  if (!isYes) return
  // The statuses are read again because they may change while the dialog is open; the user is then
  // told and asked anew, with wording that fits.
  if (statuses() === asked) return expires ? 'expire' : 'delete'
  toast.info(t('CREATIVE_STATUS_CHANGED'))
  return confirmEnding(kind, creatives)
}

/** Expires or deletes, after a question. */
export function useEnding(kind: Kind, done: (wasDeleted: boolean) => void) {
  const { busy, run } = useAction((request: typeof deleteCreatives, creatives: Creative[]) =>
    request(creatives.map(({ id }) => id)),
  )

  /** A form expires its creative in a way of its own. */
  async function end(creatives: Creative[], expire?: () => unknown) {
    const way = await confirmEnding(kind, creatives)
    if (!way) return
    // With an `expire` of the caller's, neither the request nor `done` runs here.
    if (way === 'expire' && expire) return void expire()
    const answer = await (way === 'expire'
      ? run(expireCreatives, creatives.filter(isActive))
      : run(deleteCreatives, creatives))
    if (answer?.ok) done(way === 'delete')
  }

  return { busy, end }
}
