/*
 * Picks the recipient names that fit into a given width and gives partner sets their translated
 * labels.
 */
import { sortBy } from 'es-toolkit'
import type { Person } from '../newsletters.api'
import { t } from '../texts'

const LETTER_WIDTH = 9

/** As many names as fit into so many pixels, the shortest first; and the others. */
export function fitNames<Entry extends { recipient_name: string }>(entries: Entry[], width: number) {
  const sorted = sortBy(entries, [(entry) => entry.recipient_name.length])
  let used = 0
  // The sum grows even for names that don't fit, so `shown` is always the head of `sorted` and the
  // slice below loses nobody. Lengths 5, 10 and 12 in 200 pixels add up to 45, 135 and 243, so two
  // are shown.
  const shown = sorted.filter((entry) => (used += entry.recipient_name.length * LETTER_WIDTH) < width)
  return { shown, more: sorted.slice(shown.length) }
}

export const tagNames = () => ({
  all: t('COMMON_ALL'),
  communicated: t('NEWSLETTER_COMMUNICATED'),
  followed: t('PARTNER_FOLLOWED'),
})

/**
 * `includes` works on a text as well as a list; labels keep this fixed order, and no tag gives
 * none.
 */
export const labelsOf = (tag: Person['tag']) =>
  (['communicated', 'followed'] as const)
    .filter((name) => tag?.includes(name))
    .map((name) => tagNames()[name])
