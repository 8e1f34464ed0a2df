/** The oldest browsers served, for the build. */
export const OLDEST_BROWSERS = ['chrome105', 'safari16', 'ios16']

const message =
  "Too new for Chrome 105 or Safari 16, and not filled in by core/olderBrowsers. Or ask first: `'name' in owner`."

/** The types stop at ES2023, unless a package brings later ones along; for the browser's own they know no age. */
const ofObjects = {
  Array: 'fromAsync',
  Intl: 'DurationFormat',
  Map: 'groupBy',
  Object: 'groupBy',
  Promise: 'try withResolvers',
  RegExp: 'escape',
  Response: 'json',
  URL: 'parse',
  CSS: 'highlights registerProperty',
  navigator: 'userActivation wakeLock',
}
const ofAnything = `adoptedStyleSheets computedStyleMap getHTML hidePopover isDisjointFrom isSubsetOf isSupersetOf
  isWellFormed moveBefore setHTMLUnsafe showPopover startViewTransition symmetricDifference togglePopover
  toWellFormed`
const globals = `CompressionStream cookieStore DecompressionStream Highlight Iterator navigation OffscreenCanvas
  requestIdleCallback scheduler Temporal`
const names = (list) => list.split(/\s+/)

const syntax = [
  'Literal[regex.pattern=/\\(\\?<[=!]/]',
  'Literal[regex.flags=/v/]',
  'MemberExpression[property.name="size"][object.property.name="searchParams"]',
  // Helpers of iterators, and the operations of sets.
  'CallExpression[callee.property.name=/^(map|filter|find|some|every|reduce|forEach|flatMap|toArray|take|drop)$/] > MemberExpression.callee > CallExpression.object:matches([callee.property.name=/^(keys|values|entries)$/][arguments.length=0], [callee.property.name="matchAll"])',
  'CallExpression[callee.property.name=/^(union|intersection|difference)$/]',
]

/** What a browser that doesn't know it leaves out, breaking the page; the build can't rewrite these. */
const styles = /\b(subgrid|color-mix\(|light-dark\(|field-sizing|anchor-name|\d+[dsl]v[hw]\b|\d+r?lh\b)/g

const tooNew = {
  meta: { messages: { tooNew: message } },
  create(context) {
    const report = (node) => context.report({ node, messageId: 'tooNew' })
    const { sourceCode } = context
    const isAskedFor = (name) => sourceCode.text.includes(`'${name}' in `)
    return {
      ...Object.fromEntries(syntax.map((selector) => [selector, report])),
      MemberExpression(node) {
        const refused = names(
          `${ofAnything} ${Object.hasOwn(ofObjects, node.object.name) ? ofObjects[node.object.name] : ''}`,
        )
        if (!node.computed && refused.includes(node.property.name) && !isAskedFor(node.property.name))
          report(node)
      },
      Program(program) {
        for (const { identifier } of sourceCode.getScope(program).through)
          if (names(globals).includes(identifier.name) && !isAskedFor(identifier.name)) report(identifier)
      },
    }
  },
}

export const olderBrowsersLint = {
  files: ['src/**/*.{ts,vue}'],
  ignores: ['**/*.test.ts'],
  plugins: { browsers: { rules: { 'too-new': tooNew } } },
  rules: { 'browsers/too-new': 'error' },
}

/** Before Chrome 121 and Safari 18.2 `scrollbar-width` says nothing. */
function hideBars({ parent }) {
  const selector = parent.selectors.map((box) => `${box}::-webkit-scrollbar`).join()
  parent.cloneAfter({ selector, nodes: [] }).append({ prop: 'display', value: 'none' })
}

/**
 * Hides scroll bars in older browsers too, and ends a build whose own styles need a newer one,
 * unless they stand within `@supports`.
 */
export const olderBrowsersStyles = {
  postcssPlugin: 'older-browsers',
  Once(root) {
    if (root.source?.input.file?.includes('node_modules')) return
    root.walkDecls('scrollbar-width', (declaration) => declaration.value === 'none' && hideBars(declaration))
    root.walkDecls((declaration) => {
      let within = declaration.parent
      while (within && within.name !== 'supports') within = within.parent
      const found = String(declaration).match(styles)
      if (found && !within)
        throw declaration.error(
          `"${found[0]}" is too new for Chrome 105 or Safari 16: use it within @supports.`,
        )
    })
  },
}
