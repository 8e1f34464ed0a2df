/*
 * Answers any .pdf or .html address with a one-page manual made from its name, and redirects the
 * three contract addresses to sample files. The contracts end in .docx, which the manual route's
 * pattern doesn't match, so they can be added after it.
 */
import { Hono } from 'hono'

const page = (title: string) => `%PDF-1.4
1 0 obj <</Type/Catalog/Pages 2 0 R>> endobj
2 0 obj <</Type/Pages/Kids[3 0 R]/Count 1>> endobj
3 0 obj <</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>> endobj
4 0 obj <</Length ${title.length + 35}>> stream
BT /F 20 Tf 60 760 Td (${title}) Tj ET
endstream endobj
5 0 obj <</Type/Font/Subtype/Type1/BaseFont/Helvetica>> endobj
trailer <</Root 1 0 R>>
%%EOF`

/** The manuals on the content network: one page each that says what it stands for. */
export const documents = new Hono().get('/:name{.+\\.(?:pdf|html)}', (c) => {
  const name = c.req.param('name')
  // Other characters become spaces, since a parenthesis could end the PDF's text and "<" would
  // start a tag in the HTML: "help/guide_(v2).pdf" gives "help guide_ v2 ". What remains is ASCII,
  // so `title.length` also counts bytes.
  const title = name.replace(/\.\w+$/, '').replace(/[^\w -]+/g, ' ')
  return name.endsWith('.pdf')
    ? c.body(page(title), 200, { 'content-type': 'application/pdf' })
    : c.html(`<!doctype html><title>${title}</title><h1>${title}</h1>`)
})

/** The platform's standard contracts, by where they lie on the content network. */
export const standardContracts = {
  FlatFee: '/file/20260920/20260920182953_46669.docx',
  FlatFee_ContentRights: '/file/20260920/20260920183103_37757.docx',
  FreeSample: '/file/20260918/20260918094048_92656.docx',
}
documents.get(standardContracts.FlatFee, (c) => c.redirect('/sandbox/files/contract-flat-fee.docx'))
documents.get(standardContracts.FlatFee_ContentRights, (c) =>
  c.redirect('/sandbox/files/contract-content-rights.docx'),
)
documents.get(standardContracts.FreeSample, (c) => c.redirect('/sandbox/files/contract-free-sample.docx'))
