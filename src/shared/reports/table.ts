import { computed } from 'vue'

export interface Column<Row, Key extends string = string> {
  key: Key
  label: string
  /** Explains the label, behind a question mark. */
  help?: string
  /** What the cell says, if not the row's field of that key. */
  text?(row: Row): string | number | null | undefined
  /** The cell is drawn by the slot `cell-<key>`; only a column that is no field of the row has to say so. */
  slot?: true
  sortable?: boolean
  /** The column chooser can neither hide nor move it. */
  fixed?: boolean
  /** In pixels; without it, as wide as its content. */
  width?: number
  /** Takes the room that is left, and `width` at least. */
  grows?: boolean
  /** Numbers stand on the right. Actions have no visible head, and stay in sight at the right edge. */
  kind?: 'number' | 'actions'
  /**
   * Its place where rows are blocks: as the name at their head, beside it, as a fact that needs no label, or on
   * a line of its own. Otherwise the first column is the name, and the others follow with their labels.
   */
  block?: 'name' | 'corner' | 'bare' | 'line'
}

/** A column apart from its cells. */
export type Heading = Omit<Column<unknown>, 'text'>

/** A key that the row lacks is a slip, unless something else fills the cell. */
type Filled<Row> = { key: keyof Row } | { text: object } | { slot: true }

/**
 * Columns that follow the language and whatever else they read; `false` leaves one out.
 * Called twice, so that the row is named and the keys are inferred: `defineColumns<Order>()(() => [...])`.
 */
export const defineColumns =
  <Row>() =>
  <Key extends string>(list: () => ((Column<Row, Key> & Filled<Row>) | false | undefined)[]) =>
    computed(() => list().filter(Boolean) as Column<Row, Key>[])

export function cellText<Row>(column: Column<Row>, row: Row) {
  const value = column.text ? column.text(row) : row[column.key as keyof Row]
  return String(value ?? '') || '-'
}

export interface Sort<Key extends string = string> {
  key: Key
  order: 'asc' | 'desc'
}

/** What one click after the other on a head asks for. */
export type SortSteps = readonly (Sort['order'] | 'none')[]

export function nextSort<Key extends string>(now: Sort<Key> | undefined, key: Key, steps: SortSteps) {
  const place = now?.key === key ? steps.indexOf(now.order) + 1 : 0
  const order = steps[place % steps.length]!
  return order === 'none' ? undefined : { key, order }
}

/** Which rows are ticked is kept by the table's owner, as a rule in a `useSelection`. */
export interface Ticks<Row> {
  isPicked(row: Row): boolean
  toggle(row: Row): void
  /** The tick in the head. */
  togglePage(): void
  canPick?(row: Row): boolean
  /** Children have ticks too, and their row is half ticked while only some are. */
  ofChildren?: boolean
  isPartly?(row: Row): boolean
}
