import { pickBy } from 'es-toolkit'
import { ApiClient } from '@/core/api'
import { local } from '@/core/storage'

/** Advertising channels by the parameter that each adds to its links; of several, the first one counts. */
const leadChannelKeys: Record<string, string> = {
  gclid: 'google',
  msclkid: 'bing',
  fbclid: 'facebook',
  li_fat_id: 'linkedin',
  ttclid: 'tiktok',
  twclid: 'x',
  utm_source: 'campaign',
}

/** Handed over between pages of ours; they tell who somebody is, not where from. */
const ownParameters = ['third_type', 'third_token', 'step', 'email', 'first_name', 'token', 'code', 'message']

export function leadOf(source: Record<string, string>) {
  const found = Object.keys(leadChannelKeys).filter((name) => source[name])
  if (!found.length) return
  return {
    channel: leadChannelKeys[found[0]!]!,
    channel_vid: source[found[0]!]!,
    channel_params: pickBy(source, (_, name) => found.includes(name)),
  }
}

export function withoutOwnParameters(address: string) {
  const url = new URL(address)
  for (const name of ownParameters) url.searchParams.delete(name)
  return url.href
}

/** Browsers have a generator of their own on secure pages only. */
function newId() {
  if (crypto.randomUUID) return crypto.randomUUID()
  const digits = Array.from(crypto.getRandomValues(new Uint8Array(32)), (byte) => (byte % 16).toString(16))
  digits[12] = '4'
  digits[16] = '89ab'[parseInt(digits[16]!, 16) % 4]!
  return digits.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
}

/** Remembers and reports which advertisement a new brand came by. */
export async function trackLeadSource() {
  const lead = leadOf(Object.fromEntries(new URLSearchParams(location.search)))
  if (!lead) return
  const record = { track_id: newId(), ...lead, user_type: 'brand' }
  local.write('LEAD_TRACK_INF', JSON.stringify({ ...record, time: Math.floor(Date.now() / 1000) }))
  // Our own pages tell only their origin, which says less than the address here.
  const referrer = document.referrer === `${location.origin}/` ? '' : document.referrer
  const landing_url = withoutOwnParameters(referrer || location.href)
  return ApiClient.post('/a/common/lead_track', { ...record, landing_url })
}
