import type { Id } from '@/core/session/records'
import { t } from './texts'

/** The service's own names, which are sent as they are. */
// prettier-ignore
export const categories = [
  'Education', 'Vehicles & Transportation', 'Baby, Kids, & Maternity', 'Financial Services',
  'Beauty & Personal Care', 'Tech & Electronics', 'Appliances', 'Travel', 'Pets', 'Apps',
  'Apparel & Accessories', 'News & Entertainment', 'Games', 'Food & Beverage', 'Sports & Outdoors',
  'Lifestyle', 'Health & Wellness', 'Fitness',
].map((name) => ({ value: name, label: name }))

export const shippingTimes = () =>
  (['0', '2_3', '5_7', '1_2W', '3_4W', '1_2M'] as const).map((span, place) => ({
    value: (place + 1) as Id,
    label: t(`MEDIA_CAMPAIGN_SHIP_${span}`),
  }))

const statuses = {
  draft: { text: 'MEDIA_CAMPAIGN_STATUS_DRAFT', type: 'info', page: 'editor' },
  unpaid: { text: 'MEDIA_CAMPAIGN_STATUS_UNPAID', type: 'warning', page: 'view' },
  paid: { text: 'MEDIA_CAMPAIGN_STATUS_PAID', type: 'primary', page: 'editor' },
  created: { text: 'MEDIA_CAMPAIGN_STATUS_CREATED', type: 'success', page: 'view' },
} as const

/** The word and the colour of a status, and the service's page that it leads to. */
export function statusLook(status: string) {
  const look = Object.hasOwn(statuses, status) ? statuses[status as keyof typeof statuses] : undefined
  return { text: look ? t(look.text) : status, type: look?.type ?? ('info' as const), page: look?.page }
}
