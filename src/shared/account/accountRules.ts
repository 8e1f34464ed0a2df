const SPECIAL = /[!-/:-<>-@[-`{-~]/
const ALLOWED_START = /^[A-Za-z\d!-/:-<>-@[-`{-~]{8}/

export const isLongEnough = (text: string) => text.length >= 2

export const isEmail = (text: string) => /^[\w.!#$%&'*+/=?^`{|}~-]+@[A-Za-z\d-]+(\.[A-Za-z\d-]+)*$/.test(text)

/** The rules that a password is held against while it is typed. */
export const passwordRules = (password: string) => ({
  passrule1: password.length >= 8,
  passrule2: /\d/.test(password),
  passrule3: /[A-Za-z]/.test(password),
  passrule4: SPECIAL.test(password),
})

/** Partners' passwords also need a special character, "=" not counted. */
export const isPartnerPassword = (password: string) =>
  ALLOWED_START.test(password) && Object.values(passwordRules(password)).every(Boolean)
