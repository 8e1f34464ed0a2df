import { uniq } from 'es-toolkit'

/** What somebody made of a table's columns. Only keys, so that a stored choice outlives labels and columns. */
export interface ColumnChoice {
  order?: string[]
  hidden?: string[]
  /** Everything is shown for now, and `hidden` is kept for later. */
  showsAll?: boolean
}

interface Choosable {
  key: string
  fixed?: boolean
}

/** Unknown keys are dropped; fixed columns, and those that the order doesn't name, keep their places. */
export function inOrder<C extends Choosable>(columns: C[], { order = [] }: ColumnChoice) {
  const named = uniq(order).flatMap((key) => columns.filter((column) => column.key === key && !column.fixed))
  let next = 0
  return columns.map((column) => (named.includes(column) ? named[next++]! : column))
}

/** The columns to hand to the table. */
export const chosenColumns = <C extends Choosable>(columns: C[], choice: ColumnChoice) =>
  inOrder(columns, choice).filter(
    ({ key, fixed }) => fixed || choice.showsAll || !choice.hidden?.includes(key),
  )
