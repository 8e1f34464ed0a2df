import { escapeRegExp } from 'es-toolkit'
import type { Id } from '@/core/session/records'
import { htmlToPlainText } from '@/shared/editor'

/** A text as what stands before the first place of a word, the word as it is written there, and the rest. */
export function splitAt(text: string, word = ''): [before: string, found: string, after: string] {
  const match = word && new RegExp(escapeRegExp(word), 'i').exec(text)
  if (!match) return [text, '', '']
  return [text.slice(0, match.index), match[0], text.slice(match.index + match[0].length)]
}

/** A body in one line of plain text; a pasted mail's styles and scripts are none of it. */
export const previewOf = (html?: string) =>
  htmlToPlainText(html?.replace(/<(style|script)\b[^]*?<\/\1>/gi, '')).replace(/[\s↵]+/g, ' ')

export const rateText = (fraction: Id) => `${Math.round((Number(fraction) || 0) * 1000) / 10}%`
