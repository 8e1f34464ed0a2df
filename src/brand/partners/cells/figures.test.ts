/*
 * Checks how loosely typed values of a record become text or numbers for a cell, and what is shown
 * when they are missing or malformed.
 */
import { expect, it } from 'vitest'
import { formatEpc, getEarningsScore } from './figures'
import { extractDomain, normalizeDetailText } from './wording'

it.each([
  [1234.5, '$1,234.50'],
  ['0.456', '$0.46'],
  [0, '$0.00'],
  ['--', '--'],
  [undefined, '--'],
])('shows earnings per click of %s as %s', (value, text) => expect(formatEpc(value)).toBe(text))

// A score of 0 is known and wins over network_earnings; only a missing one falls back.
it.each([
  [{ nes: 0, network_earnings: { score: 4 } }, 0],
  [{ nes: null, network_earnings: { score: '3.5' } }, 3.5],
  [{}, undefined],
])('reads the score of %j', (record, score) => expect(getEarningsScore(record)).toBe(score))

it.each([
  [String.raw`"Small tests.\nBig \"tables\"."`, 'Small tests.\nBig "tables".'],
  ['"One" and "two"', 'One" and "two'],
  ['"', '"'],
  [null, ''],
])('frees %s from the file it stood in', (text, plain) => expect(normalizeDetailText(text)).toBe(plain))

// The last address parses but has no host name, so it comes back whole.
it.each([
  ['https://www.kettle.example/a?b', 'kettle.example'],
  ['kettle.example', 'kettle.example'],
  ['javascript:alert(1)', 'javascript:alert(1)'],
])('shortens %s to %s', (host, domain) => expect(extractDomain(host)).toBe(domain))
