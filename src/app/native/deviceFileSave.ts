import { registerPlugin } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { Share } from '@capacitor/share'
import { t as links } from '@/core/links/texts'
import { toast } from '@/core/toast'
import { freeName, nameInAddress, plainName } from './fileNames'
import { createLine, isAndroid, quietly } from './platform'

interface StoredFile {
  /** The file's address on the phone. */
  path: string
  filename: string
}

export const MediaStore = registerPlugin<{
  saveToDownloads(file: StoredFile): Promise<unknown>
  savePicture(file: StoredFile & { album: string }): Promise<unknown>
}>('MediaStore')

/** The name of our folder in the documents, and of our album. */
export const OWN_PLACE = 'Quillanderix'

export const toDataUrl = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })

async function write(path: string, directory: Directory, blob: Blob) {
  const data = (await toDataUrl(blob)).split(',').pop()!
  return (await Filesystem.writeFile({ path, directory, data, recursive: true })).uri
}

export async function fetchFile(address: string) {
  const response = await fetch(new URL(address, location.origin))
  if (!response.ok) throw new Error(`HTTP ${response.status}`)
  return response.blob()
}

/** The file is there for as long as it is used, however that ends. */
export async function withTemporaryFile<T>(
  file: { path: string; directory: Directory },
  blob: Blob,
  use: (uri: string) => Promise<T>,
) {
  try {
    return await use(await write(file.path, file.directory, blob))
  } finally {
    await quietly(Filesystem.deleteFile(file))
  }
}

async function saveToDownloads(filename: string, blob: Blob) {
  const file = { path: `_dl_temp_${Date.now()}_${filename}`, directory: Directory.Data }
  await withTemporaryFile(file, blob, (path) => MediaStore.saveToDownloads({ path, filename }))
  return { savedPath: 'Downloads' }
}

async function saveToDocuments(name: string, blob: Blob) {
  const directory = Directory.Documents
  // Before the first file there is no folder.
  const folder = await quietly(Filesystem.readdir({ path: OWN_PLACE, directory }))
  const taken = folder?.files.map((file) => file.name) ?? []
  await write(`${OWN_PLACE}/${freeName(name, taken)}`, directory, blob)
  return { savedPath: `Documents/${OWN_PLACE}` }
}

/** Two at once would find the same name free. */
const inTurn = createLine()

export const saveFileToDevice = (name: string, blob: Blob) =>
  inTurn(() => (isAndroid() ? saveToDownloads : saveToDocuments)(plainName(name), blob))

export const downloadUrlToDevice = async (address: string) =>
  saveFileToDevice(nameInAddress(address), await fetchFile(address))

/** Closing the share sheet reaches us as a failure. */
export const isCancelled = (error: unknown) =>
  /cancel|dismiss|abort/i.test(String((error as Partial<Error> | undefined)?.message ?? error))

/** Where the sheet doesn't open, the file is saved: a web view has no download to fall back on. */
export async function shareFile(name: string, blob: Blob) {
  const title = plainName(name)
  const file = { path: title, directory: Directory.Cache }
  try {
    // It stays in the cache: the chosen app may read it after the sheet has closed.
    await Share.share({ title, files: [await write(file.path, file.directory, blob)] })
  } catch (error) {
    await quietly(Filesystem.deleteFile(file))
    if (isCancelled(error)) return
    const saved = await quietly(saveFileToDevice(name, blob))
    if (saved) toast.success(links('FILE_DOWNLOADED', { path: saved.savedPath }), { key: 'dl' })
    else toast.error(links('FILE_DOWNLOAD_FAILED'), { key: 'dl' })
  }
}
