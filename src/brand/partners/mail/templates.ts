import { type Answer, sayFailure } from '@/core/api'
import type { Id } from '@/core/session/records'
import { isEmptyBody } from '@/shared/editor'
import type { Mail, NewsletterTemplate } from './mail.api'

/** The template that a mail was taken from, which saving overwrites. */
export interface ChosenTemplate {
  template: NewsletterTemplate
  group_id: Id
}

/** What to say of a mail that lacks something, or nothing. */
export const lackOf = ({ subject, content }: Mail, noSubject: string, noText: string) =>
  !subject.trim() ? noSubject : isEmptyBody(content) ? noText : ''

/** Who may invite but not keep templates simply has none. */
export function rowsOrNone<Row>(answer: Answer<Row[] | null>) {
  if (answer.ok) return answer.data ?? []
  if (!/permission not found/i.test(answer.message)) sayFailure(answer)
  return []
}
