/*
 * Runs the form for a campaign's main information, in the builder and on a saved campaign; whether
 * `stored` is given decides between the two. The record becomes form values, these are checked,
 * and the caller's `send` receives them still in that form. `mainInfoOf` and `basicChange` then
 * turn them into fields for the back end.
 */
import { isEqual, omit } from 'es-toolkit'
import type { Answer } from '@/core/api'
import { toast } from '@/core/toast'
import { required } from '@/shared/forms/problems'
import { useForm } from '@/shared/forms/useForm'
import { dayOf, daysOf, numberOrNull, secondsOf, today } from '../campaign'
import type { CampaignRecord, MainInfo } from '../records'
import { t } from '../texts'
import { compensationOf, payFault, payGap, payOf } from './compensation'

const USD = '2'
/**
 * The builder's key, then the saved campaign's: the same order as in `payGap`, so one index serves
 * both.
 */
const BLANK_NAME = ['CAMP_CREATE_KEY11', 'CAMP_MODAL_KEY13'] as const

const mainValues = (stored?: MainInfo) => ({
  name: stored?.name ?? '',
  pay: payOf(stored),
  currency_id: String(stored?.currency_id ?? USD) as string | null,
  amount_total: numberOrNull(stored?.amount_total),
  days: daysOf(stored?.start_time, stored?.end_time),
  description: stored?.description ?? '',
  objective: stored?.objective ?? '',
})
export type MainValues = ReturnType<typeof mainValues>

/**
 * The `!` marks rely on the form's rules, which require a currency and an amount.
 */
export function mainInfoOf({ pay, days, currency_id, amount_total, ...texts }: MainValues): MainInfo {
  const [start_time, end_time] = secondsOf(days)
  return {
    ...texts,
    currency_id: currency_id!,
    amount_total: amount_total!,
    start_time,
    end_time,
    ...compensationOf(pay),
  }
}

/** The back end takes a change with the form's own view of pay and days beside the fields. */
export function basicChange(values: MainValues, stored: CampaignRecord) {
  const { pay } = values
  const info = mainInfoOf(values)
  // With pay unchanged, the free sample flag goes out as true or false, and being spread later it
  // replaces the `'1'` of `compensationOf`. With pay changed, it is `'1'` or left out.
  const free = isEqual(pay, payOf(stored)) ? { free_product_enable: pay.isFree } : {}
  // `duration` repeats the days as ISO text: 1700000000 seconds becomes
  // `2023-11-14T22:13:20.000Z`.
  return {
    ...omit(info, ['currency_id']),
    ...free,
    platforms: stored.platforms,
    payout: {
      ...compensationOf(pay),
      ...free,
      isCheck1: pay.price.isOn,
      isCheck2: pay.cps.isOn,
      isCheck3: pay.gift.isOn,
    },
    duration: secondsOf(values.days).map((time) => new Date(time * 1000).toISOString()),
  }
}

export function useMainInfo(
  send: (values: MainValues) => Promise<Answer<unknown>> | void,
  stored?: MainInfo,
  done?: () => void,
) {
  return useForm(mainValues(stored), {
    checkOn: 'submit',
    rules(values) {
      const fault = payFault(values.pay, Boolean(stored))
      const said = fault && t(fault[stored ? 1 : 0])
      // A last day in the past is refused unless it is the one already stored, so an ended
      // campaign can still have its other fields changed.
      const [, last = ''] = values.days
      // A fault in one range is filed under its kind, as `{ cps: said }`; when nothing is offered
      // it belongs to pay as a whole.
      return {
        name: !values.name && t(stored ? 'CAMP_MODAL_KEY3' : 'CAMP_CREATE_NAME_TIP'),
        pay: fault?.[2] ? { [fault[2]]: said } : said,
        currency_id: required(values.currency_id, t('CAMP_CREATE_CURRENCY_TIP')),
        amount_total: required(values.amount_total, t(stored ? 'CAMP_MODAL_KEY5' : 'CAMP_CREATE_AMOUNT_TIP')),
        days:
          required(values.days, t(stored ? 'CAMP_MODAL_KEY12' : 'CAMP_CREATE_KEY4')) ||
          (last < today() && last !== dayOf(stored?.end_time) && t('CAMP_END_PAST')),
        description: required(values.description, t(stored ? 'CAMP_MODAL_KEY8' : 'CAMP_CREATE_DESC_TIP')),
        objective: required(values.objective, t('CAMP_CREATE_GOAL_TIP')),
      }
    },
    send(values) {
      // A name of spaces alone passes the rules and is caught here, as is a ticked kind that lacks
      // a bound. Either shows a toast, and the caller's `send` isn't reached.
      const gap = values.name.trim() ? payGap(values.pay) : BLANK_NAME
      if (!gap) return send(values)
      toast.error(t(gap[stored ? 1 : 0]))
    },
    done,
  })
}
