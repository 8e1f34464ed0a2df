export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly data: unknown = null,
  ) {
    super(message)
  }
}

/** Ends an action with a failure code and the words that the screen shows. */
export function refuse(code: number, message: string, data?: unknown): never {
  throw new Refusal(code, message, data)
}
