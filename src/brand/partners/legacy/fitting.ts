/** How many of the names, from the first on, stay below a width at so many pixels a letter. */
export function fitting(names: string[], width: number, letter: number) {
  let used = 0
  return names.filter((name) => (used += Math.max(1, name.length) * letter) < width).length
}
