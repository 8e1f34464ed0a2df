import { MEDIA_CAMPAIGN_HOSTS } from '@/core/settings'

const frameable = MEDIA_CAMPAIGN_HOSTS.map((host) => host.trim().toLowerCase())

/** Base64 takes no other letters than Latin ones. */
export const encodeAddress = (address: string) => btoa(address.replace(/[^ -~]+/g, encodeURIComponent))

/**
 * What may stand in the frame: a page of the media-campaign service, over https unless the application itself is
 * served without. Its own host is none of them: tracking links there lead on to any site.
 */
export function framedAddress(encoded: unknown, hosts = frameable, own = location.protocol) {
  try {
    const { href, protocol, host } = new URL(atob(String(encoded).replaceAll(' ', '+')))
    return ['https:', own].includes(protocol) && hosts.includes(host) ? href : ''
  } catch {
    return ''
  }
}
