/*
 * Picks the header's words from the most specific source to the most general: the page's own
 * title, the partner of an open conversation, a stored subject, and last the title from the
 * shell's tables.
 */
import type { OpenPage } from '@/core/pages/pageNames'
import { session } from '@/core/storage'
import { type AppShellConfig, isConversation, titlesOf } from './shell'
import { t } from './texts'

type Page = Pick<OpenPage, 'name' | 'query' | 'params'>

/** What the header calls a page; one about a person or a letter says its own name. */
export function headTitle(config: AppShellConfig, page: Page, ownTitle = '') {
  const { name, query, params } = page
  if (ownTitle) return ownTitle
  if (isConversation(config, page) && query.chatName) {
    return query.chatPid ? `${query.chatName} (${t('ID')}: ${query.chatPid})` : String(query.chatName)
  }
  if (name === 'newsDetail') {
    const subject = session.readJson<{ subject?: string }>('newsDetail')?.subject
    if (subject) return subject
  }
  // Route params are strings, hence the conversion.
  if (name === 'createNew' && Number(params.isEdit) === 1) return t('COMMON_EDIT')
  const { title } = titlesOf(config, name)
  // Stays empty for a page that has no title.
  return title && config.text(title)
}
