import { renderAsync } from 'docx-preview'
import { normalizeExternalUrl, openExternalLink } from '@/core/links'

/** Pages keep their size while there is room. In a narrower box their lines wrap, on small screens without the margins. */
const WRAPPER = `
  .contract-docx-wrapper { padding: 16px 16px 0; background: none }
  .contract-docx-wrapper > section.contract-docx { max-width: 100%; overflow: auto; box-shadow: 0 0 0 1px var(--qx-line) }
  @media (max-width: 1024px) {
    .contract-docx-wrapper { padding: 0 }
    .contract-docx-wrapper > section.contract-docx { width: 100% !important; padding: 16px !important }
  }`

function secure(link: HTMLAnchorElement, pages: HTMLElement) {
  const target = link.getAttribute('href')!
  const address = normalizeExternalUrl(target)
  if (target.startsWith('#')) {
    link.addEventListener('click', (event) => {
      event.preventDefault()
      pages.querySelector(`[id="${CSS.escape(target.slice(1))}"]`)?.scrollIntoView()
    })
  } else if (address) {
    Object.assign(link, { href: address, target: '_blank', rel: 'noopener noreferrer' })
    link.addEventListener('click', (event) => openExternalLink(address, event))
  } else {
    link.removeAttribute('href')
  }
}

/** Fetches a Word document and draws it, with its styles, into an element that isn't in the page yet. */
export async function renderWord(address: string) {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`The document answered with ${answer.status}`)
  const pages = document.createElement('div')
  await renderAsync(await answer.arrayBuffer(), pages, undefined, {
    className: 'contract-docx',
    inWrapper: true,
    breakPages: true,
    useBase64URL: true,
    // Embedded HTML would run with the rights of this page.
    renderAltChunks: false,
  })
  for (const link of pages.querySelectorAll<HTMLAnchorElement>('a[href]')) secure(link, pages)
  pages.append(Object.assign(document.createElement('style'), { textContent: WRAPPER }))
  return pages
}
