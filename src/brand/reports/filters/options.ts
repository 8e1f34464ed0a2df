/*
 * Supplies the choices of the report filters as pairs of value and label. They are functions and
 * not constants, because the labels are looked up and the countries read from the brand store at
 * each call.
 */
import { useBrandStore } from '@/core/session/brandStore'
import type { SelectOption } from '@/shared/selectors/options'
import { type ReportText, t } from '../texts'

/** Options from their text keys by value, in the language of the moment. */
export const worded = (keys: Record<string, ReportText>): SelectOption[] =>
  Object.entries(keys).map(([value, key]) => ({ value, label: t(key) }))

export const deviceOptions = () =>
  worded({ pc: 'PERFORMANCE_FILTER_KEY18', mobile: 'PERFORMANCE_FILTER_KEY19' })

export const channelTypeOptions = () =>
  worded({
    WEBSITE: 'PERFORMANCE_FILTER_KEY9',
    SOCIAL_NETWORK: 'PERFORMANCE_FILTER_KEY10',
    MOBILE: 'PERFORMANCE_FILTER_KEY11',
  })

/**
 * Written out instead of using worded, since object keys would turn 1 and 0 into text and put 0
 * first.
 */
export const partnerTypeOptions = () => [
  { value: 1, label: t('PERFORMANCE_FILTER_KEY12') },
  { value: 0, label: t('PERFORMANCE_FILTER_KEY13') },
]

export const transactionCategoryOptions = () =>
  worded({
    bonus: 'PERFORMANCE_FILTER_CATEGORY_BONUS',
    collaboration_payout: 'PERFORMANCE_FILTER_CATEGORY_COLLABORATION',
    standard_order: 'PERFORMANCE_FILTER_CATEGORY_STANDARD',
  })

/**
 * The choices appear in the order written here, as text keys keep their order.
 */
export const transactionStatusOptions = () =>
  worded({
    new: 'TRANS_KEY4',
    void: 'TRANS_KEY3',
    mixed: 'TRANS_KEY10',
    effective: 'TRANS_KEY2',
    paid: 'TRANS_KEY5',
  })

export const timeGroupOptions = () =>
  worded({
    daily: 'PERFORMANCE_DAY',
    weekly: 'PERFORMANCE_WEEK',
    monthly: 'PERFORMANCE_MONTH',
    yearly: 'PERFORMANCE_YEAR',
  })

/**
 * Labels are the English names, whatever the language.
 */
export const countryOptions = () =>
  useBrandStore().countries.map(({ id, name_en }) => ({ value: id, label: name_en }))
