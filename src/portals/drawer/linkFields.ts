import { upperFirst } from 'es-toolkit'

/** A publisher's own tag for a link; it may be empty. */
export const isTag = (tag: string) => tag !== '0' && tag.length <= 64 && !/[/<>?\\*:',.@\s]/.test(tag)

/** "short_link" reads "Short Link". */
export const linkName = (kind: string) => kind.split('_').map(upperFirst).join(' ').trim() || kind
