/*
 * Sends a sheet of commission rules to the server and reads the history of such uploads, ten or
 * however many a page asks for. A record from that history leads to its error file.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface CommissionUploadRecord {
  id: Id
  file_name: string
  file?: string
  /** Unix seconds. */
  upload_time: Id
  /** 3 worked, 4 failed; any other is still waiting. */
  status: Id
}

const door = '/api_admin.php?a=commissionRule'

export const processSheet = (sheet: { file: string; file_name: string }) =>
  ApiClient.post(`${door}/upload`, sheet)

export const listUploads = (page: { page_num: number; page_size: number }) =>
  ApiClient.get<{ data?: CommissionUploadRecord[]; total_size?: Id }>(`${door}/upload_list`, { params: page })

/**
 * Takes the whole record, but only its `id` is sent.
 */
export const getErrorFile = ({ id }: CommissionUploadRecord) =>
  ApiClient.getFile(`${door}/upload_err_export`, { params: { id } })
