import { isSecondLevelHost } from '../hosts'
import { APP_CONFIG } from '../settings'
import noPicture from './no-picture.svg'
import noPictureVostramelite from './no-picture-vostramelite.svg'

/** Stands in for a picture that is missing. */
export const defaultSrc = () => (isSecondLevelHost() ? noPictureVostramelite : noPicture)

const onStorage = (path: string) =>
  URL.canParse(path, APP_CONFIG.OSS_HOST) ? new URL(path, APP_CONFIG.OSS_HOST) : null

/** The whole address of a stored picture or file. */
export function getSourceUrl(path: string | null | undefined) {
  return path ? (onStorage(path)?.href ?? path) : defaultSrc()
}

/** A copy resized by the storage to twice the size it is shown at, for dense screens. */
export function getOssUrl(address: string | null | undefined, width = 0, height = 0, fill = false) {
  if (!address) return defaultSrc()
  const picture = onStorage(address)
  if (picture?.host !== new URL(APP_CONFIG.OSS_HOST).host) return address
  const size = `w_${width * 2 || 238},h_${height * 2 || 144}`
  const separator = picture.search ? '&' : '?'
  return `${picture.href}${separator}x-oss-process=image/resize,${fill ? 'm_fill,' : ''}${size}`
}

/** For the `error` event of an image. */
export function imgerror({ target }: Event) {
  const image = target as HTMLImageElement
  if (image.src !== defaultSrc()) image.src = defaultSrc()
}
