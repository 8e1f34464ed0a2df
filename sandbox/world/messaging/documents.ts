import { keepFile } from '~sandbox/core'

/** A stored file for the samples to attach. */
export const samplePdf = (name: string) =>
  keepFile(
    new File(
      [
        '%PDF-1.1\n1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj\n2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj\n3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]>>endobj\ntrailer<</Root 1 0 R>>',
      ],
      name,
      { type: 'application/pdf' },
    ),
    `samples/${name}`,
  )

/** What was typed into a plain field, as a message holds it. */
export const asHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('\n', '<br>')
