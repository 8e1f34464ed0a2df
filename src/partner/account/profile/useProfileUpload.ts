import { useAction } from '@/core/api'
import { type UploadOptions, uploadFile } from '@/shared/upload/uploadFile'
import { t } from './texts'

/** An upload that says so when it was lost on the way. */
export const useProfileUpload = (options?: UploadOptions) =>
  useAction(async (file: File) => {
    const answer = await uploadFile(file, options)
    return answer.outcome === 'unanswered' ? { ...answer, message: t('BASICINFO_TEXT27') } : answer
  })
