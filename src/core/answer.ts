/** What the back end sends: `code` 0 is success. */
export interface ApiResponse<T = unknown> {
  code: number
  message: string
  data: T
}

export type FailedOutcome =
  /** The back end said no; `message` has its words. */
  | 'refused'
  /** No answer, or none that can be read. */
  | 'unanswered'
  | 'offline'
  /** Overtaken, or asked for by a session or brand that is gone: show nothing. */
  | 'cancelled'
  /** The session ended; the person is on the way to sign-in. */
  | 'signedOut'

export interface Done<T> extends ApiResponse<T> {
  ok: true
  outcome: 'done'
}

export interface Failed extends ApiResponse {
  ok: false
  outcome: FailedOutcome
}

/** Every request ends in one of these; none throws. */
export type Answer<T> = Done<T> | Failed

export const done = <T>(data: T, message = ''): Done<T> => ({
  ok: true,
  outcome: 'done',
  code: 0,
  message,
  data,
})

/** The `code` of an unanswered request that took too long. */
export const TIMED_OUT = -2

export const failed = (outcome: FailedOutcome, message = '', code = -1, data: unknown = null): Failed => ({
  ok: false,
  outcome,
  code,
  message,
  data,
})

/** Reads what an answer brings into the form that screens use; what can't be read counts as no answer. */
export function reading<From, To>(answer: Answer<From>, read: (data: From) => To): Answer<To> {
  if (!answer.ok) return answer
  try {
    return { ...answer, data: read(answer.data) }
  } catch (error) {
    console.error(error)
    return failed('unanswered')
  }
}

/** True where nothing is to be said: the request was overtaken, or sign-in already says why. */
export const isSilent = (answer: Answer<unknown>) =>
  answer.outcome === 'cancelled' || answer.outcome === 'signedOut'
