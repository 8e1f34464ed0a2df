/** At least 8 characters without a blank, a letter and a digit among them. */
export const isSoundPassword = (password: string) => /^(?=.*[A-Za-z])(?=.*\d)\S{8,}$/.test(password)
