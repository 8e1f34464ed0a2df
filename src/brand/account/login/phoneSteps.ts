/** A number is changed by a code to the former one, then by one to the new; a first number needs only the first two. */
export type PhoneStep = 'number' | 'code' | 'newNumber' | 'newCode'

/** Nothing after the last step. */
export const stepAfter = (step: PhoneStep, hasPhone: boolean) =>
  (
    ({
      number: 'code',
      code: hasPhone ? 'newNumber' : undefined,
      newNumber: 'newCode',
      newCode: undefined,
    }) as const
  )[step]

/** The former number's code is used up, so the way back passes it. */
export const stepBefore = (step: PhoneStep) =>
  (({ number: undefined, code: 'number', newNumber: 'number', newCode: 'newNumber' }) as const)[step]

export const placeOf = (step: PhoneStep) => ({ number: 1, code: 1, newNumber: 2, newCode: 3 })[step]
