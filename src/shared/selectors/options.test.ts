/*
 * Checks the list logic behind a select on plain options: picking one, picking all, and which rows
 * folding and searching leave.
 */
import { describe, expect, it } from 'vitest'
import { isAllChosen, rowsToShow, toggle, toggleAll, type SelectOption } from './options'

const option = (label: string, more: Partial<SelectOption> = {}) => ({ label, value: label, ...more })
const labels = (options: SelectOption[]) => options.map(({ label }) => label).join(' ')
const [a, b, c] = [option('a'), option('b'), option('c')] as const

describe('choosing', () => {
  it('adds and removes by value, in the order picked', () => {
    expect(labels(toggle(a, [c, b]))).toBe('c b a')
    // A copy of `c` removes `c`, since options are matched by value and not by identity.
    expect(labels(toggle({ ...c }, [c, b]))).toBe('b')
  })

  it.each([
    ['two of three', [a, b], 'a b c'],
    ['all', [c, b, a], ''],
    ['none', [], 'a b c'],
    ['one that a search no longer lists', [option('x'), a], 'x a b c'],
    ['all and one that is not listed', [option('x'), a, b, c], 'x'],
  ])('selects all, or none, with %s chosen', (_, chosen, expected) => {
    // The head is in the list but never among the chosen, and `x`, which is not listed, stays in
    // front either way.
    expect(labels(toggleAll([option('Head', { isGroup: true }), a, b, c], chosen))).toBe(expected)
  })

  it('counts no empty list as all chosen', () => {
    // `every` is true for an empty list, so the length has to be checked too.
    expect(isAllChosen([], [])).toBe(false)
  })
})

describe('rows', () => {
  const options = [
    option('Time', { isGroup: true }),
    option('Day', { indent: true }),
    option('Partner', { isGroup: true }),
    option('Channel', { indent: true }),
    option('Chan nel', { indent: true }),
    option('All'),
  ]

  // `All` isn't indented, so the folded group above it doesn't hide it. `NN` finds `Channel` in
  // any case, but not `Chan nel`.
  it.each([
    ['all', [], '', 'Time Day Partner Channel Chan nel All'],
    ['a folded group without its rows', ['Partner'], '', 'Time Day Partner All'],
    ['what a search finds, under all heads', [], 'NN', 'Time Partner Channel'],
  ])('shows %s', (_, folded, search, expected) => {
    expect(labels(rowsToShow(options, new Set(folded), search))).toBe(expected)
  })
})
