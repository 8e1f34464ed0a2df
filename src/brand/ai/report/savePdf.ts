import { jsPDF } from 'jspdf'
import { domToCanvas } from 'modern-screenshot'
import { downFile } from '@/core/saveFile'
import { token } from '@/shared/charts/plan'

const WIDTH_MM = 210

/** Saves a part of the page as a picture on one PDF page, however long it is. */
export async function savePdf(area: HTMLElement, name: string) {
  const picture = await domToCanvas(area, {
    scale: 2,
    backgroundColor: token('ground'),
    filter: (node) => !(node instanceof HTMLElement && 'screenOnly' in node.dataset),
  })
  const height = (picture.height * WIDTH_MM) / picture.width
  // An upright page takes the shorter side as its width.
  const orientation = height < WIDTH_MM ? 'landscape' : 'portrait'
  const pdf = new jsPDF({ orientation, unit: 'mm', format: [WIDTH_MM, height] })
  pdf.addImage(picture.toDataURL('image/jpeg', 0.95), 'JPEG', 0, 0, WIDTH_MM, height)
  await downFile(name, pdf.output('arraybuffer'), 'application/pdf')
}
