import { md5 } from 'js-md5'
import { expect, it } from 'vitest'
import { zeroBitsWith } from './md5Start'

const zeroBits = (text: string) => Math.clz32(parseInt(md5(text).slice(0, 8), 16))

it.each([
  ['', ''],
  ['ü'.repeat(20), 'salt'],
  ['a'.repeat(55), ''],
  ['a'.repeat(63), 'salt'],
  ['a'.repeat(64), 'salt'.repeat(25)],
  ['a'.repeat(200), 'salt'],
])('counts like the whole digest between "%s" and "%s"', (before, after) => {
  const count = zeroBitsWith(before, after)
  for (const number of [0, 7, 123456, 99, 1000000])
    expect(count(number)).toBe(zeroBits(before + number + after))
})
