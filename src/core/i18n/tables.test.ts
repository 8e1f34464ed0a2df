/*
 * Reads the source files as raw text and picks the text tables out with a regular expression, so
 * no table's module has to run. One check holds each Chinese table against its neighbour's keys,
 * the other compares wordings across the tables of one language.
 */
import { expect, it } from 'vitest'

const sources = import.meta.glob<string>('/src/**/*.ts', { query: '?raw', import: 'default', eager: true })
/**
 * The value ends at the quote mark that opened it, unless a backslash stands before that mark.
 */
const textsIn = (source = '') =>
  [...source.matchAll(/[\s{]([A-Z]\w+):\s*(['"`])(.*?)(?<!\\)\2/gs)].map(
    ([, key, , text]) => [key!, text!] as const,
  )
const keysIn = (source?: string) => textsIn(source).map(([key]) => key)

/** No one wording fits all places of these: `docs/deploying.md` wants them read with the packs. */
const unlike = ['SUBMIT_TICKET_UPLOAD_RENDER_NO']

it('has Chinese only for texts of the table beside it', () => {
  const strays = Object.keys(sources)
    .filter((path) => path.endsWith('.zh.ts'))
    .flatMap((path) => {
      // Without a neighbouring file this list is empty, and every key counts as a stray.
      const known = keysIn(sources[path.replace('.zh', '')])
      return keysIn(sources[path]).flatMap((key) => (known.includes(key) ? [] : `${path}: ${key}`))
    })
  expect(strays).toEqual([])
})

it.each([
  ['English', /(?<!sibling)texts\.ts$/i],
  ['Chinese', /texts\.zh\.ts$/i],
])('words a key in one way in %s, as the packs do', (_, isTable) => {
  const wordings = new Map<string, string>()
  const several = Object.keys(sources)
    .filter((path) => isTable.test(path))
    .flatMap((path) =>
      textsIn(sources[path]).flatMap(([key, text]) => {
        const first = wordings.get(key) ?? text
        wordings.set(key, first)
        return text === first || unlike.includes(key) ? [] : `${path}: ${key} is "${text}", not "${first}"`
      }),
    )
  expect(several).toEqual([])
})
