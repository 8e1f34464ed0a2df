import type { ServerFile } from './api/read'
import { native } from './native'

const SPREADSHEET = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=utf-8'
/** Some browsers read the data a while after the click. */
const READ_BY_MS = 60_000

/** Hands data to the person as a file: a download, or the phone's share sheet. */
export async function downFile(name: string, data: BlobPart, type = SPREADSHEET) {
  const blob = new Blob([data], { type })
  try {
    if (native.shareFile) return void (await native.shareFile(name, blob))
  } catch {
    // What can't be shared is downloaded.
  }
  const address = URL.createObjectURL(blob)
  Object.assign(document.createElement('a'), { href: address, download: name }).click()
  setTimeout(() => URL.revokeObjectURL(address), READ_BY_MS)
}

/** Saves what `ApiClient.getFile` answered, under the server's name unless another is given. */
export const saveFile = (file: ServerFile, name = file.name) => downFile(name, file.blob, file.blob.type)
