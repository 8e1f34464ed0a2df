/*
 * Checks with ESLint that a Vue component's styles are scoped and that `:global()` serves only
 * selectors under the component's own class. The file's name gives that class, and each style
 * block is searched as plain text, with places counted from the block's start and shifted back to
 * the file's for the report.
 */
import { basename } from 'node:path'

/**
 * `BrandLoginPage` becomes `brand-login-page`; the lookbehind keeps a hyphen from the front.
 */
const kebab = (name) => name.replace(/(?<=.)[A-Z]/g, '-$&').toLowerCase()

/** What follows `:global(`, up to the end of its selector: the brackets' content, and the rest. */
function readGlobal(text) {
  // Starts at 1 for the bracket already read. `.a:not(.b)) .c {` gives `.a:not(.b)` inside and `
  // .c ` after.
  let depth = 1
  const end = text.split('').findIndex((sign) => (depth += (sign === '(') - (sign === ')')) === 0)
  return { inside: text.slice(0, end).trim(), after: text.slice(end + 1).match(/^[^,{]*/)[0] }
}

/** A component's styles reach its own elements. The one way out is `:global()` under its own name. */
export const scopedStyles = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      unscoped: 'Write <style scoped>. For what the kit teleports there is :global(.{{own}}…).',
      unnamed: "A :global() selector begins with a class of this component's name: .{{own}}…",
      partial: 'Put the whole selector inside :global(): Vue drops what stands outside.',
    },
  },
  create({ filename, sourceCode, report }) {
    const own = kebab(basename(filename).split('.')[0])
    // Without the Vue parser's services there are no blocks, and nothing is reported.
    const blocks = sourceCode.parserServices.getDocumentFragment?.()?.children ?? []
    const refuse = (messageId, index) =>
      report({ messageId, data: { own }, loc: sourceCode.getLocFromIndex(index) })

    function check({ startTag, range: [start, end] }) {
      if (!startTag.attributes.some(({ key }) => key.name === 'scoped')) refuse('unscoped', start)
      const from = startTag.range[1]
      // Comments become as many spaces, so that a `:global(` in one is ignored and every index
      // still fits the file.
      const css = sourceCode.text
        .slice(from, end)
        .replace(/\/\*[^]*?\*\//g, (note) => ' '.repeat(note.length))
      for (const { index, 0: opening } of css.matchAll(/:global\(/g)) {
        const { inside, after } = readGlobal(css.slice(index + opening.length))
        const before = css.slice(0, index).match(/[^,{};]*$/)[0]
        // Anything beside the brackets in the same selector is refused first. Then, for `card`,
        // `.card` and `.card-title` pass but `.cards` doesn't.
        if ((before + after).trim()) refuse('partial', from + index)
        else if (!new RegExp(`^\\.${own}(?![a-z\\d])`).test(inside)) refuse('unnamed', from + index)
      }
    }
    return { Program: () => blocks.filter(({ name }) => name === 'style').forEach(check) }
  },
}
