import { expect, test } from 'vitest'
import type { BrandStanding } from './records'
import { formatStatus, standingOf } from './standing'

test.each<[string, BrandStanding | undefined, string, boolean]>([
  ['no standing at all', undefined, 'link', false],
  ['only other brands', { canApply: [8], applying: [9] }, 'link', false],
  ['open', { canApply: [7] }, 'join', true],
  ['joined with one channel, open for another', { canApply: [7], joined: [7] }, 'link', false],
  ['waiting, and open for another channel', { canApply: [7], applying: [7] }, 'join', false],
  ['declined long ago', { reApply: { 7: true } }, 'join', true],
  ['declined lately', { reApply: { 7: false } }, 'link', false],
])('%s', (_, standing, kind, mayApply) => {
  expect(formatStatus(7, standing)).toBe(kind)
  expect(standingOf(7, standing).mayApply).toBe(mayApply)
})
