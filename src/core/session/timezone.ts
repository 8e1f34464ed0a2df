/** Offsets that aren't whole hours have no "Etc" zone; one place that keeps the offset all year stands for each. */
const namedZones: Record<string, string> = {
  '-09:30': 'Pacific/Marquesas',
  '+03:30': 'Asia/Tehran',
  '+04:30': 'Asia/Kabul',
  '+05:30': 'Asia/Kolkata',
  '+05:45': 'Asia/Kathmandu',
  '+06:30': 'Asia/Yangon',
  '+09:30': 'Australia/Darwin',
}

export const DEFAULT_GMT = 'GMT -05:00'

const wholeHours = Array.from(
  { length: 27 },
  (_, place) => `${place < 12 ? '-' : '+'}${String(Math.abs(place - 12)).padStart(2, '0')}:00`,
)

/** The zones that a brand can choose, from west to east. */
export const GMT_LIST = [...wholeHours, ...Object.keys(namedZones)]
  .sort((one, other) => Number(one.replace(':', '')) - Number(other.replace(':', '')))
  .map((offset) => `GMT ${offset}`)

/** The zone for an offset label such as "GMT -05:00"; the signs of "Etc" zones are turned round. */
export function zoneOfGmt(label: string | undefined) {
  const [, sign, hours, minutes] = /([+-])(\d{1,2}):?(\d{2})/.exec(label || DEFAULT_GMT) ?? []
  if (!hours) return 'Etc/GMT'
  const named = namedZones[`${sign}${hours.padStart(2, '0')}:${minutes}`]
  if (named) return named
  return Number(hours) === 0 ? 'Etc/GMT' : `Etc/GMT${sign === '+' ? '-' : '+'}${Number(hours)}`
}
