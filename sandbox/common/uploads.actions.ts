/*
 * Takes uploaded files, noting the brand each belongs to, and describes where direct uploads go,
 * which is this server's own uploads path.
 */
import type { OssUploadPolicy } from '@/shared/upload/ossDirectUpload'
import { actions, brandUsers, uploaders, keepFile, newKey, open, refuse } from '~sandbox/core'

export default actions({
  'common/uploadFile': open<{ url: string }>(({ world, token, input, request }) => {
    const file = input.file('imgFile') ?? refuse(1, 'No file came')
    if (input.has('max_size') && file.size > input.number('max_size')) refuse(1, 'This file is too large')
    const user = world.get(brandUsers).find(({ uname }) => uname === world.sessions.get(token)?.user)
    // A missing header gives 0, and then the user's first brand is noted. A brand that isn't the
    // user's, or a caller without a brand user, leaves undefined.
    const asked = Number(request.headers.get('bg-target-brand-id'))
    world.get(uploaders).set(
      file,
      user?.brands.find((id) => !asked || id === asked),
    )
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
