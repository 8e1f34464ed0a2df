interface Frame {
  itemHeight: number
  containerHeight: number
  /** Items in a row. */
  grid: number
}

const MARGIN = 5

/** From which item to which a list is drawn: the rows in sight and a few on either side. */
export function drawnItems(scrollTop: number, { itemHeight, containerHeight, grid }: Frame) {
  const first = Math.max(0, Math.floor(scrollTop / itemHeight) - MARGIN)
  const rows = Math.ceil(containerHeight / itemHeight) + 2 * MARGIN
  return [first * grid, (first + rows) * grid] as const
}
