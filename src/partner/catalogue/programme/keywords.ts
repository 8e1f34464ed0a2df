/** Every word begins with a large letter. */
export const formatKeywords = (text: string | null | undefined) =>
  (text ?? '')
    .split(/\s+/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')
