import type { ApiField } from '../../reference/fields'

/** One documented action of the brands' API. Names and spellings are the API's own. */
export interface BrandApiAction {
  action: string
  title: string
  post: ApiField[]
  request: unknown[]
  response: unknown[]
  resp_items?: ApiField[]
}

export const field = (name: string, title: string, simple: ApiField['simple'], type: string): ApiField => ({
  name,
  title,
  simple,
  type,
})

export const required = (...parts: Parameters<typeof field>): ApiField => ({ ...field(...parts), need: true })

export const success = (data: unknown) => ({ code: 0, data, msg: 'success' })

/** A record of the fields' examples. */
export const examplesOf = (fields: ApiField[]) =>
  Object.fromEntries(fields.map(({ name, simple }) => [name, simple]))
