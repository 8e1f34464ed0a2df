/** The kinds of channel, by the numbers that sign-up knows them by. */
export const CHANNEL = { website: 1, social: 2, app: 3 } as const
export type ChannelType = (typeof CHANNEL)[keyof typeof CHANNEL]

/** Social networks in the order of their icons; channels are stored under the platform's name. */
export const networks = [
  { key: 'facebook', platform: 'Facebook', placeholder: 'SOCIAL_URL_FACEBOOK', name: 'SOCIAL_NAME_FACEBOOK' },
  {
    key: 'instagram',
    platform: 'Instagram',
    placeholder: 'SOCIAL_URL_INSTAGRAM',
    name: 'SOCIAL_NAME_INSTAGRAM',
  },
  { key: 'youtube', platform: 'Youtube', placeholder: 'SOCIAL_URL_YOUTUBE', name: 'SOCIAL_NAME_YOUTUBE' },
  { key: 'tiktok', platform: 'TikTok', placeholder: 'SOCIAL_URL_TIKTOK', name: 'SOCIAL_NAME_TIKTOK' },
  { key: 'twitter', platform: 'X', placeholder: 'SOCIAL_URL_TWITTER', name: 'SOCIAL_NAME_TWITTER' },
  { key: 'twitch', platform: 'Twitch', placeholder: 'SOCIAL_URL_TWITCH', name: 'SOCIAL_NAME_TWITCH' },
  {
    key: 'pinterest',
    platform: 'Pinterest',
    placeholder: 'SOCIAL_URL_PINTEREST',
    name: 'SOCIAL_NAME_PINTEREST',
  },
  { key: 'linkedin', platform: 'Linkedin', placeholder: 'SOCIAL_URL_LINKEDIN', name: 'SOCIAL_NAME_LINKEDIN' },
] as const

export type NetworkKey = (typeof networks)[number]['key']
export type AppPlatform = 'ios' | 'android'

/** Older channels may be on a network that can't be chosen any more. */
export const networkOf = (key: string) => networks.find((network) => network.key === key)

export const SAMPLE_WEBSITE = 'https://www.example.com'

/** What the addresses of all apps in a store begin with. */
export const storeAddress: Record<AppPlatform, string> = {
  ios: 'https://apps.apple.com/',
  android: 'https://play.google.com/store/apps/',
}

/** Begins with "http://" or "https://" and has a dot in its host. */
export const isWebAddress = (address: string) => /^https?:\/\/\S*[A-Za-z\d]\.[a-z]/.test(address)

/** Whether an address is one of the network's: it may be no address at all, or another site's. */
export function checkNetworkAddress(address: string, network: string): 'fits' | 'mismatch' | 'wrong' {
  if (!isWebAddress(address)) return 'wrong'
  const isThere =
    ['/', '.'].some((before) => address.includes(`${before}${network}.`)) ||
    (network === 'twitter' && /[/.]x\.com\b/.test(address))
  return isThere ? 'fits' : 'mismatch'
}

export function isAppAddress(address: string, platform: AppPlatform) {
  const start = storeAddress[platform]
  return address.length > start.length && address.toLowerCase().startsWith(start)
}

/** Scheme and host are the same in any letter case; what follows, such as an app's id, is not. */
export const lowerCaseHost = (address: string) =>
  address.replace(/^https?:\/\/[^/]*/i, (start) => start.toLowerCase())

const namesToNotice: NetworkKey[] = [
  'facebook',
  'instagram',
  'youtube',
  'tiktok',
  'twitter',
  'pinterest',
  'twitch',
  'linkedin',
]

/** Networks whose names an address holds. */
export function networksIn(address: string) {
  const text = address.toLowerCase()
  return namesToNotice.filter((name) => text.includes(name))
}
