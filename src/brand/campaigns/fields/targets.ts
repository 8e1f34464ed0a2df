/*
 * Turns a stored targeting record into form values, checks them on submit and passes the caller's
 * `send` a record in the request shape. Whether `stored` is given decides more than the starting
 * values: it also picks the problem texts and the toast setting. The two age bounds live as one
 * pair in the form and are spread into three fields on the way out.
 */
import type { Answer } from '@/core/api'
import { required } from '@/shared/forms/problems'
import { useForm } from '@/shared/forms/useForm'
import { numberOrNull } from '../campaign'
import type { Place, Targets } from '../records'
import { t } from '../texts'

export const genders = {
  Male: 'CAMP_CREATE_MALE',
  Female: 'CAMP_CREATE_FAMALE',
  All: 'CAMP_CREATE_ALL',
} as const
export const genderText = (gender: string) =>
  gender in genders ? t(genders[gender as keyof typeof genders]) : gender

function targetValues(stored?: Targets) {
  // Rows whose country is missing, zero or not numeric are dropped. If none is left, one empty row
  // takes their place, so the list never starts empty.
  const places = (stored?.location ?? []).filter(({ country_id }) => Number(country_id))
  return {
    location: (places.length
      ? places.map(({ country_id, city }) => ({ country_id: Number(country_id), city }))
      : [{}]) as Place[],
    gender: stored?.gender ?? null,
    age: { lower: numberOrNull(stored?.age_lower), upper: numberOrNull(stored?.age_upper) },
    interests: stored?.interests ?? '',
    target_description: stored?.target_description ?? '',
  }
}

export function useTargets(
  send: (targets: Targets) => Promise<Answer<unknown>> | void,
  stored?: Targets,
  done?: () => void,
) {
  return useForm(targetValues(stored), {
    checkOn: 'submit',
    toasts: stored && 'error',
    // One row with a country is enough. Equal ages pass: 25 to 25 is accepted, 30 to 25 is not.
    rules: ({ location, gender, age: { lower, upper }, interests }) => ({
      location:
        !location.some(({ country_id }) => country_id) &&
        t(stored || location.some(({ city }) => city) ? 'CAMP_MODAL_KEY17' : 'CAMP_CREATE_COUNTRY_TIP'),
      gender: required(gender, t('CAMP_CREATE_GENDER_TIP')),
      age:
        lower === null || upper === null
          ? t(stored ? 'CAMP_MODAL_KEY15' : 'CAMP_CREATE_KEY5')
          : lower > upper && t(stored ? 'CAMP_MODAL_KEY16' : 'CAMP_CREATE_KEY6'),
      interests: required(interests, t('CAMP_CREATE_INTER_TIP')),
    }),
    // The `!` marks lean on the rules above, which report a missing gender or age bound.
    send: ({ age, gender, ...others }) =>
      send({
        ...others,
        gender: gender!,
        age_group: { fromNum: age.lower!, toNum: age.upper! },
        age_lower: age.lower!,
        age_upper: age.upper!,
      }),
    done,
  })
}
