/*
 * Follows a photo from the faked camera through its data URL to the form that is posted, and
 * checks that an empty choice gives null.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { ApiClient } from '@/core/api'
import { pickFromGallery, takePhoto, uploadDataUrl } from './camera'

vi.mock('@capacitor/camera', () => ({
  Camera: {
    takePhoto: async () => ({ webPath: '/photo' }),
    chooseFromGallery: async () => ({ results: [] }),
  },
}))
afterEach(() => vi.unstubAllGlobals())

it('uploads a photo with its own bytes and type', async () => {
  // 200 and 255 lie beyond ASCII, so bytes handled as text on the way would come out changed.
  const bytes = new Uint8Array([0, 200, 255])
  vi.stubGlobal('fetch', async () => ({
    ok: true,
    blob: async () => new Blob([bytes], { type: 'image/png' }),
  }))
  const post = vi.spyOn(ApiClient, 'post').mockResolvedValue(undefined as never)
  await uploadDataUrl((await takePhoto())!, '/upload')

  const sent = (post.mock.lastCall![1] as FormData).get('imgFile') as File
  // The name is fixed, but the type has to come from the data URL.
  expect([sent.name, sent.type]).toEqual(['photo.jpg', 'image/png'])
  expect(new Uint8Array(await sent.arrayBuffer())).toEqual(bytes)
})

it('has no picture where none was chosen', async () => expect(await pickFromGallery()).toBeNull())
