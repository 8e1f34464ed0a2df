/** A name that can't leave its folder, and that phones accept. */
export const plainName = (name: string) =>
  name
    .split(/[/\\]/)
    .pop()!
    .replace(/[\p{Cc}:*?"<>|]/gu, '_')
    .replace(/^[.\s]+/, '') || 'download'

function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export const nameInAddress = (address: string) =>
  plainName(decoded(new URL(address, location.origin).pathname.split('/').pop()!))

/** The gallery takes a file by its extension. */
export function imageName(address: string, now: number) {
  const name = nameInAddress(address)
  return /\.(jpe?g|png|gif|webp|bmp)$/i.test(name) ? name : `banner_${now}.jpg`
}

/** "report.csv", or "report (2).csv" where that is taken; the phone may not tell cases apart. */
export function freeName(name: string, taken: string[]) {
  const isTaken = (one: string) => taken.some((other) => other.toLowerCase() === one.toLowerCase())
  let free = name
  for (let nth = 2; isTaken(free); nth++) free = name.replace(/(\.[^.]*)?$/, ` (${nth})$1`)
  return free
}
