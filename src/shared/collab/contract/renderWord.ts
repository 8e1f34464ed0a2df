import { renderAsync } from 'docx-preview'
import { normalizeExternalUrl, openExternalLink } from '@/core/links'

/** Pages keep their size in a box that scrolls; on phones their lines wrap instead, so that they can be read. */
const WRAPPER = `
  .contract-docx-wrapper { box-sizing: border-box; width: fit-content; min-width: 100%; padding: 16px 16px 0; background: none }
  .contract-docx-wrapper > section.contract-docx { box-shadow: 0 0 0 1px var(--qx-line) }
  @media (max-width: 768px) {
    .contract-docx-wrapper { width: auto; padding: 0 }
    .contract-docx-wrapper > section.contract-docx { width: 100% !important; padding: 16px !important; overflow: auto }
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
