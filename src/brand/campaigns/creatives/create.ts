/*
 * Makes creatives from given fields or from a picked file. A file is checked for type and size
 * before any work is done on it, then measured and uploaded, and `createInPlace` records the
 * stored address with the measurements.
 */
import { type CreativeFields, createCreative, measurePicture, releasePicture } from '@/brand/creatives'
import { failed } from '@/core/answer'
import { ossDirectUpload } from '@/shared/upload/ossDirectUpload'
import { MEGABYTE } from '@/shared/upload/sizes'
import { uploadFile } from '@/shared/upload/uploadFile'
import { t } from '../texts'

/**
 * Months count from 0, so this is 31 December 2050 at midnight UTC, in seconds.
 */
const FAR_END = Date.UTC(2050, 11, 31) / 1000
/** What has gone wrong has been said already. */
const said = () => failed('cancelled')

/** What is made in a picker is public, and runs from now on. */
export const createInPlace = (type: 'TEXT' | 'IMAGE' | 'VIDEO', fields: Partial<CreativeFields>) =>
  createCreative({
    ...fields,
    type,
    start_time: Math.floor(Date.now() / 1000),
    end_time: FAR_END,
    privacy: 'PUBLIC',
    link: 'creatives',
  })

export async function createImage(file: File) {
  if (!['image/jpeg', 'image/png', 'image/jpg'].includes(file.type))
    return failed('refused', t('MODAL_ADD_MEDIA_KEY16'))
  // A file of exactly 3 * MEGABYTE is refused already.
  if (file.size >= 3 * MEGABYTE) return failed('refused', t('MODAL_ADD_MEDIA_KEY17'))
  const picture = await measurePicture(file)
  if (!picture) return said()
  // Released before the upload, so that a failed upload can't skip it.
  releasePicture(picture)
  const stored = await uploadFile(file)
  if (!stored.ok) return stored
  const { width, height, size } = picture
  return createInPlace('IMAGE', { images: [{ width, height, size, url: stored.data.url }] })
}

async function measureVideo(file: File) {
  const video = Object.assign(document.createElement('video'), {
    preload: 'metadata',
    src: URL.createObjectURL(file),
  })
  // An error settles the wait as well, so an unreadable video doesn't hang here: it falls back to
  // 500 by 500 and a null duration. The object URL is revoked only afterwards, since loading needs
  // it.
  await new Promise((resolve) => (video.onloadedmetadata = video.onerror = resolve))
  URL.revokeObjectURL(video.src)
  return {
    width: video.videoWidth || 500,
    height: video.videoHeight || 500,
    duration: Number.isFinite(video.duration) ? Math.floor(video.duration) : null,
  }
}

export async function createVideo(file: File) {
  if (file.type !== 'video/mp4') return failed('refused', t('MODAL_ADD_MEDIA_KEY18'))
  if (file.size >= 200 * MEGABYTE) return failed('refused', t('MODAL_ADD_MEDIA_KEY19'))
  // Neither step needs the other's result, so they run side by side.
  const [measures, stored] = await Promise.all([measureVideo(file), ossDirectUpload(file)])
  return stored.ok ? createInPlace('VIDEO', { ...measures, url: stored.data }) : said()
}
