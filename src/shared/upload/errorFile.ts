import { type Answer, useAction } from '@/core/api'
import type { ServerFile } from '@/core/api/read'
import { saveFile } from '@/core/saveFile'

const errorFileName = (uploaded: string, extension: string) =>
  `${uploaded.replace(/\.(csv|xlsx)$/i, '') || 'error'}_error.${extension}`

/** Saves what was wrong with an upload under that upload's name; a refusal is said and saves nothing. */
export function useErrorFile<Row>(
  request: (row: Row) => Promise<Answer<ServerFile>>,
  nameOf: (row: Row) => string,
  extension: 'xlsx' | 'csv' = 'xlsx',
) {
  const { busy, run } = useAction(request)
  async function save(row: Row) {
    const answer = await run(row)
    if (answer?.ok) await saveFile(answer.data, errorFileName(nameOf(row), extension))
  }
  return { busy, save }
}
