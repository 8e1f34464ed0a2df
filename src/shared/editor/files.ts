import { isSilent } from '@/core/api'
import { serverFileUrl } from '@/core/links'
import { toast } from '@/core/toast'
import { MEGABYTE } from '@/shared/upload/sizes'
import { uploadFile } from '@/shared/upload/uploadFile'
import { t } from './texts'

export type FileKind = 'picture' | 'attachment'

const PICTURE_MB = 5
const ATTACHMENT_MB = 10
const endings = 'jpg jpeg png gif pdf doc docx xls xlsx ppt pptx txt csv zip'
  .split(' ')
  .map((end) => `.${end}`)

export const accepted: Record<FileKind, string> = { picture: 'image/*', attachment: endings.join(',') }

/** Why a file isn't taken, or nothing. */
export function fileProblem(kind: FileKind, { name, size }: Pick<File, 'name' | 'size'>) {
  if (kind === 'picture') return size > PICTURE_MB * MEGABYTE ? t('COMMON_UPLOAD_TIP', [PICTURE_MB]) : ''
  if (!endings.some((ending) => name.toLowerCase().endsWith(ending))) return t('EDITOR_UNSUPPORTED_FILE')
  return size > ATTACHMENT_MB * MEGABYTE ? t('EDITOR_FILE_SIZE_LIMIT') : ''
}

/** Gives the stored file's address, or says why there is none. */
export async function storeFile(kind: FileKind, file: File) {
  const problem = fileProblem(kind, file)
  if (problem) return toast.error(problem)
  const fields = kind === 'attachment' ? { dir: 'chat' } : undefined
  const answer = await uploadFile(file, { url: '/a/common/uploadFile', fields })
  const address = answer.ok ? serverFileUrl(answer.data?.url) : ''
  if (address || isSilent(answer)) return address
  toast.error((answer.outcome === 'refused' && answer.message) || t('COMMON_UPLOAD_FAILED'), {
    key: 'request',
  })
}

/** Whether an address is only this page's: nobody else can open it, and the page only until it is left. */
export const isOfPage = (address: unknown) => String(address).startsWith('blob:')

/** Stores what such an address holds. */
export async function storePicture(address: string) {
  const picture = await fetch(address)
    .then((held) => held.blob())
    .catch(() => undefined)
  if (!picture) return toast.error(t('COMMON_UPLOAD_FAILED'))
  const [, ending] = picture.type.split(/[/+]/)
  return storeFile('picture', new File([picture], `image.${ending}`, { type: picture.type }))
}
