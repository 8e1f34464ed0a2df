/**
 * What Chrome 105 and Safari 16 lack and the application uses all the same. Types and lint refuse what else is
 * too new: before allowing one of those, fill it in here and take it away in the phone's journeys.
 */
function fill(owner: object, functions: object) {
  for (const [name, value] of Object.entries(functions))
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true })
}

fill(Array.prototype, {
  toReversed(this: unknown[]) {
    return [...this].reverse()
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare)
  },
  toSpliced(this: unknown[], ...change: [number, number]) {
    const copy = [...this]
    copy.splice(...change)
    return copy
  },
  with(this: unknown[], index: number, value: unknown) {
    if (index >= this.length || index < -this.length) throw new RangeError(`Invalid index: ${index}`)
    return this.toSpliced(index, 1, value)
  },
})

fill(URL, {
  canParse(address: string, base?: string) {
    try {
      // Safari 16 takes an undefined base for a bad one.
      return Boolean(base === undefined ? new URL(address) : new URL(address, base))
    } catch {
      return false
    }
  },
})

fill(AbortSignal, {
  any(signals: AbortSignal[]) {
    const first = new AbortController()
    for (const each of signals) {
      if (each.aborted) first.abort(each.reason)
      else each.addEventListener('abort', () => first.abort(each.reason), { signal: first.signal })
    }
    return first.signal
  },
})

fill(Element.prototype, {
  checkVisibility(this: Element) {
    return this.getClientRects().length > 0
  },
})
