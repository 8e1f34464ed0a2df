/** A partner's token. */
export const maskToken = (token: string) =>
  token.length > 6 ? `${token.slice(0, 3)}****${token.slice(-3)}` : token

/** A brand's token or secret. */
export const maskCredential = (value: string) =>
  value.length > 8 ? `${value.slice(0, 4)}********${value.slice(-4)}` : value
