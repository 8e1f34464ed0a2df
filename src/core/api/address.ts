export type Params = Record<string, unknown>

function add(query: URLSearchParams, name: string, value: unknown) {
  if (value === undefined || value === null) return
  if (Array.isArray(value)) value.forEach((item) => add(query, `${name}[]`, item))
  else if (value instanceof Date) query.append(name, value.toISOString())
  else if (typeof value === 'object')
    Object.entries(value).forEach(([key, item]) => add(query, `${name}[${key}]`, item))
  else query.append(name, String(value))
}

/** The address to ask, on `host` unless it names its own: lists as `name[]`, nothing left out, empty text sent. */
export function toAddress(host: string, url: string, params: Params = {}) {
  const address = new URL(url, `${host}/`)
  for (const [name, value] of Object.entries(params)) add(address.searchParams, name, value)
  return address
}

/** In JSON all files are "{}": these tell them apart. */
const told = (_: string, value: unknown) =>
  value instanceof File ? [value.name, value.size, value.lastModified] : value

/** Two requests with the same key ask for the same thing. */
export function requestKey(method: string, url: string, params: unknown, body: unknown) {
  const sent = body instanceof FormData ? [...body] : body
  return [url, method.toLowerCase(), JSON.stringify(params), JSON.stringify(sent, told)].join('&')
}
