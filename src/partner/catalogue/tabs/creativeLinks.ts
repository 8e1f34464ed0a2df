import { getSourceUrl } from '@/core/format'
import { normalizeExternalUrl } from '@/core/links'
import { isNativeApp } from '@/core/native'
import type { Id } from '@/core/session/records'
import { APP_CONFIG } from '@/core/settings'
import { sanitizeHtml } from '@/shared/html/sanitizeHtml'
import type { Coupon } from './records'

/** Tells the back end that the link was taken from a brand's creatives. */
const PLACE = 8

interface CreativeLink {
  /** The programme's id. */
  mid: Id
  /** The creative's. */
  bid: Id
  /** The channel's medium id. */
  pid?: Id
  /** The partner's own mark. */
  uid?: string
  url: string
}

export function creativeLink({ mid, bid, pid = '', uid, url }: CreativeLink) {
  // The phone app's pages stand on no host that others can reach.
  const host = isNativeApp() ? APP_CONFIG.AFF_HOST : location.origin
  const mark = uid ? `&uid=${encodeURIComponent(uid)}` : ''
  return `${host}/track?mid=${mid}&bid=${bid}&pid=${pid}&plugs_id=${PLACE}${mark}&url=${encodeURIComponent(url)}`
}

const attribute = (text: string) => text.replaceAll('"', '&quot;')
const linked = (link: string, content: string) =>
  /^https?:\/\//i.test(link) ? `<a target="_blank" href="${attribute(link)}">${content}</a>` : ''

/** On another site only a whole web address shows a picture. */
export function pictureCode(link: string, picture?: string) {
  const address = picture && normalizeExternalUrl(getSourceUrl(picture))
  return address ? linked(link, `<img src="${attribute(address)}" border="0" />`) : ''
}

/** Partners put it on their own sites: nothing of the brand's text may run there. */
export const textCode = (link: string, html: string) => linked(link, sanitizeHtml(html))

export const couponPictures = ({ image_url_1, image_url_2 }: Coupon) =>
  [image_url_1, image_url_2].flatMap((address) => address || [])

export const couponCode = (link: string, pictures: string[]) =>
  pictures.flatMap((picture) => pictureCode(link, picture) || []).join('\r\n')
