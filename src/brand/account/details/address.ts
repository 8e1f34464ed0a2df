/**
 * Translates between one address form and the two sets of names in the back end's records.
 * addressFrom reads a record into the form, with '' for what is missing, and addressFields goes
 * the other way: `zipcode` becomes `billing_zipcode` for a billing address, while `company_name`
 * stays as it is.
 */
const fields = [
  'company_name',
  'contact_name',
  'country',
  'address',
  'address_1',
  'city',
  'state',
  'zipcode',
  'telephone',
] as const
export type Address = Record<(typeof fields)[number], string>

/** A billing address has its own names for all but the two names. */
const nameOf = (field: string, isBilling: boolean) =>
  isBilling && !field.endsWith('_name') ? `billing_${field}` : field

export const addressFrom = (record: Record<string, unknown> | undefined, isBilling: boolean) =>
  Object.fromEntries(
    fields.map((field) => [field, String(record?.[nameOf(field, isBilling)] ?? '')]),
  ) as Address

export const addressFields = (address: Address, isBilling: boolean) =>
  Object.fromEntries(fields.map((field) => [nameOf(field, isBilling), address[field]]))

/**
 * Only the short form ignores case.
 */
export const isAmerican = (country: string) => country === 'United States' || country.toLowerCase() === 'us'
