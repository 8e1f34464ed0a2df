import type { RelationshipStatus } from '../records'
import { t } from './texts'

const looks = {
  invited: { text: 'PARTNER_INVITES', type: 'primary' },
  not_invited: { text: 'ROUTE_CAMP_ACC_KEY20', type: 'info' },
  new_partners: { text: 'PARTNER_PEND', type: 'warning' },
  joined: { text: 'DATAFEED_JOINED', type: 'success' },
  active: { text: 'ROUTE_CAMP_ACC_KEY25', type: 'success' },
  declined: { text: 'CAMP_PROPOSAL_KEY10', type: 'danger' },
  blocked: { text: 'CAMP_PROPOSAL_KEY28', type: 'info' },
} as const

/** What a filter offers: a removed partner is found in its own list only. */
export const relationshipStatusOptions = () =>
  Object.entries(looks)
    .filter(([value]) => value !== 'blocked')
    .map(([value, { text }]) => ({ value: value as RelationshipStatus, label: t(text) }))

/** The word and the colour for a relationship; what has no word of its own is shown as it came. */
export function relationLabel(status: RelationshipStatus | '' | undefined) {
  const look = status && status in looks ? looks[status as keyof typeof looks] : undefined
  return { text: look ? t(look.text) : status || '-', type: look?.type ?? ('info' as const) }
}

const platformTexts = {
  joined: 'PARTNER_PLATFORM_STATUS_JOINED',
  invited: 'PARTNER_PLATFORM_STATUS_INVITED',
  not_invited: 'PARTNER_PLATFORM_STATUS_NOT_INVITED',
  declined: 'PARTNER_PLATFORM_STATUS_DECLINED',
  blocked: 'PARTNER_PLATFORM_STATUS_BLOCKED',
  new_partners: 'PARTNER_PLATFORM_STATUS_NEW_PARTNERS',
  active: 'ROUTE_CAMP_ACC_KEY25',
  pending: 'PARTNER_PLATFORM_STATUS_PENDING',
} as const

/** The same beside one account of an influencer. */
export const getPlatformStatus = (status?: RelationshipStatus) =>
  status && status in platformTexts ? t(platformTexts[status]) : (status ?? '')
