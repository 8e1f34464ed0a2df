/*
 * Sorts stored link parameters into fixed and custom ones, checks them and builds a preview of the
 * address. `divide` comes first, since `problemOf` takes its two groups and treats them
 * differently; `previewOf` takes a plain list of rows.
 */
import { partition } from 'es-toolkit'
import { t } from './texts'
import type { LinkParameter } from './utm.api'

/**
 * These names are exempt from the character check, but not from the one for completeness.
 */
const FIXED = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_content']

/** What the platform calls a value in an address, where that isn't its type. */
const macros: Record<string, string> = {
  CHANNEL_ID: 'PUBLISHER_ID',
  CHANNEL_NAME: 'PUBLISHER_NAME',
  CHANNEL_URL: 'PUBLISHER_URL',
  PUBLISHER_ID: 'PUBLISHER_GROUP_ID',
  PUBLISHER_NAME: 'PUBLISHER_GROUP_ACCOUNT_NAME',
}

/**
 * A function, so that the labels are looked up at each call. The UID entries run UID, UID2 to
 * UID5: the first has no number.
 */
export const typeOptions = () => [
  { value: 'CHANNEL_ID', label: t('TOOLS_UTM_SETTING_KEY12') },
  { value: 'CHANNEL_NAME', label: t('TOOLS_UTM_SETTING_KEY13') },
  { value: 'CHANNEL_URL', label: t('TOOLS_UTM_SETTING_KEY14') },
  { value: 'CONTENT_ID', label: t('TOOLS_UTM_SETTING_KEY15') },
  { value: 'CLICK_ID', label: t('TOOLS_UTM_SETTING_KEY16') },
  { value: 'PUBLISHER_ID', label: t('TOOLS_UTM_SETTING_KEY17') },
  { value: 'PUBLISHER_NAME', label: t('TOOLS_UTM_SETTING_KEY18') },
  ...['', 2, 3, 4, 5].map((nth) => ({ value: `UID${nth}`, label: t('TOOLS_UTM_SETTING_KEY19') + nth })),
  { value: 'CUSTOM', label: t('TOOLS_UTM_SETTING_KEY20') },
]

/**
 * Keys count within each group: from a, utm_source, b come a fixed row with key 0 and custom rows
 * with keys 0 and 1. They are therefore not unique across both groups.
 */
export function divide(stored: LinkParameter[]) {
  const numbered = (rows: LinkParameter[]): LinkParameter[] => rows.map((row, key) => ({ ...row, key }))
  const [fixed, custom] = partition(stored, ({ name }) => FIXED.includes(name))
  return { fixed: numbered(fixed), custom: numbered(custom) }
}

/**
 * Empty text passes here, so that it is reported as incomplete and not as miswritten.
 */
const isPlain = (text?: string) => !text || /^[\w-]+$/.test(text)

const isMiswritten = ({ name, type, value }: LinkParameter) =>
  !isPlain(name) || (type === 'CUSTOM' && !isPlain(value))
/**
 * `value` is needed only for CUSTOM.
 */
const isIncomplete = ({ name, type, value }: LinkParameter) => !name || !type || (type === 'CUSTOM' && !value)

/** Only the brand's own parameters are held to plain characters. */
export function problemOf({ fixed, custom }: ReturnType<typeof divide>) {
  if (custom.some(isMiswritten)) return t('TOOLS_UTM_SETTING_KEY22')
  if ([...fixed, ...custom].some(isIncomplete)) return t('TOOLS_UTM_SETTING_KEY10')
}

/**
 * A type without a macro stands for itself, as UID3 gives `{UID3}`, and each blank in a name
 * becomes "_". Values are shown as typed, without encoding.
 */
export function previewOf(rows: LinkParameter[]) {
  const parts = rows.map(({ name, type = '', value }) => {
    const filling = type === 'CUSTOM' ? (value ?? '') : `{${macros[type] ?? type}}`
    return `${(name ?? '').replace(/\s/g, '_')}=${filling}`
  })
  return `https://{YOUR_URL}/?qxtid={Track_Code}&${parts.join('&')}`
}
