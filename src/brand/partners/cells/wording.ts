/** Descriptions arrive with the quotes and line breaks of the file they once stood in. */
export function normalizeDetailText(text: string | null | undefined) {
  const plain = (text ?? '')
    .trim()
    .replace(/\\(["'])/g, '$1')
    .replaceAll('\\n', '\n')
  return /^(["']).*\1$/s.test(plain) && plain.length > 1 ? plain.slice(1, -1).trim() : plain
}

/** The host name of an address, or all of it where there is none to be found. */
export const extractDomain = (address: string) =>
  (URL.canParse(address) && new URL(address).hostname.replace(/^www\./, '')) || address
