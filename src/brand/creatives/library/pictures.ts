import { type Answer, done, failed } from '@/core/answer'
import { toast } from '@/core/toast'
import { showUpload } from '@/shared/upload/showUpload'
import { MEGABYTE } from '@/shared/upload/sizes'
import { uploadFile } from '@/shared/upload/uploadFile'
import type { ImageDescriptor } from './creatives.api'
import { t } from './texts'

/** A picture in a form: picked, then it has a `file`; or stored, then it has its `url`. */
export interface Picture extends Omit<ImageDescriptor, 'url'> {
  src: string
  file?: File
  url?: string
}

export const MOST_BANNERS = 20

/** What the picker offers. */
export const PICTURE_KINDS = '.png, .jpg, .gif, .jpeg'

/** A file of another kind ends the pick. */
export function sortPick<Picked extends Pick<File, 'name' | 'size'>>(files: Picked[]) {
  const isWrong = ({ name, size }: Picked) => size < MEGABYTE && !/\.(jpe?g|png|gif)$/i.test(name)
  const wrongAt = files.findIndex(isWrong)
  const seen = wrongAt < 0 ? files : files.slice(0, wrongAt)
  const taken = seen.filter(({ size }) => size < MEGABYTE)
  return { taken, tooBig: seen.length - taken.length, hasWrongKind: wrongAt >= 0 }
}

export const releasePicture = (picture?: Picture) => picture?.file && URL.revokeObjectURL(picture.src)

export async function measurePicture(file: File): Promise<Picture | undefined> {
  const image = new Image()
  image.src = URL.createObjectURL(file)
  try {
    await image.decode()
    return { file, src: image.src, width: image.naturalWidth, height: image.naturalHeight, size: file.size }
  } catch {
    URL.revokeObjectURL(image.src)
    toast.error(t('ALL_UPLOAD_FAIL'))
  }
}

/** Checks and measures the files of one pick, and says why any is left out. */
export async function takePictures(files: File[], room = MOST_BANNERS) {
  const { taken, tooBig, hasWrongKind } = sortPick(files)
  if (hasWrongKind) toast.error(t('MODAL_CREATIVE_ALL_KEY35'))
  if (tooBig) toast.error(t('CREATIVE_ALL_KEY23', [tooBig]))
  if (taken.length > room) toast.error(t('CREATIVE_ALL_KEY22'))
  const measured = await Promise.all(taken.slice(0, room).map(measurePicture))
  return measured.filter((picture) => picture !== undefined)
}

/** A coupon's picture may have any name. */
export async function takeCouponPicture(file: File) {
  if (file.size < MEGABYTE) return measurePicture(file)
  toast.error(t('CREATIVE_ALL_KEY20'))
}

/** Uploads, one after the other, those that have no address yet, and gives it to them. The first failure ends it. */
export async function storePictures(
  pictures: Picture[],
  onRefused: (picture: Picture) => void,
): Promise<Answer<unknown>> {
  const waiting = pictures.filter(({ url }) => !url)
  if (!waiting.length) return done(null)

  let isCancelled = false
  const mask = showUpload(waiting.map(({ file }) => file!.name).join(', '), () => {
    isCancelled = true
    mask.hide()
  })
  for (const [nth, picture] of waiting.entries()) {
    const answer = await uploadFile(picture.file!)
    if (isCancelled) return failed('cancelled')
    picture.url = answer.ok ? answer.data?.url : undefined
    if (!picture.url) {
      mask.hide()
      if (answer.outcome === 'refused') onRefused(picture)
      return answer.ok ? failed('unanswered', t('ALL_UPLOAD_FAIL')) : answer
    }
    mask.set((nth + 1) / waiting.length)
  }
  mask.hide()
  return done(null)
}
