import { ApiClient } from '@/core/api'

const uploadFileUrl = '/api_admin.php?a=common/uploadFile'

type Extras = Record<string, string | number>
export interface UploadOptions {
  /** Added to the address, such as `dir` and `max_size`. */
  params?: Extras
  /** Sent in the form beside the file. */
  fields?: Extras
  /** Another address at which the server stores files alike. */
  url?: string
}

/** Stores a file and answers its address. */
export function uploadFile(file: File, { params, fields = {}, url = uploadFileUrl }: UploadOptions = {}) {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.set(name, String(value))
  form.set('imgFile', file)
  return ApiClient.post<{ url: string }>(url, form, { params })
}
