/*
 * Checks the names that files get on the phone. An encoded slash shows only after decoding, so
 * `..%2F..%2Fkeys.db` has to be split once more to end as `keys.db`, and `100%.csv`, which can't
 * be decoded, stays as it is.
 */
import { expect, it } from 'vitest'
import { freeName, imageName, nameInAddress } from './fileNames'

it.each([
  ['/files/May%20report.csv?sign=a/b', 'May report.csv'],
  ['https://files.example/a/', 'download'],
  ['/files/..%2F..%2Fkeys.db', 'keys.db'],
  ['/files/a%5C..', 'download'],
  ['/files/100%.csv', '100%.csv'],
  ['/files/a%00b%3A.csv', 'a_b_.csv'],
])('%s is saved as %s', (address, name) => expect(nameInAddress(address)).toBe(name))

it.each([
  ['/a/Sale.PNG?w=1', 'Sale.PNG'],
  ['/a/sale.svg', 'banner_5.jpg'],
])('the picture %s is kept as %s', (address, name) => expect(imageName(address, 5)).toBe(name))

it.each([
  ['a.csv', ['b.csv'], 'a.csv'],
  ['a.1.csv', ['A.1.csv', 'a.1 (2).csv'], 'a.1 (3).csv'],
  ['download', ['download'], 'download (2)'],
])('%s beside %j becomes %s', (name, taken, free) => expect(freeName(name, taken)).toBe(free))
