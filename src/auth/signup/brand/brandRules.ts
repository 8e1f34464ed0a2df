export const isEmail = (text: string) => /^[\w.%+'-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/.test(text)
export const isUserName = (text: string) => /^\w{6,30}$/.test(text)

/** With or without "https://", but with a dot in its host. */
export function isWebsite(text: string) {
  const whole = /^https?:\/\//i.test(text) ? text : `https://${text}`
  return URL.canParse(whole) && /[^.]\.[^.]/.test(new URL(whole).hostname)
}

/** Ranges are sent as they read, so they read alike in every language. */
export const revenueOptions = ['$0 - $100K', '$100K - $500K', '$500K - $1M', '$1M - $10M', '$10M+'].map(
  (label) => ({ label, value: label }),
)
