/*
 * Checks how `normalizeDocUrl` moves an address onto a host, with exactly one slash between them.
 */
import { expect, test } from 'vitest'
import { normalizeDocUrl } from './documents'

// A whole address loses its scheme, host and port but keeps query and hash. One that can't be
// parsed comes back unchanged.
test.each([
  ['doc/a.html', 'https://api.test/', 'https://api.test/doc/a.html'],
  ['/doc/a.html', 'https://api.test', 'https://api.test/doc/a.html'],
  ['HTTP://old.test:81/doc/a.html?v=2#top', 'https://api.test', 'https://api.test/doc/a.html?v=2#top'],
  ['javascript:alert(1)', 'https://api.test', 'https://api.test/javascript:alert(1)'],
  ['https://', 'https://api.test', 'https://'],
  ['doc/a.html', '', 'doc/a.html'],
  ['', 'https://api.test', ''],
])('"%s" on "%s" is "%s"', (address, host, moved) => expect(normalizeDocUrl(address, host)).toBe(moved))
