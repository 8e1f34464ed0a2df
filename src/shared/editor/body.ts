const entities = { '&nbsp;': ' ', '&lt;': '<', '&gt;': '>', '&quot;': '"', '&#39;': "'", '&amp;': '&' }

/** What was typed into a plain field, as the HTML that messages and mails carry. */
export const plainTextToHtml = (text: string | null | undefined) =>
  (text ?? '')
    .replace(/[&<>"']/g, (sign) => Object.entries(entities).find(([, plain]) => plain === sign)![0])
    .replace(/\r\n?|\n/g, '<br>')

/** Nothing closes a "<" after the last ">": looking for its end at each of them would take seconds in a long text. */
function withoutTags(html: string) {
  const end = html.lastIndexOf('>') + 1
  return html.slice(0, end).replace(/<[^>]*>/g, '') + html.slice(end)
}

export const htmlToPlainText = (html: string | null | undefined) =>
  withoutTags((html ?? '').replace(/<br\s*(?:\/\s*)?>|<\/\s*(p|div|li|h[1-6]|tr)\s*>/gi, '\n'))
    .replace(/&(nbsp|lt|gt|quot|#39|amp);/gi, (name) => entities[name.toLowerCase() as keyof typeof entities])
    .replace(/\n{3,}/g, '\n\n')
    .trim()

/** It has no text, no picture and no attachment. */
export const isEmptyBody = (html: string | null | undefined) =>
  !htmlToPlainText(html) && !/<img\s|data-w-e-type="attachment"/i.test(html ?? '')

const startTag = /<(\w+)((?:[^>"]|"[^"]*")*)>/g
const mailStyles: Record<string, string> = {
  table: ' border="1" cellspacing="0" cellpadding="8"',
  th: ' style="background-color: #f5f2f0"',
}

/** The editor's HTML as it is stored: mail programs have no style sheet, and give an empty paragraph no height. */
export function toStored(html: string) {
  if (isEmptyBody(html)) return ''
  return html
    .replace(startTag, (_, tag: string, attributes: string) => {
      const own = attributes
        .replace(/( data-w-e-is-(?:void|inline))=""/g, '$1')
        .replace(/[<>]/g, plainTextToHtml)
      return `<${tag}${mailStyles[tag] ?? ''}${own}>`
    })
    .replaceAll('<p></p>', '<p><br></p>')
}

/** The editor drops a lone line break between two tags, though it may be all that parts two words. */
export const fromStored = (html: string) =>
  html
    .trim()
    .replace(/>\s+</g, '> <')
    .replace(/<p><br\s*\/?><\/p>/g, '<p></p>')
