/*
 * Holds the editor's model of a postback and converts it both ways. A setting starts from
 * newSetting or from a stored record, is checked by problemsOf, and leaves as fields for saving or
 * for a test. Ids are kept as strings in it, whatever type the server used.
 */
import type { PostbackChannel, PostbackParameter, StoredPostback } from './postbacks.api'
import { t } from './texts'

/**
 * Stands for no particular channel, and matches the site_id 0 that the server is sent.
 */
export const ALL_CHANNELS = '0'
export const ALL_STATUSES = 'All'

export interface PostbackSetting {
  id: string
  event_type: string
  channel: string
  url: string
  delivery_type: string
  merchant: string[]
  statuses: string[]
  parameters: PostbackParameter[]
  edit_mode: number
}

/** What the form can't do without. */
export interface EditorStart {
  setting: PostbackSetting
  sites: PostbackChannel[]
  token: string
}

/**
 * A function, so that each new form gets arrays of its own.
 */
export const newSetting = (): PostbackSetting => ({
  id: '',
  event_type: 'Transaction',
  channel: ALL_CHANNELS,
  url: '',
  delivery_type: 'POST',
  merchant: [],
  statuses: [ALL_STATUSES],
  parameters: [],
  edit_mode: 1,
})

/**
 * A site_id of 0 or an empty one becomes '0', the choice of all channels; 12 becomes '12'. A
 * record without statuses gives an empty list, not the 'All' of a new setting.
 */
export const settingOf = (id: string, stored: StoredPostback): PostbackSetting => ({
  id,
  event_type: stored.event_type,
  channel: String(stored.site_id || ALL_CHANNELS),
  url: stored.link_url,
  delivery_type: stored.delivery_type,
  merchant: (stored.mids || []).map(({ m_id }) => String(m_id)),
  statuses: stored.parameters?.select ?? [],
  parameters: stored.parameters?.return ?? [],
  edit_mode: stored.edit_mode,
})

/**
 * Returns a new list and leaves the given one as it was. Turning 'All' on replaces the rest:
 * ['Pending', 'Approved'] becomes ['All'].
 */
export function withStatus(statuses: string[], value: string, isOn: boolean) {
  if (!isOn) return statuses.filter((one) => one !== value)
  return value === ALL_STATUSES ? [value] : [...statuses, value]
}

/**
 * Each entry is false when its field is fine and a message otherwise, so the setting can be saved
 * when both are false.
 */
export const problemsOf = ({ url, parameters }: PostbackSetting) => ({
  url: !url && t('LINK_CANNOT_BE_EMPTY'),
  parameters: !parameters.length && t('PLEASE_SELECT_AT_LEAST_ONE_PARAMETER'),
})

/**
 * Channel '0' is sent as site_type 1 with site_id 0, and channel '12' as site_type 0 with site_id
 * '12'. Parameters and statuses travel as JSON text, but brands as ids joined by commas, so no
 * brands give an empty string.
 */
export function savedFields(setting: PostbackSetting, token: string) {
  const { id, channel, event_type, delivery_type, url, edit_mode } = setting
  return {
    token,
    id,
    ...(channel === ALL_CHANNELS ? { site_type: 1, site_id: 0 } : { site_type: 0, site_id: channel }),
    event_type,
    parameters_return: JSON.stringify(setting.parameters),
    parameters_select: JSON.stringify(setting.statuses),
    delivery_type,
    url,
    edit_mode,
    mids: setting.merchant.join(','),
  }
}

/**
 * The method is sent in lower case here, 'POST' as 'post', while saving keeps it as it is.
 */
export const testFields = ({ parameters, delivery_type, url }: PostbackSetting, token: string) => ({
  parameters_return: JSON.stringify(parameters),
  request_type: delivery_type.toLowerCase(),
  token,
  url,
})
