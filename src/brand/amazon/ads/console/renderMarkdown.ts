import MarkdownIt from 'markdown-it'

const markdown = new MarkdownIt('zero', { html: false, breaks: true }).enable([
  'fence',
  'backticks',
  'heading',
  'list',
  'blockquote',
  'hr',
  'emphasis',
  'image',
  'link',
  'newline',
])
markdown.validateLink = (address) => /^https?:\/\//i.test(address)

const { rules } = markdown.renderer
const { escapeHtml } = markdown.utils

// Items keep the numbers that they were written with.
rules.list_item_open = (tokens, place) =>
  tokens[place]!.info ? `<li value="${Number(tokens[place]!.info)}">` : '<li>'

rules.link_open = (tokens, place, options, _, renderer) => {
  const link = tokens[place]!
  link.attrSet('target', '_blank')
  const isWordless = tokens[place + 1]?.type === 'link_close'
  return (
    renderer.renderToken(tokens, place, options) +
    (isWordless ? escapeHtml(String(link.attrGet('href'))) : '')
  )
}

rules.image = (tokens, place, options, _, renderer) => {
  tokens[place]!.attrSet('alt', tokens[place]!.content || '图片')
  return renderer.renderToken(tokens, place, options)
}

/** A diagnosis as markup. HTML in it stays text, and so does a link that is neither http nor https. */
export const renderMarkdown = (source: string) => markdown.render(source)
