import type { PartnerUserInfo } from '@/core/session/records'
import type { Whitelist } from '@/shared/html/sanitizeHtml'
import type { Example } from './example'
import { t } from './texts'

/** Names with their descriptions, which are HTML. */
export type Rows = Record<string, string>

/** One documented call of the partners' API. */
export interface ApiDoc {
  layout?: 'datafeed' | 'coupon'
  summary?: string
  /** The history of changes. */
  updates?: string[]
  /** Below the API's host. */
  path: string
  methods: string[]
  required?: Rows
  optional?: Rows
  returned?: Rows
  codes?: Rows
  example: Example
  /** The optional row `categories` lists the platform's own. */
  withCategory?: boolean
  isWithAllChannels?: boolean
  /** Fields that the API doesn't give to this account. */
  withheld?: (account: PartnerUserInfo) => string[]
}

export const descriptionTags: Whitelist = Object.fromEntries(
  ['div', 'p', 'br', 'ul', 'li', 'span'].map((tag) => [tag, ['class']]),
)

export const bullets = (options: string[]) =>
  `<ul>${options.map((option) => `<li>${option && `- ${option}`}</li>`).join('')}</ul>`

export const optionList = (lead: string, options: string[]) =>
  `${lead}<br><br>${t('AVAILABLE_FILTER')}: ${bullets(options)}`
