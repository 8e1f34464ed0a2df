import { type Whitelist, sanitizeHtml } from '@/shared/html/sanitizeHtml'

const proseTags: Whitelist = Object.fromEntries(
  'b br code em i li ol p pre strong table tbody td th thead tr ul'.split(' ').map((tag) => [tag, []]),
)

/** The viewer draws these as Markdown with HTML, and its own cleaning lets frames and forms through. */
const isProse = (key: string) => /description|summary|title|^x-/i.test(key)

/** Cleans the prose of a parsed description in place. Resolved references may lead round in circles. */
export function cleanDescription(node: unknown, seen = new Set<unknown>()) {
  if (!node || typeof node !== 'object' || seen.has(node)) return
  seen.add(node)
  for (const [key, value] of Object.entries(node)) {
    if (typeof value !== 'string') cleanDescription(value, seen)
    else if (isProse(key) && value.includes('<'))
      Object.assign(node, { [key]: sanitizeHtml(value, proseTags) })
  }
}

/** Markdown's own links can still name a script. */
export function stopScriptLinks(event: Event) {
  const link = event.composedPath().find((target) => target instanceof HTMLAnchorElement)
  if (link?.href && !/^(https?|mailto|blob):$/.test(link.protocol)) event.preventDefault()
}
