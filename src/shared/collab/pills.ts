const GAP = 4
const ROOM_FOR_MORE = 48

/** How many pills of these widths a line shows; one at least. */
export function fittingPills(widths: number[], room: number) {
  const upTo = (count: number) => widths.slice(0, count).reduce((sum, width) => sum + GAP + width, -GAP)
  if (upTo(widths.length) <= room + 1) return widths.length
  return Math.max(
    1,
    widths.findIndex((_, place) => upTo(place + 1) > room - ROOM_FOR_MORE),
  )
}
