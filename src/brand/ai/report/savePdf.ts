import { jsPDF } from 'jspdf'
import { domToCanvas } from 'modern-screenshot'
import { downFile } from '@/core/saveFile'
import { token } from '@/shared/charts/plan'

const WIDTH_MM = 210
/** No PDF page may be longer. A phone's picture can be, and is then drawn narrower. */
const LONGEST_MM = 5080

/** A picture can't be scrolled, so a table that is too wide is made small enough to fit. */
function fitTable(table: HTMLTableElement) {
  const frame = table.parentElement!
  Object.assign(frame.style, { overflow: 'hidden', maxHeight: 'none' })
  // A head that stays in sight would lie over the first rows.
  table.tHead?.style.setProperty('position', 'static')
  const scale = frame.clientWidth / table.offsetWidth
  if (scale >= 1) return
  Object.assign(table.style, {
    transform: `scale(${scale})`,
    transformOrigin: '0 0',
    marginBottom: `${(scale - 1) * table.offsetHeight}px`,
  })
}

/** Draws a copy out of sight, so that the page stays as it is meanwhile. */
async function pictureOf(area: HTMLElement) {
  const copy = area.cloneNode(true) as HTMLElement
  const holder = Object.assign(document.createElement('div'), { inert: true })
  holder.style.cssText = `position: fixed; top: 0; right: 200vw; width: ${area.offsetWidth}px`
  // A second radio button of the same name would untick the page's own.
  for (const input of copy.querySelectorAll('input')) input.removeAttribute('name')
  holder.append(copy)
  area.after(holder)
  try {
    for (const control of copy.querySelectorAll('[data-screen-only]')) control.remove()
    copy.querySelectorAll('table').forEach(fitTable)
    return await domToCanvas(copy, { scale: 2, backgroundColor: token('ground') })
  } finally {
    holder.remove()
  }
}

/** Saves a part of the page as a picture on one PDF page, however long it is. */
export async function savePdf(area: HTMLElement, name: string) {
  const picture = await pictureOf(area)
  const height = Math.min(LONGEST_MM, (picture.height * WIDTH_MM) / picture.width)
  const width = (picture.width * height) / picture.height
  // An upright page takes the shorter side as its width.
  const orientation = height < WIDTH_MM ? 'landscape' : 'portrait'
  const pdf = new jsPDF({ orientation, unit: 'mm', format: [WIDTH_MM, height] })
  pdf.addImage(picture.toDataURL('image/jpeg', 0.95), 'JPEG', (WIDTH_MM - width) / 2, 0, width, height)
  await downFile(name, pdf.output('arraybuffer'), 'application/pdf')
}
