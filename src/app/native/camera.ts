/*
 * Hands out pictures as data URLs, or null where none has a `webPath`, and turns such a URL back
 * into a file to post it as `imgFile`.
 */
import { Camera, type MediaResult } from '@capacitor/camera'
import { ApiClient } from '@/core/api'
import { fetchFile, toDataUrl } from './deviceFileSave'

const wanted = { quality: 90, editable: 'in-app' } as const

const read = async (picture?: MediaResult) =>
  picture?.webPath ? toDataUrl(await fetchFile(picture.webPath)) : null

export const takePhoto = async () => read(await Camera.takePhoto(wanted))

export const pickFromGallery = async () => read((await Camera.chooseFromGallery(wanted)).results[0])

export function uploadDataUrl(dataUrl: string, address: string) {
  const [head = '', data = ''] = dataUrl.split(',')
  // `atob` gives one character for each byte, so its code is the byte itself.
  const bytes = Uint8Array.from(atob(data), (letter) => letter.charCodeAt(0))
  const form = new FormData()
  form.set('imgFile', new File([bytes], 'photo.jpg', { type: /:(.+?);/.exec(head)?.[1] ?? 'image/jpeg' }))
  return ApiClient.post(address, form)
}
