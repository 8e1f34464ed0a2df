import { done, failed } from '@/core/answer'
import { type Answer, ApiClient, isSilent } from '@/core/api'
import { showUpload } from './showUpload'
import { t } from './texts'

export interface OssUploadPolicy {
  key: string
  policy: string
  ossAccessKeyId: string
  signature: string
  /** Takes the form. */
  host: string
  /** Where stored files are read. */
  cdn_domain: string
}

const SIGNATURE = '/a/common/oss_signature'

const noAnswer = (address: string, status = 0) =>
  failed('unanswered', `[${status > 0 ? status : 'No Response'}] ${address}`)

/** The storage is another's, so our own client stays out of it; `fetch` doesn't tell how far an upload is. */
function post(address: string, form: FormData, signal: AbortSignal, onProgress: (share: number) => void) {
  return new Promise<Answer<null>>((resolve) => {
    const request = new XMLHttpRequest()
    request.upload.onprogress = ({ loaded, total }) => total > 0 && onProgress(loaded / total)
    request.onload = () => resolve(request.status < 300 ? done(null) : noAnswer(address, request.status))
    request.onerror = () => resolve(noAnswer(address))
    request.onabort = () => resolve(failed('cancelled'))
    signal.addEventListener('abort', () => request.abort())
    request.open('POST', address)
    request.send(form)
  })
}

async function store(
  file: File,
  signal: AbortSignal,
  onProgress: (share: number) => void,
): Promise<Answer<string>> {
  const signed = await ApiClient.get<OssUploadPolicy | null>(SIGNATURE, {
    params: { ext: file.type.split('/').at(-1) },
    signal,
    skipPending: true,
  })
  if (signed.outcome === 'unanswered') return noAnswer(SIGNATURE, signed.code)
  if (!signed.ok) return signed
  if (!signed.data) return failed('refused', signed.message)

  const { key, policy, ossAccessKeyId, signature, host, cdn_domain } = signed.data
  const form = new FormData()
  form.append('key', key)
  form.append('policy', policy)
  form.append('OSSAccessKeyId', ossAccessKeyId)
  form.append('success_action_status', '200')
  form.append('signature', signature)
  // Last: the storage reads nothing behind it.
  form.append('file', file)
  const stored = await post(host, form, signal, onProgress)
  return stored.ok ? done(`${cdn_domain.replace(/\/$/, '')}/${key.replace(/^\//, '')}`) : stored
}

/**
 * Stores a file without passing it through the back end, and answers its public address.
 * A mask shows how far it is, lets people cancel, and says why it failed.
 */
export async function ossDirectUpload(file: File) {
  const stop = new AbortController()
  const mask = showUpload(file.name, () => stop.abort())
  const answer = await store(file, stop.signal, mask.set)
  if (answer.ok) mask.done()
  else if (isSilent(answer)) mask.hide()
  else mask.fail(answer.message || t('UPLOAD_FAILED'))
  return answer
}
