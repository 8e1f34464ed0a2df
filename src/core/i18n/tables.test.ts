import { expect, it } from 'vitest'

const sources = import.meta.glob<string>('/src/**/*.ts', { query: '?raw', import: 'default', eager: true })
const keysIn = (source = '') =>
  [...source.matchAll(/[\s{]([A-Z][A-Z0-9_]+):\s*['"`]/g)].map(([, key]) => key!)

it('has Chinese only for texts of the table beside it', () => {
  const strays = Object.keys(sources)
    .filter((path) => path.endsWith('.zh.ts'))
    .flatMap((path) => {
      const known = keysIn(sources[path.replace('.zh', '')])
      return keysIn(sources[path]).flatMap((key) => (known.includes(key) ? [] : `${path}: ${key}`))
    })
  expect(strays).toEqual([])
})
