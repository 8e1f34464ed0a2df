/*
 * Checks the rules for contract files without drawing a page: how an address is previewed, which
 * files may be handed in, and how files, their state and their signers are named. The domain and
 * the viewer are passed in, so these cases don't depend on the configured ones.
 */
import { expect, it } from 'vitest'
import { fileNameOf, fileProblem, fileStatus, fileTypes, signerNames } from './files'
import { previewOf } from './preview'

const VIEWER = 'https://viewer.example/embed'

it.each([
  ['https://files.ours.example/c.PDF?v=1', 'frame'],
  ['/data/upload/c.pdf', 'frame'],
  ['https://a.example/c.pdf', 'none'],
  ['https://ours.example@a.example/c.pdf', 'none'],
  ['https://CDN.ours.example/c.DOCX?v=1', 'word'],
  ['https://ours.example/c.doc', 'word'],
  ['https://a.example/c.txt', 'sandbox'],
  ['https://a.example/c.html#.pdf', 'sandbox'],
  ['https://a.example/c.html?.pdf', 'sandbox'],
  ['javascript:alert(1)//.pdf', 'none'],
  ['data:text/html,a', 'none'],
  ['', 'none'],
])('%s is shown as: %s', (url, kind) => expect(previewOf(url, 'ours.example', VIEWER, true).kind).toBe(kind))

it('offers a PDF for download where the browser draws none', () => {
  const address = 'https://ours.example/c.pdf'
  expect(previewOf(address, 'ours.example', VIEWER, false)).toEqual({ kind: 'none', address })
})

// The host is compared with a dot in front, so `notours.example` doesn't pass for `ours.example`.
// A spreadsheet needs the viewer even on the own domain.
it.each(['https://notours.example/c.docx?v=1&w=2', 'https://ours.example/c.xlsx'])(
  '%s needs the viewer',
  (url) => {
    expect(previewOf(url, 'ours.example', VIEWER)).toEqual({
      kind: 'frame',
      address: `${VIEWER}?src=${encodeURIComponent(url)}`,
    })
    expect(previewOf(url, 'ours.example', '')).toEqual({ kind: 'none', address: url })
  },
)

// A file of exactly the limit passes and one byte more fails. The bare name `pdf` fails because
// the dot belongs to the ending.
it.each([
  ['a.PDF', 10_485_760, 'partner', undefined],
  ['a.docx', 10_485_761, 'partner', 'size'],
  ['a.doc', 1, 'partner', 'type'],
  ['a.doc', 1, 'brand', undefined],
  ['pdf', 1, 'brand', 'type'],
] as const)('%s of %d bytes from a %s: %s', (name, size, side, problem) =>
  expect(fileProblem({ name, size }, fileTypes[side])).toBe(problem),
)

it.each([
  ['https://a.example/Side%20letter.pdf?v=1', 'Side letter.pdf'],
  ['https://a.example/100%.pdf', '100%.pdf'],
  ['', 'Contract'],
])('a nameless file at %s is called %s', (file_url, name) => expect(fileNameOf({ file_url })).toBe(name))

it.each([
  [{ my_signed: 0, merchant_signed: true }, 'partner', 'Sign Required'],
  [{ my_signed: '1' }, 'partner', 'Pending Brand Signature'],
  [{ my_signed: 1 }, 'brand', 'Pending Partner Signature'],
  [{ my_signed: 1, fully_signed: true }, 'brand', 'Signed'],
] as const)('%j reads for a %s: %s', (file, side, text) => expect(fileStatus(file, side).text).toBe(text))

// The proposal's nested brand name `Other` loses to the contract's `Shop`, while its top-level
// `partner_name` beats the contract's `marta`.
it("names the signers by the contract, unless the proposal has the parties' own names", () => {
  const contract = { brand: { sitename: 'Shop' }, partner: { uname: 'marta' } }
  expect(signerNames(contract, { brand: { name: 'Other' }, partner_name: 'Marta O.' })).toEqual({
    brand: 'Shop',
    partner: 'Marta O.',
  })
})
