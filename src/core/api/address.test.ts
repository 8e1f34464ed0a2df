// @vitest-environment node
import { expect, it } from 'vitest'
import { requestKey, toAddress } from './address'

it('writes lists, empty texts and nothing as the back end reads them', () => {
  const { search } = toAddress('http://localhost', 'a/x?y=1', {
    ids: [1, 2],
    word: '',
    none: null,
    missing: undefined,
  })
  // The brackets are percent-encoded in the address, hence the decoding; null and undefined leave
  // no trace.
  expect(decodeURIComponent(search)).toBe('?y=1&ids[]=1&ids[]=2&word=')
})

it('tells uploads apart by their files', () => {
  const keyOf = (name: string, content = 'x') => {
    const form = new FormData()
    // lastModified is fixed because it defaults to the current time and requestKey includes it:
    // equal files could otherwise get different keys.
    form.set('imgFile', new File([content], name, { lastModified: 1 }))
    return requestKey('POST', '/a/upload', undefined, form)
  }
  expect(keyOf('a.png')).toBe(keyOf('a.png'))
  expect(keyOf('a.png')).not.toBe(keyOf('b.png'))
  // Name and time are the same here; only the size differs, 1 byte against 2.
  expect(keyOf('a.png')).not.toBe(keyOf('a.png', 'xy'))
})
