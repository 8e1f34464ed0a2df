/** A documented parameter, answer field or code. */
export interface ApiField {
  name: string
  title: string
  /** An example. */
  simple?: string | number | boolean
  type?: string
  need?: boolean
  tip?: string
  children?: ApiField[]
}

/** The heads of a table's columns, in their order. */
export type FieldHeads = Partial<Record<'name' | 'title' | 'simple' | 'need' | 'type', string>>

/** Each field before those inside it. */
export const withLevels = (fields: ApiField[], level = 1): { field: ApiField; level: number }[] =>
  fields.flatMap((field) => [{ field, level }, ...withLevels(field.children ?? [], level + 1)])
