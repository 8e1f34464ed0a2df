/** The pieces of a web address. The patterns below hold for whole texts, never for a part of one. */
const host = String.raw`[\w-]+(?:\.[\w-]+)+`
const tail = String.raw`(?:[\w.,@?^=%&;:/~+#-]*[\w@?^=%&;/~+#-])?`

export const formRegex = {
  url: new RegExp(`^(?:https?://)?${host}${tail}$`),
  protocolUrl: new RegExp(`^https?://${host}${tail}$`),
  positive: /^\d+(?:\.\d+)?$/,
  email: /^[A-Za-z\d._%+'-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/,
  /** Mobile numbers of mainland China. */
  phone: /^1(?:3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/,
}

/** A product's `apply_style` to the step at which its drawer opens. */
export const applyStyle: Record<number, number> = { 0: 3, 1: 1, 2: 2 }

export interface Platform {
  /** As the back end writes it. */
  name: string
  /** Key of its mark. */
  icon: string
  order: number
}

/** Social platforms in the order in which people see them. */
export const platformList: readonly Platform[] = [
  ['Facebook', 'facebook'],
  ['Instagram', 'instagram'],
  ['Youtube', 'youtube'],
  ['TikTok', 'tiktok'],
  ['X', 'x'],
  ['Linkedin', 'linkedin'],
  ['Pinterest', 'pinterest'],
  ['RED', 'xiaohongshu'],
  ['Weibo', 'weibo'],
  ['Wechat', 'wechat'],
  ['Twitch', 'twitch'],
  ['Other', 'other'],
].map(([name, icon], index) => ({ name: name!, icon: icon!, order: index + 1 }))

/** Amazon's storefront by country code. */
export const amazonMarketplaceHosts: Record<string, string> = {
  US: 'www.amazon.com',
  MX: 'www.amazon.com.mx',
  CA: 'www.amazon.ca',
  DE: 'www.amazon.de',
  UK: 'www.amazon.co.uk',
  ES: 'www.amazon.es',
  FR: 'www.amazon.fr',
  IT: 'www.amazon.it',
  NL: 'www.amazon.nl',
}
