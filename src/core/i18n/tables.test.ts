import { expect, it } from 'vitest'

const sources = import.meta.glob<string>('/src/**/*.ts', { query: '?raw', import: 'default', eager: true })
const textsIn = (source: string) =>
  [...source.matchAll(/^\s+([A-Z][A-Z0-9_]+):\s*(['"`])(.*?)\2,$/gms)].map(
    ([, key, , text]) => [key!, text!] as const,
  )

const tables = Object.entries(sources).filter(
  ([path, source]) => source.includes('defineTexts(') || path.endsWith('/commonTexts.ts'),
)

it('words a text alike wherever it is declared', () => {
  const wordings = new Map<string, Set<string>>()
  for (const [, source] of tables)
    for (const [key, text] of textsIn(source)) wordings.set(key, (wordings.get(key) ?? new Set()).add(text))
  expect([...wordings].filter(([, texts]) => texts.size > 1)).toEqual([])
})

it('has Chinese only for texts that exist', () => {
  const known = new Set(tables.flatMap(([, source]) => textsIn(source).map(([key]) => key)))
  const chinese = Object.entries(sources).filter(([path]) => path.endsWith('.zh.ts'))
  expect(chinese.flatMap(([, source]) => textsIn(source)).filter(([key]) => !known.has(key))).toEqual([])
})
