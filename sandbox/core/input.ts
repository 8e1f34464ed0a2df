/** What a request brought, from its address and its body alike. */
export class Input {
  constructor(readonly fields: Record<string, unknown>) {}

  has(name: string) {
    return this.fields[name] != null && this.fields[name] !== ''
  }
  text(name: string, otherwise = '') {
    const value = this.fields[name]
    return value == null || typeof value === 'object' ? otherwise : String(value).trim()
  }
  number(name: string, otherwise = 0) {
    const value = Number(this.text(name) || NaN)
    return Number.isNaN(value) ? otherwise : value
  }
  flag(name: string) {
    return ['1', 'true'].includes(this.text(name))
  }
  /** A list sent as `name[]`, as a JSON list or joined by commas. */
  list(name: string) {
    const value = this.fields[name]
    const entries = Array.isArray(value) ? value : this.text(name).split(',')
    return entries.map(String).filter(Boolean)
  }
  /** A filter of chosen values: it isn't set, or it names this one. */
  allows(name: string, value: string | number) {
    const chosen = this.list(name)
    return !chosen.length || chosen.includes(String(value))
  }
  /** A search: it is empty, or one of the texts holds it. */
  finds(name: string, ...texts: (string | number | undefined)[]) {
    const word = this.text(name).toLowerCase()
    return texts.some((text) =>
      String(text ?? '')
        .toLowerCase()
        .includes(word),
    )
  }
  file(name: string) {
    const value = this.fields[name]
    return value instanceof File ? value : undefined
  }
  /** A nested record or list, as it came. */
  raw<T>(name: string) {
    return this.fields[name] as T | undefined
  }
}

/** `name[]=1&name[]=2` becomes a field `name` with a list, `name[key]=1` one with a record. */
function fieldsOf(entries: Iterable<[string, unknown]>) {
  const fields: Record<string, unknown> = {}
  for (const [key, value] of entries) {
    const [, name = key, part] = /^(.+?)\[(\w*)\]$/.exec(key) ?? []
    if (part === undefined) fields[name] = value
    else if (/^\d*$/.test(part)) fields[name] = [...((fields[name] as unknown[]) ?? []), value]
    else fields[name] = { ...(fields[name] as object), [part]: value }
  }
  return fields
}

export async function readInput(request: Request) {
  const query = fieldsOf(new URL(request.url).searchParams)
  const type = request.headers.get('content-type') ?? ''
  if (request.method === 'GET' || request.method === 'HEAD') return new Input(query)
  if (/form-data|urlencoded/.test(type)) {
    return new Input({ ...query, ...fieldsOf((await request.formData()) as Iterable<[string, unknown]>) })
  }
  const text = await request.text()
  try {
    const body: unknown = JSON.parse(text || '{}')
    return new Input({ ...query, ...(Array.isArray(body) ? { list: body } : (body as object)) })
  } catch {
    return new Input({ ...query, body: text })
  }
}

/** One page of a list, with the counts that most lists answer. */
export function page<T>(rows: T[], input: Input, size = 20) {
  const page_size = Math.max(1, input.number('page_size', size))
  const page_num = Math.max(1, input.number('page_num', input.number('page', 1)))
  return {
    data: rows.slice((page_num - 1) * page_size, page_num * page_size),
    total_size: rows.length,
    total_page: Math.ceil(rows.length / page_size),
    page_num,
    page_size,
  }
}
