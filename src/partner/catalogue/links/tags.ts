/** Requests name all tags in one field, with commas between them. */
export const hasComma = (tag: string) => tag.includes(',')
export const joinedTags = (tags: string[]) => tags.filter(Boolean).join(',') || undefined
