/*
 * Converts a campaign task between its record and its form: `taskValues` fills the form,
 * `taskProblems` checks it and `taskOf` builds the record to send. Each deadline window is a
 * single value in the form and two fields in the record.
 */
import { required } from '@/shared/forms/problems'
import { daysOf, numberOrNull, secondsOf } from '../campaign'
import type { CampaignTask } from '../records'
import { t } from '../texts'

export const formats = {
  Video: 'CAMP_CREATE_VIDEO',
  Image: 'CAMP_CREATE_IMAGE',
  Other: 'CAMP_CREATE_OTHER',
} as const

/** Of a format, or of a platform; most names are the same in all languages. */
export const wordOf = (name: string) => (name in formats ? t(formats[name as keyof typeof formats]) : name)

/**
 * Accepts both shapes of the record's fields and drops empty entries: "a,,b" gives a and b, and a
 * missing value gives an empty list.
 */
export const entriesOf = (value?: string | string[]) =>
  (Array.isArray(value) ? value : (value ?? '').split(',')).filter(Boolean)
/**
 * Renames one platform on the way in; `taskOf` doesn't rename it back, so `RED` is what is sent.
 */
export const platformsOf = (task?: CampaignTask) =>
  entriesOf(task?.platform).map((name) => (name === 'XiaoHongShu' ? 'RED' : name))

/**
 * Only the first format is kept, and a suggested price of 0 becomes null.
 */
export const taskValues = (task?: CampaignTask) => ({
  format: entriesOf(task?.format)[0] ?? '',
  platform: platformsOf(task),
  quantity: numberOrNull(task?.quantity),
  review: daysOf(task?.deadline_review_start, task?.deadline_review_end),
  post: daysOf(task?.deadline_post_start, task?.deadline_post_end),
  suggested_price: Number(task?.suggested_price) || null,
  hashtags: task?.hashtags ?? '',
  at: task?.at ?? '',
  postcaption: task?.postcaption ?? '',
})
type TaskValues = ReturnType<typeof taskValues>

/**
 * A quantity must be a whole number from 1 up: 3 passes, while 0, 1.5 and null don't. An empty
 * price is checked as 0 and passes; a negative one fails.
 */
export const taskProblems = ({ format, platform, quantity, review, post, suggested_price }: TaskValues) => ({
  format: required(format, t('COMMON_INPUT') + t('CAMP_TASK_KEY1')),
  platform: required(platform, t('COMMON_INPUT') + t('PLATFORM')),
  quantity: !/^[1-9]\d*$/.test(String(quantity)) && t('CAMP_TASK_KEY9'),
  review: required(review, `${t('ACCOUNT_DETAILS_EDIT_KEY9')} ${t('CAMP_TASK_KEY3')}`),
  post: required(post, `${t('ACCOUNT_DETAILS_EDIT_KEY9')} ${t('CAMP_TASK_KEY4')}`),
  suggested_price: !/^\d+(\.\d+)?$/.test(String(suggested_price ?? 0)) && t('CAMP_TASK_KEY10'),
})

/**
 * Call it after the problems are cleared, because `quantity!` doesn't turn a null into a number.
 */
export function taskOf({ review, post, quantity, suggested_price, ...others }: TaskValues): CampaignTask {
  const [deadline_review_start, deadline_review_end] = secondsOf(review)
  const [deadline_post_start, deadline_post_end] = secondsOf(post)
  return {
    ...others,
    quantity: quantity!,
    suggested_price: suggested_price ?? undefined,
    deadline_review_start,
    deadline_review_end,
    deadline_post_start,
    deadline_post_end,
  }
}
