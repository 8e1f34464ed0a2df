/** "QX" and the id, filled with zeros to eight digits at least. */
export const siteIdOf = (mediumId: string) => Number(mediumId.replace(/^\D+/, ''))

/** A lone "%" can't be decoded: such a target wasn't encoded. */
export function decodedTarget(link: string) {
  try {
    return decodeURIComponent(link)
  } catch {
    return link
  }
}
