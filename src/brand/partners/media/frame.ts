import { APP_CONFIG, MEDIA_CAMPAIGN_HOSTS } from '@/core/settings'

const frameable = [
  ...Object.values(APP_CONFIG).flatMap((address) => (URL.canParse(address) ? new URL(address).host : [])),
  ...MEDIA_CAMPAIGN_HOSTS.map((host) => host.trim().toLowerCase()),
]

/** Base64 takes no other letters than Latin ones. */
export const encodeAddress = (address: string) => btoa(address.replace(/[^ -~]+/g, encodeURIComponent))

/** What may stand in the frame: https on a known host, or the application's own origin. Otherwise nothing. */
export function framedAddress(encoded: unknown, hosts = frameable, own = location.origin) {
  try {
    const { href, protocol, host } = new URL(atob(String(encoded).replaceAll(' ', '+')))
    return (protocol === 'https:' && hosts.includes(host)) || `${protocol}//${host}` === own ? href : ''
  } catch {
    return ''
  }
}
