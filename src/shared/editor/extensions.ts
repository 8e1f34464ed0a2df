import { Node } from '@tiptap/core'
import { Image } from '@tiptap/extension-image'
import { TableKit } from '@tiptap/extension-table'
import { TextAlign } from '@tiptap/extension-text-align'
import { TextStyleKit } from '@tiptap/extension-text-style'
import { Placeholder } from '@tiptap/extensions'
import { StarterKit } from '@tiptap/starter-kit'
import { serverFileUrl } from '@/core/links'
import { isOfPage } from './files'

/** A stored file within the text. Messages that are already stored hold exactly this anchor. */
const Attachment = Node.create({
  name: 'attachment',
  group: 'inline',
  inline: true,
  atom: true,
  addAttributes: () => ({
    fileName: {
      rendered: false,
      parseHTML: (anchor) => anchor.getAttribute('download') ?? anchor.textContent,
    },
    link: { rendered: false, parseHTML: (anchor) => anchor.getAttribute('href') },
  }),
  // Before the rule that reads every anchor as a link.
  parseHTML: () => [{ tag: 'a[data-w-e-type="attachment"]', priority: 100 }],
  renderHTML: ({ node: { attrs } }) => [
    'a',
    {
      'data-w-e-type': 'attachment',
      'data-w-e-is-void': '',
      'data-w-e-is-inline': '',
      href: serverFileUrl(attrs.link),
      target: '_blank',
      download: attrs.fileName,
    },
    String(attrs.fileName),
  ],
})

const Picture = Image.extend({
  addAttributes() {
    return {
      ...this.parent?.(),
      // A picture that isn't stored yet has an address that nobody else can open.
      src: { default: null, renderHTML: ({ src }) => (isOfPage(src) ? {} : { src }) },
      'data-href': { default: null },
      fits: {
        default: false,
        parseHTML: (picture) => picture.style.maxWidth === '100%',
        renderHTML: ({ fits }) => (fits ? { style: 'max-width: 100%' } : {}),
      },
    }
  },
}).configure({ inline: true })

export const extensions = (placeholder: () => string) => [
  StarterKit.configure({ link: { openOnClick: false, defaultProtocol: 'https' } }),
  TextStyleKit,
  TextAlign.configure({ types: ['heading', 'paragraph'] }),
  TableKit,
  Picture,
  Attachment,
  Placeholder.configure({ placeholder }),
]
