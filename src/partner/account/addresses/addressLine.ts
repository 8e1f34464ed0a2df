/*
 * Joins the filled parts of an address and its country's English name into one line.
 */
import { type Country, sameId } from '@/core/session/records'
import type { ShippingAddress } from './addresses.api'

type Place = Partial<
  Pick<ShippingAddress, 'address1' | 'address2' | 'city' | 'state' | 'zip_code' | 'country_id'>
>

/** An address in one line; nothing while its country isn't known. */
export function addressLine(
  place: Place,
  countries: Pick<Country, 'id' | 'name_en'>[] = [],
  separator = ',',
) {
  // The ids may differ in type: '4' finds the country with id 4.
  const country = countries.find(({ id }) => sameId(id, place.country_id))
  if (!country) return ''
  const { address1, address2, city, state, zip_code } = place
  // Null and blank parts are left out, so no double separator appears. The others are joined
  // untrimmed.
  return [address1, address2, city, state, zip_code, country.name_en]
    .filter((part) => String(part ?? '').trim())
    .join(separator)
}
