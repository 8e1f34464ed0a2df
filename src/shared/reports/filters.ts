import type { BrandUserInfo } from '@/core/session/records'
import type { SelectOption } from '@/shared/selectors/options'

export interface Choice extends SelectOption {
  /** What a search looks through, if not the label. */
  words?: string
}

/** What a marketplace report asks for; what isn't chosen is left out. */
export interface ReportFilterParams {
  start_date?: string
  end_date?: string
  publisher_uid?: string
  publisher_site_id?: string
  partner_group?: string
}

export const narrowed = (choices: Choice[], search: string) =>
  choices.filter(({ label, words = label }) => words.toLowerCase().includes(search.toLowerCase()))

export const joined = (chosen: SelectOption[]) => chosen.map(({ value }) => value).join(',') || undefined

/** Reports know the group that every partner starts in as 0. */
export const groupChoices = (groups: BrandUserInfo['group_list'] = []): Choice[] =>
  groups.map(({ id, name, is_default }) => ({ label: name, value: Number(is_default) === 1 ? 0 : id }))
