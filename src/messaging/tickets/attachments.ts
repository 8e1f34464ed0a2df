/*
 * Limits which files a ticket can take, uploads them and reads back the stored list. `addFiles`
 * runs while files are being chosen; `sendWithFiles` later uploads them and hands names and
 * addresses to the given `send`. `readAttachments` goes the other way, from the JSON text of a
 * ticket or reply to a list.
 */
import { type Answer, isSilent } from '@/core/api'
import { MEGABYTE } from '@/shared/upload/sizes'
import { uploadFile } from '@/shared/upload/uploadFile'
import { t } from './texts'
import type { TicketAttachment } from './tickets.api'

export const endings = 'gif jpg jpeg png doc docx pdf txt xls xlsx json csv zip har'
  .split(' ')
  .map((end) => `.${end}`)

const MOST_FILES = 10

type Chosen = Pick<File, 'name' | 'size' | 'lastModified'>
/**
 * Compared by value, because choosing a file again gives a new `File` object.
 */
const isSame = (one: Chosen, other: Chosen) =>
  one.name === other.name && one.size === other.size && one.lastModified === other.lastModified

/** The list with the chosen files, up to the first that can't be taken. */
export function addFiles<One extends Chosen>(
  listed: One[],
  chosen: One[],
): { files: One[]; problem?: 'large' | 'twice' } {
  const files = [...listed]
  for (const file of chosen) {
    // Comes before the other checks, so a full list drops the rest without naming a problem.
    if (files.length >= MOST_FILES) break
    // Exactly 1 MB is already too large.
    if (file.size >= MEGABYTE) return { files, problem: 'large' }
    // Looks in the growing list, so a file chosen twice at once is found too.
    if (files.some((one) => isSame(one, file))) return { files, problem: 'twice' }
    files.push(file)
  }
  return { files }
}

/** Stores all files, and sends only if none of them failed. */
export async function sendWithFiles<T>(
  files: File[],
  send: (stored: TicketAttachment[]) => Promise<Answer<T>>,
): Promise<Answer<T>> {
  // The uploads run side by side, but the answers keep the order of `files`; the names below are
  // taken by place.
  const answers = await Promise.all(
    files.map((file) => uploadFile(file, { fields: { mail_extension: '1' } })),
  )
  const stored: TicketAttachment[] = []
  // The first failure in list order is the one returned. Refused and silent answers keep their own
  // message, others get the general upload text.
  for (const [place, answer] of answers.entries()) {
    if (answer.ok) stored.push({ name: files[place]!.name, url: answer.data.url })
    else
      return answer.outcome === 'refused' || isSilent(answer)
        ? answer
        : { ...answer, message: t('ALL_UPLOAD_FAIL') }
  }
  return send(stored)
}

/** Nothing where the text isn't a list. */
export function readAttachments(text: string | null | undefined) {
  try {
    const list: unknown = JSON.parse(text || '[]')
    // Entries that are null or have no text as `url` are dropped; `name` isn't checked.
    return Array.isArray(list)
      ? (list as TicketAttachment[]).filter((one) => typeof one?.url === 'string')
      : undefined
  } catch {
    return undefined
  }
}
