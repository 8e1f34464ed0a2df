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

/** Two requests with the same key ask for the same thing. */
export const requestKey = (method: string, url: string, params: unknown, body: unknown) =>
  [url, method.toLowerCase(), JSON.stringify(params), JSON.stringify(body)].join('&')
