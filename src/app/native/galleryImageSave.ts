/*
 * Fetches a picture into a temporary file and hands that to a `Keep`, which puts it into our album
 * or opens the share sheet. `keepImage` frames both ways with messages under one key. A long press
 * leads to the sheet on iOS, while on Android it only emits an event with the picture's address.
 */
import { Directory } from '@capacitor/filesystem'
import { Share } from '@capacitor/share'
import { $bus } from '@/core/bus'
import { toast } from '@/core/toast'
import { MediaStore, OWN_PLACE, fetchFile, isCancelled, withTemporaryFile } from './deviceFileSave'
import { imageName } from './fileNames'
import { isAndroid } from './platform'
import { hapticTap } from './shell'
import { t } from './texts'

const LONG_PRESS_MS = 500
const said = { key: 'save-gallery', duration: 2000 }

/** Tells whether the picture is in the gallery now. */
type Keep = (path: string, filename: string) => Promise<boolean>

const viaSheet: Keep = async (url, title) => {
  // The sheet also closes well after a picture was sent elsewhere, so only an activity that names
  // saving counts as kept; a missing one doesn't.
  const { activityType = '' } = await Share.share({ title, url, dialogTitle: t('APP_IMAGE_SHARE_TITLE') })
  return /savetocameraroll|save_to_camera_roll|saveimage|photos.*save|save.*photos/i.test(activityType)
}

/**
 * Where the album refuses on iOS, the sheet gets the same file, which is still there because
 * `withTemporaryFile` waits for this promise. On Android the error goes on to `keepImage`.
 */
const intoAlbum: Keep = (path, filename) =>
  MediaStore.savePicture({ path, filename, album: OWN_PLACE }).then(
    () => true,
    (error) => (isAndroid() ? Promise.reject(error) : viaSheet(path, filename)),
  )

async function keepImage(address: string, waiting: string, keep: Keep) {
  toast.info(waiting, { ...said, duration: 0 })
  try {
    const image = await fetchFile(address)
    if (!image.size) throw new Error('empty image data')
    const name = imageName(address, Date.now())
    const file = { path: `_gallery_temp_${Date.now()}_${name}`, directory: Directory.Cache }
    if (await withTemporaryFile(file, image, (uri) => keep(uri, name)))
      return toast.success(t('APP_IMAGE_SAVED'), said)
  } catch (error) {
    if (isAndroid() || !isCancelled(error)) return toast.error(t('APP_IMAGE_SAVE_FAILED'), said)
  }
  // Reached when the sheet was closed or used for something else: nothing was saved and nothing
  // failed, so only the waiting message goes.
  toast.close(said.key)
}

export const saveImageUrlToGallery = (address: string) => keepImage(address, t('APP_IMAGE_SAVING'), intoAlbum)

function offerToSave(url: string) {
  hapticTap('medium')
  if (isAndroid()) $bus.emit('open-save-image-sheet', { url })
  else void keepImage(url, t('APP_IMAGE_PREPARING'), viaSheet)
}

/** One for all pictures: their handlers are made anew whenever they are drawn. */
let press: ReturnType<typeof setTimeout> | undefined
const lift = () => clearTimeout(press)

export const createImageLongPressHandlers = (url: string) => ({
  onTouchstartPassive() {
    // Without this a second finger would start another timer, and the first could no longer be
    // stopped.
    lift()
    if (url) press = setTimeout(() => offerToSave(url), LONG_PRESS_MS)
  },
  onTouchmovePassive: lift,
  onTouchend: lift,
  onTouchcancel: lift,
  // The phone's own menu for pictures stays away; iOS asks the style instead of the event.
  onContextmenu: (event: Event) => event.preventDefault(),
  style: { WebkitTouchCallout: 'none' },
})
