import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { patience } from '../brands.api'
import type { BrandListItem } from '../records'
import { toListItem } from '../reading'

/** A brand that waits for the partner's answer. */
interface BrandInvite extends BrandListItem {
  /** Unix seconds. */
  created_time: Id
  /** HTML, as the brand wrote it. */
  apply_reason: string
}

export const listInvites = async () =>
  reading(
    await ApiClient.get<Record<string, unknown>[] | null>('/api_admin.php?a=brand/invite_list', patience),
    (rows) => (rows ?? []).map(toListItem) as BrandInvite[],
  )

/** Answers for some of the partner's channels. */
const answering = (action: string) => (mid: Id, channels: Id[]) =>
  ApiClient.get(`/api_admin.php?a=brand/${action}`, { params: { mid, site_id: channels.join(',') } })
export const acceptInvite = answering('accept_invite')
export const rejectInvite = answering('reject_invite')
