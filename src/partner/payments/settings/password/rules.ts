export const PASSWORD_LENGTH = 6

/** Each rule of a payment password by its text, and whether it is met. */
export const passwordRules = (password: string, repeated: string) => ({
  LOGIN_PASSWORD2_1: password.length === PASSWORD_LENGTH,
  LOGIN_PASSWORD4: /\d/.test(password),
  LOGIN_PASSWORD5: /[a-z]/i.test(password),
  LOGIN_PASSWORD8: repeated !== '' && repeated === password,
})
