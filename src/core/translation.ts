const isText = (node: Node) => node instanceof Text
const isFont = (node: Node | null): node is Element => node?.nodeName === 'FONT'

const all = { childList: true, characterData: true, subtree: true }

/**
 * A browser that translates the page puts a `font` in place of each text, while the application goes on writing to the
 * texts, which nobody sees any more. So each text stays, emptied, before its `font`. Once it says something else it takes
 * that place again, to be translated anew, and when it goes, its `font` goes too.
 */
export function keepTranslatedTexts() {
  /** What a text says, and the `font` that stands for it. */
  const hidden = new WeakMap<Node, { words: string; font?: Element }>()
  const textOf = new WeakMap<Node, Text>()

  const observer = new MutationObserver((changes) => {
    /** The texts to see to, each with the `font` that it had before. */
    const former = new Map<Text, Element | undefined>()
    function note(text: Text, words: string, font?: Element) {
      if (!former.has(text)) former.set(text, hidden.get(text)?.font)
      hidden.set(text, { words, font })
      if (font) textOf.set(font, text)
    }

    // In their order, as the browser may have translated a new text again by now.
    for (const { target, addedNodes, removedNodes, previousSibling, nextSibling } of changes) {
      if (isText(target) && hidden.has(target)) note(target, target.data)
      if (!removedNodes.length) continue
      const font = [...addedNodes, previousSibling, nextSibling]
        .filter(isFont)
        .find((each) => !textOf.has(each))
      for (const node of removedNodes) {
        const text = isText(node) ? node : textOf.get(node)
        const known = text && hidden.get(text)
        if (text && (font || known)) note(text, known?.words ?? text.data, font)
      }
    }

    for (const [text, old] of former) {
      const { words, font } = hidden.get(text)!
      if (font?.parentNode && (!text.parentNode || text.nextSibling === font)) {
        old?.remove()
        text.data = ''
        font.before(text)
        // A page kept alive behind another one is written to outside the document.
        observer.observe(font.parentNode, all)
      } else {
        hidden.delete(text)
        if (text.data !== words) text.data = words
        if (old && text.nextSibling === old) old.replaceWith(text)
        else old?.remove()
      }
    }
    observer.takeRecords()
  })
  observer.observe(document.body, all)
}
