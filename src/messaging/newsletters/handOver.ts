import type { NewsletterTemplate } from '@/brand/partners'
import { goTo } from '@/core/pages/current'
import { useBrandStore } from '@/core/session/brandStore'
import { local, session } from '@/core/storage'
import { isProgramStatusOff } from '@/shared/global/useBrandGlobal'
import type { SentNewsletter } from './newsletters.api'

interface Shelf<Key> {
  readJson<T>(key: Key): T | null
  write(key: Key, value: string): boolean
  remove(key: Key): void
}

function owner() {
  const { user, merchant } = useBrandStore().accountDetails
  return `${user.uid}/${merchant.id}`
}

/** A record that one page leaves for the next. Another user or brand in this browser finds none. */
const handOver =
  <Row extends object>() =>
  <Key extends string>(shelf: Shelf<Key>, key: NoInfer<Key>) => ({
    keep: (row: Row) => shelf.write(key, JSON.stringify({ ...row, owner: owner() })),
    read(): Row | undefined {
      const kept = shelf.readJson<Row & { owner?: string }>(key)
      return kept?.owner === owner() ? kept : undefined
    },
    forget: () => shelf.remove(key),
  })

export const openedLetter = handOver<SentNewsletter>()(session, 'newsDetail')
export const editedLetter = handOver<SentNewsletter>()(local, 'editLetterInf')
export const editedTemplate = handOver<NewsletterTemplate>()(session, 'tempDetail')

export const compose = () => isProgramStatusOff() || goTo({ name: 'createNew' })

export function editLetter(letter: SentNewsletter) {
  // If storage is full, the letter edited before mustn't open in its place.
  editedLetter.forget()
  editedLetter.keep(letter)
  void goTo({ name: 'createNew', params: { isEdit: 1 } })
}
