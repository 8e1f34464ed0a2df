import { formRegex } from '@/core/constants'

export function withScheme(typed: string) {
  const address = typed.trim()
  return /^https?:\/\//i.test(address) ? address : `https://${address}`
}

export const isSiteAddress = (typed: string) =>
  formRegex.url.test(typed.trim()) && URL.canParse(withScheme(typed))

/** What is wrong with the address of a brand that is to be added. */
export function newSiteFault(typed: string, kind: 'default' | 'kestrom') {
  if (kind === 'kestrom') return typed.includes('www.amazon.') ? undefined : 'notAmazon'
  if (!isSiteAddress(typed)) return 'format'
  if (typed.includes('.amazon.') && !/www\.amazon\..+\/stores\/[\w-]+\/page/i.test(typed)) return 'noStore'
}
