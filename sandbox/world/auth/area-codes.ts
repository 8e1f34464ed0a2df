/*
 * Builds the list of countries with their dialling codes and small flags drawn as SVG. The table
 * is keyed by country code and its flags are drawn once, when the module loads. It is then joined
 * to the shared country list, which decides the order and supplies ids and names.
 */
import { countries } from '~sandbox/core/lists'

/** Stripes from top to bottom, or side by side, and a shape on them; enough to tell flags apart. */
function flag(colours: string, upright = false, shape = '') {
  const stripes = colours.split(' ')
  // The field is 20 wide and 14 high, shared out equally: two level stripes are 7 high each. A
  // colour named twice in a row therefore makes a band of double width.
  const size = (upright ? 20 : 14) / stripes.length
  const rows = stripes.map((colour, place) =>
    upright
      ? `<path fill="${colour}" d="M${place * size} 0h${size}v14h-${size}z"/>`
      : `<path fill="${colour}" d="M0 ${place * size}h20v${size}H0z"/>`,
  )
  // The shape comes after the stripes because SVG paints later elements on top.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 14">${rows.join('')}${shape}</svg>`
  // The colours contain '#', which would end the data of the URL if it were not encoded.
  return `data:image/svg+xml,${encodeURIComponent(picture)}`
}

/**
 * The upright bar sits at 7 of 20, left of the middle.
 */
const cross = (colour: string, width: number) =>
  `<path stroke="${colour}" stroke-width="${width}" d="M7 0v14M0 7h20"/>`
const corner = '<path fill="#012169" d="M0 0h10v7H0z"/><path stroke="#fff" d="M5 0v7M0 3.500h10"/>'

/**
 * US and CA share the code 1, so an area code alone does not tell the country.
 */
const told: Record<string, [code: string, flag: string]> = {
  US: [
    '1',
    flag('#b22234 #fff #b22234 #fff #b22234 #fff #b22234', false, '<path fill="#3c3b6e" d="M0 0h9v8H0z"/>'),
  ],
  CN: ['86', flag('#de2910', false, '<circle cx="4.5" cy="4.5" r="2.2" fill="#ffde00"/>')],
  GB: [
    '44',
    flag(
      '#012169',
      false,
      '<path stroke="#fff" stroke-width="4" d="M10 0v14M0 7h20"/><path stroke="#c8102e" stroke-width="2" d="M10 0v14M0 7h20"/>',
    ),
  ],
  CA: ['1', flag('#d52b1e #fff #fff #d52b1e', true, '<circle cx="10" cy="7" r="2.5" fill="#d52b1e"/>')],
  AU: ['61', flag('#00247d', false, corner)],
  DE: ['49', flag('#000 #d00 #ffce00')],
  FR: ['33', flag('#0055a4 #fff #ef4135', true)],
  IT: ['39', flag('#009246 #fff #ce2b37', true)],
  ES: ['34', flag('#aa151b #f1bf00 #f1bf00 #aa151b')],
  NL: ['31', flag('#ae1c28 #fff #21468b')],
  SE: ['46', flag('#006aa7', false, cross('#fecc00', 3))],
  IE: ['353', flag('#169b62 #fff #ff883e', true)],
  JP: ['81', flag('#fff', false, '<circle cx="10" cy="7" r="4" fill="#bc002d"/>')],
  TH: ['66', flag('#a51931 #f4f5f8 #2d2a4a #2d2a4a #f4f5f8 #a51931')],
  VN: ['84', flag('#da251d', false, '<circle cx="10" cy="7" r="3" fill="#ff0"/>')],
  ID: ['62', flag('#ce1126 #fff')],
  MY: ['60', flag('#c00 #fff #c00 #fff #c00 #fff', false, '<path fill="#010066" d="M0 0h10v7H0z"/>')],
  PH: ['63', flag('#0038a8 #ce1126', false, '<path fill="#fff" d="M0 0l9 7-9 7z"/>')],
  SG: ['65', flag('#ed2939 #fff', false, '<circle cx="4.5" cy="3.5" r="2" fill="#fff"/>')],
  IN: ['91', flag('#f93 #fff #128807')],
}

export const areaCodes = countries.flatMap(({ id, code, name_en }) => {
  // A country missing from the table yields an empty list, which flatMap drops.
  const [area_code, logo] = told[code] ?? []
  return area_code && logo ? [{ id: String(id), area_code, code, name_en, logo }] : []
})
