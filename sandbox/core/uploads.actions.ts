/*
 * Answers two ways of uploading: the server keeps the file and returns its full address, or it
 * hands out a sample signature whose host and cdn_domain both point back at its own /uploads.
 */
import type { OssUploadPolicy } from '@/shared/upload/ossDirectUpload'
import { actions, keepFile, newKey, open, refuse } from '~sandbox/core'

export default actions({
  'common/uploadFile': open<{ url: string }>(({ input, request }) => {
    const file = input.file('imgFile') ?? refuse(1, 'No file came')
    // Without max_size there is no limit; a file of exactly that size passes.
    if (input.has('max_size') && file.size > input.number('max_size')) refuse(1, 'This file is too large')
    return { url: new URL(keepFile(file), request.url).href }
  }),

  'common/oss_signature': open<OssUploadPolicy>(({ input, request }) => {
    const store = `${new URL(request.url).origin}/uploads`
    return {
      key: newKey(`upload.${input.text('ext', 'bin')}`),
      policy: 'sample-policy',
      ossAccessKeyId: 'sample-id',
      signature: 'sample-signature',
      host: store,
      cdn_domain: store,
    }
  }),
})
