import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface Mail {
  subject: string
  /** HTML. */
  content: string
}

export interface NewsletterTemplate extends Mail {
  id: Id
  name: string
  updated_time?: Id
}

/** A folder of templates; it has nothing to do with the groups of partners. */
export interface NewsletterTemplateGroup {
  group_id: Id
  group_name: string
  template_list?: NewsletterTemplate[]
}

const newsletter = (action: string) => `/api_admin.php?a=newsletter/${action}`

export const searchTemplates = (word?: string) =>
  ApiClient.get<NewsletterTemplateGroup[] | null>(newsletter('search_template'), { params: { word } })
/** With an `id` it overwrites that template. */
export const saveTemplate = (template: Mail & { id?: Id; name: string; group_ids: Id }) =>
  ApiClient.post(newsletter('save_template'), template)
export const listFolders = () => ApiClient.get<{ id: Id; name: string }[] | null>(newsletter('group_list'))
export const saveFolder = (folder: { id?: Id; name: string }) =>
  ApiClient.post<{ id: Id }>(newsletter('save_group'), folder)
