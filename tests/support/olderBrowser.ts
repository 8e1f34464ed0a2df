/** Runs in the page: takes away what Chrome 105 or Safari 16 doesn't have. */
export function beOlderBrowser() {
  const tooNew: [owner: object, names: string][] = [
    [AbortSignal, 'any'],
    [Array, 'fromAsync'],
    [Array.prototype, 'toReversed toSorted toSpliced with'],
    [Element.prototype, 'checkVisibility'],
    [Map, 'groupBy'],
    [Object, 'groupBy'],
    [Promise, 'try withResolvers'],
    [Set.prototype, 'difference intersection isSubsetOf union'],
    [URL, 'canParse parse'],
    [URLSearchParams.prototype, 'size'],
    [window, 'requestIdleCallback cancelIdleCallback'],
  ]
  for (const [owner, names] of tooNew)
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name)
}
