import { t } from './texts'

/** What is wrong, or nothing. */
export type Problem = string | false | null | undefined

type Leaf = string | number | boolean | null | undefined | Date | File

/** Shaped like the values. A list or a group has one problem as a whole, or those of its parts. */
export type Problems<Value> =
  | Problem
  | (Value extends Leaf
      ? never
      : Value extends readonly (infer Row)[]
        ? Problems<Row>[]
        : { [Key in keyof Value]?: Problems<Value[Key]> })

type Below<Value, Depth extends unknown[]> = Value extends Leaf ? never : `.${Path<Value, [...Depth, 0]>}`

/** A field's name: "email", "address.city", "tiers.0.rate". */
export type Path<Value, Depth extends unknown[] = []> = Depth['length'] extends 6
  ? never
  : Value extends readonly (infer Row)[]
    ? `${number}${'' | Below<Row, Depth>}`
    : {
        [Key in keyof Value & (string | number)]: `${Key}${'' | Below<Value[Key], Depth>}`
      }[keyof Value & (string | number)]

/** Each judged field by its path, in order; a sound one has an empty text. */
export function byPath(problems: unknown, path = ''): [path: string, problem: string][] {
  if (problems && typeof problems === 'object')
    return Object.entries(problems).flatMap(([key, part]) => byPath(part, path ? `${path}.${key}` : key))
  return [[path, typeof problems === 'string' ? problems : '']]
}

export const valueAt = (values: unknown, path: string) =>
  path.split('.').reduce((part, key) => (part as Record<string, unknown> | undefined)?.[key], values)

/** Blanks, an empty list and a missing tick count as nothing; 0 is something. */
export function required(value: unknown, message?: string): Problem {
  const given = typeof value === 'string' ? value.trim() : value
  const isMissing = Array.isArray(given) ? !given.length : !given && given !== 0
  return isMissing && (message ?? t('SIGNUP_REQUIRED'))
}
