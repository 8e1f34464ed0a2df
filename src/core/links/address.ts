import { isOwnDomain } from '../hosts'
import { APP_CONFIG } from '../settings'

const isWeb = (address: string) => URL.canParse(address) && /^https?:$/.test(new URL(address).protocol)

/** Instagram's and TikTok's own links open only in their apps; their web sites show the same. */
function fromAppLink(text: string) {
  const [prefix, app] = /^(instagram|snssdk1233|aweme):\/*/i.exec(text) ?? []
  if (!prefix || !app) return ''
  const { pathname, searchParams } = new URL(`https://app/${text.slice(prefix.length)}`)
  if (app.toLowerCase() === 'instagram') {
    const post = searchParams.get('shortcode') || searchParams.get('media_id')
    return `https://www.instagram.com${post ? `/p/${encodeURIComponent(post)}/` : pathname}`
  }
  const video = /\/detail\/(\d+)/i.exec(pathname)?.[1] ?? searchParams.get('id')
  return `https://www.tiktok.com/${video ? `video/${encodeURIComponent(video)}` : ''}`
}

function complete(text: string) {
  if (/^https?:\/\//i.test(text)) return text
  if (text.startsWith('//')) return `https:${text}`
  if (text.startsWith('/')) return location.origin + text
  return /^[a-z][a-z\d+.-]*:/i.test(text) ? '' : `https://${text}`
}

/** The web address behind what people typed, with or without "https://"; empty if it can't be opened. */
export function normalizeExternalUrl(address: string | null | undefined) {
  const text = address?.trim()
  const whole = text ? fromAppLink(text) || complete(text) : ''
  return isWeb(whole) ? whole : ''
}

/** The address of a file that the back end names, often without its host; empty if it can't be opened. */
export function serverFileUrl(path: string | null | undefined) {
  const base = `${APP_CONFIG.API_HOST}/`
  const whole = path && URL.canParse(path, base) ? new URL(path, base).href : ''
  return isWeb(whole) ? whole : ''
}

export const isOwnHost = (host: string) =>
  isOwnDomain(host) || [location.hostname, 'localhost', '127.0.0.1'].includes(host)

const pages = /\.(html?|php|aspx?|jsp)$/i
const files = /\.\w{2,5}$/
const downloads = /\.(xlsx?|csv|zip|rar|7z|gz|tar|docx?|pptx?|pdf|exe|apk|dmg)$/i

function fileName(address: string) {
  const url = normalizeExternalUrl(address)
  return url ? new URL(url).pathname.split('/').pop()! : ''
}

export const isFileLikeUrl = (address: string) =>
  files.test(fileName(address)) && !pages.test(fileName(address))
export const isDownloadFileUrl = (address: string) => downloads.test(fileName(address))
