/*
 * Uploads the given files in parallel, reads each answer into a name and an address, and only then
 * accepts the proposal with that list. A failed upload's answer is returned in place of the
 * acceptance.
 */
import { type Answer, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { uploadFile } from '../../upload/uploadFile'
import { acceptCollabProposal, type HandedFile } from './contract.api'
import { MAX_FILE_SIZE } from './files'

type Stored = string | { url?: string; file_url?: string }

const store = async (file: File) =>
  reading(
    await uploadFile(file, { params: { dir: 'file', max_size: MAX_FILE_SIZE } }),
    (stored: Stored): HandedFile => ({
      file_url: typeof stored === 'string' ? stored : (stored.url || stored.file_url)!,
      file_name: file.name,
    }),
  )

/** Nothing is accepted unless every file has been stored. */
export async function acceptWithOwnFiles(id: Id, files: File[]): Promise<Answer<unknown>> {
  const answers = await Promise.all(files.map(store))
  const stored = answers.flatMap((answer) => (answer.ok ? answer.data : []))
  // The first failure in list order is returned. With no files nothing fails, and the proposal is
  // accepted with an empty list.
  return answers.find(({ ok }) => !ok) ?? acceptCollabProposal(id, stored)
}
