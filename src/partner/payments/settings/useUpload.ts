import { isSilent, useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { type UploadOptions, uploadFile } from '@/shared/upload/uploadFile'

interface Limit extends UploadOptions {
  /** The first size that is too large. */
  bytes: number
  tooLarge: () => string
  /** Where the server says nothing. */
  failed: () => string
}

/** Stores a file under a limit. Only the last one counts, and none once its field or dialog is gone. */
export function useUpload(
  { bytes, tooLarge, failed, ...options }: Limit,
  done: (url: string, file: File) => void,
) {
  const { busy, load } = useLoad(uploadFile)

  async function upload(file: File) {
    if (file.size >= bytes) return void toast.error(tooLarge())
    const answer = await load(file, options)
    if (!answer) return
    if (answer.ok) done(answer.data.url, file)
    else if (!isSilent(answer))
      toast.error((answer.outcome === 'refused' && answer.message) || failed(), { key: 'request' })
  }

  return { busy, upload }
}
