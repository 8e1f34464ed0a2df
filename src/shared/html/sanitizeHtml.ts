import DOMPurify from 'dompurify'
import { normalizeExternalUrl } from '@/core/links/address'

/** Tags that stay, each with the attributes it keeps. */
export type Whitelist = Record<string, readonly string[]>

const cell = ['class', 'style', 'colspan', 'rowspan', 'width', 'height']
const plain = ['b', 'br', 'p', 'i', 'em', 'strong', 'pre', 'ul', 'ol', 'li', 'thead', 'tbody', 'tr']

export const messageTags: Whitelist = {
  ...Object.fromEntries(plain.map((tag) => [tag, []])),
  a: ['href', 'target', 'class', 'data-notice-url', 'data-notice-scope'],
  div: ['class'],
  span: ['class', 'data-src'],
  img: ['src', 'alt', 'width', 'height'],
  table: ['class', 'style', 'border', 'cellpadding', 'cellspacing', 'width'],
  td: cell,
  th: cell,
}

/** Styles that shape their own box; none moves it over the page or loads anything. */
const harmlessStyles =
  /^((min-|max-)?(width|height)|text-align|vertical-align|(background-)?color|border-(collapse|spacing)|border-.*(color|style|width|radius)|padding-.*)$/

function harmlessStyle({ style }: HTMLElement) {
  const kept = Array.from(style ?? []).filter((name) => harmlessStyles.test(name))
  return kept.map((name) => `${name}: ${style.getPropertyValue(name)}`).join('; ')
}

const purifier = DOMPurify(window)

purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
  if (attribute.attrName === 'style') attribute.attrValue = harmlessStyle(element as HTMLElement)
})

purifier.addHook('afterSanitizeAttributes', (element) => {
  const notice = normalizeExternalUrl(element.getAttribute('data-notice-url'))
  // With an address of its own the link can be reached by keyboard and opened beside the page.
  if (notice) element.setAttribute('href', notice)
  // Otherwise screen readers read out its address.
  if (element instanceof HTMLImageElement && !element.alt) element.alt = ''
  if (element.hasAttribute('target')) element.setAttribute('rel', 'noopener')
  if (element.hasAttribute('data-src')) {
    element.setAttribute('role', 'button')
    element.setAttribute('tabindex', '0')
  }
})

/**
 * Makes HTML from the server or from other people safe to show: what isn't whitelisted goes, its text stays.
 * `ServerHtml` shows it.
 */
export function sanitizeHtml(html: string | null | undefined, allowed = messageTags) {
  if (!html) return ''
  return purifier.sanitize(html, {
    ALLOWED_TAGS: Object.keys(allowed),
    ALLOWED_ATTR: [],
    ADD_ATTR: (attribute, tag) => Boolean(allowed[tag]?.includes(attribute)),
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    ALLOWED_URI_REGEXP: /^(?:(?:https?|mailto|tel):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
    FORBID_CONTENTS: ['style', 'title'],
    FORCE_BODY: true,
  })
}

const layoutTag = String.raw`<\/?(?:p|br|div|ul|ol|li|table|thead|tbody|tr|td|th)\b`
const blanksAfterTag = new RegExp(`(${layoutTag}[^>]*>)\\s+`, 'g')
/** Takes all blanks with or without a tag: it would try a long row of them again from each one. */
const blanks = new RegExp(`\\s+(${layoutTag})?`, 'g')

/** Blanks round paragraphs, lists, tables and breaks lay out the markup, not the text. */
export const withoutLayout = (html: string) =>
  html.replace(blanksAfterTag, '$1').replace(blanks, (all, tag?: string) => tag ?? all)

/** Notices call a function of the server's pages for their links; here the links carry what it was given. */
export const transformNoticeContent = (html: string | null | undefined) =>
  (html ?? '').replace(
    /onclick="noticeGoTo\('([^'"]*)',\s*'([^'"]*)'\)"/g,
    'data-notice-url="$1" data-notice-scope="$2"',
  )
