import { escape, isPlainObject, mapValues, omit } from 'es-toolkit'

type Members = Record<string, unknown>

/** One answer of the API, from which both its JSON and its XML are written. */
export interface Example {
  msg: string
  data: Members
  xml?: {
    /** Has no declaration, and repeats `list` for each record in place of one `list` of `item`s. */
    isBare?: boolean
    /** Names that are written with hyphens. */
    hyphenated?: string[]
  }
}

function without(value: unknown, names: string[]): unknown {
  if (Array.isArray(value)) return value.map((entry) => without(entry, names))
  return isPlainObject(value)
    ? mapValues(omit(value as Members, names), (inner) => without(inner, names))
    : value
}

function elements(name: string, value: unknown, form: Example['xml'] = {}): string[] {
  if (Array.isArray(value) && (form.isBare || name === 'item'))
    return value.flatMap((entry) => elements(name, entry, form))
  const tag = form.hyphenated?.includes(name) ? name.replaceAll('_', '-') : name
  const members = Array.isArray(value) ? { item: value } : value
  if (!isPlainObject(members)) return [`<${tag}>${escape(String(value ?? ''))}</${tag}>`]
  const inner = Object.entries(members).flatMap(([key, member]) => elements(key, member, form))
  return [`<${tag}>`, ...inner.map((line) => `  ${line}`), `</${tag}>`]
}

export function writeExample({ msg, data, xml }: Example, withheld: string[] = []) {
  const answer = { status: { code: 0, msg }, data: without(data, withheld) }
  const declaration = xml?.isBare ? [] : ['<?xml version="1.0" encoding="utf-8"?>']
  return {
    json: JSON.stringify(answer, null, 2),
    xml: [...declaration, ...elements('root', answer, xml)].join('\n'),
  }
}
