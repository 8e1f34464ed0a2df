export interface Chip {
  text: string
  /** Without it, the chip only tells. */
  remove?: () => void
}

/** The values of one filter after its name; where there are several, `remove` takes them all. */
export interface ChipGroup {
  title: string
  chips: Chip[]
  remove?: () => void
}
