/*
 * Holds the fixed choices for the campaign filters, and the labels and tag colours for the states
 * of tasks and proposals. The lists share the shape of value and label; the two records are looked
 * up by the state's name.
 */
import type { TaskStatus } from './records'

/**
 * The options keep the order in which the labels are written.
 */
const optionsOf = (labels: Record<string, string>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }))

export const compensationList = optionsOf({
  proposal_price: 'Proposal Price',
  cps: 'CPS',
  gift_card: 'Gift Card',
  free_product: 'Free Product',
})
/**
 * Value and label are the same here. platformName searches this list too, so a changed spelling
 * also changes how campaigns show the platform.
 */
export const campaignPlatformList =
  'Facebook Instagram X Youtube Linkedin Pinterest TikTok Twitch Wechat Weibo RED Other'
    .split(' ')
    .map((name) => ({ value: name, label: name }))
export const brandTypeList = optionsOf({ dtc: 'DTC', amz: 'Amazon', wmt: 'Walmart' })
export const contentFormatList = optionsOf({ video: 'Video', image: 'Image', other: 'Other' })

export type TagType = 'primary' | 'success' | 'warning' | 'danger' | 'info'

/**
 * The Record type demands an entry for each TaskStatus, so a new status doesn't compile until it
 * has a label and a colour here.
 */
export const taskStatus: Record<TaskStatus, { label: string; type: TagType }> = {
  unstarted: { label: 'Unstarted', type: 'info' },
  awaiting_review: { label: 'Awaiting review', type: 'warning' },
  to_be_revised: { label: 'To be Revised', type: 'danger' },
  to_be_posted: { label: 'To be Posted', type: 'primary' },
  completed: { label: 'Completed', type: 'success' },
  expired: { label: 'Expired', type: 'info' },
}

/** By a proposal's `status_txt`; the closed ones are quiet. */
export const groupTypes: Record<string, TagType> = {
  Pending: 'warning',
  Participating: 'primary',
  Declined: 'danger',
  Completed: 'success',
}
