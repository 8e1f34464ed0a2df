/*
 * Requests for inviting partners in bulk, from reading a file of recipients and sending the batch
 * to paging through invitations, past batches and their failures. Recipients read from a file get
 * a key in useRecipients before they fit what sendInvites takes.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { Mail } from '../mail/mail.api'

export interface BulkInviteRow extends Mail {
  id: Id
  uname: string
  email: string
  uid?: Id
  status: string
  /** Unix seconds. */
  invited_time: Id
}

export interface Recipient {
  name: string
  email: string
  /** Of the invitation that is sent again. */
  id?: Id
}
/**
 * useRecipients counts the keys from 0 again at each refill, so they tell rows apart within one
 * list only. The rows are posted with them.
 */
export type BulkInviteRecipient = Recipient & { key: string }

export interface BulkInviteBatch {
  id: Id
  file_name: string
  upload_method: string
  success_invited: Id
  fail_invited: Id
  create_time: Id
  /** 0 while it runs, 1 when it is done. */
  status: Id
}

export interface BulkInviteFailure extends Recipient {
  id: Id
  fail_msg: string
}

type Paging = { page_num: number; page_size: number }
type Page<Row> = { data: Row[]; total_size: Id }

export const listInvites = (params: Paging & { status?: string; search_word?: string }) =>
  ApiClient.get<Page<BulkInviteRow> & { is_uploading: Flag }>('/a/medium/bulk_invite_list', { params })

/**
 * The file must be stored first: the path is the address that the upload answered with.
 */
export const readRecipients = (path: string) =>
  ApiClient.get<{ list: Recipient[]; success_num: Id; count: Id }>('/a/medium/bulk_invite_upload', {
    params: { path },
  })

export const sendInvites = (
  batch: Mail & {
    invites: BulkInviteRecipient[]
    mpg_id: Id
    id?: Id
    file_name?: string
    file_path?: string
  },
) => ApiClient.post('/a/medium/bulk_invite_send', batch)

export const listBatches = (params: Paging & { total_size: number }) =>
  ApiClient.get<Page<BulkInviteBatch>>('/api_admin.php?a=medium/bulk_invite_history', { params })

/**
 * The fixed status stands after the spread, so no status among the params could replace it.
 */
export const listFailures = (params: Paging & { total_size: number; history_id: Id }) =>
  ApiClient.get<Page<BulkInviteFailure>>('/api_admin.php?a=medium/bulk_invite_history_detail', {
    params: { ...params, status: 0 },
  })
