import { pick } from 'es-toolkit'
import { ApiClient, isSilent, usePoll } from '@/core/api'
import { onBus } from '@/core/bus'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { Id } from '@/core/session/records'

/** A new partner has no menu until a channel is approved; when nobody can say, the menu is there. */
export async function checkChannels() {
  const store = usePartnerStore()
  const answer = await ApiClient.get<{ list?: { status: Id }[] }>('/api_admin.php?a=channel/list', {
    skipPending: true,
  })
  if (answer.ok)
    store.hasApprovedChannel = (answer.data.list ?? []).some(({ status }) => Number(status) === 1)
  else if (!isSilent(answer)) store.hasApprovedChannel ??= true
}

const counts = [
  'chat_unread',
  'has_not_read',
  'notice_unread_count',
  'abnormal_payment_count',
  'abnormal_payment_id',
] as const
export type Counts = Pick<ReturnType<typeof usePartnerStore>['downloadInfo'], (typeof counts)[number]>

export async function refreshPartnerCounts() {
  const answer = await ApiClient.get<Counts>('/index.php?mod=index&op=get_messages', { skipPending: true })
  if (answer.ok) usePartnerStore().setDownloadInfo(pick(answer.data, [...counts]))
}

/** Keeps what the head counts fresh for as long as the frame is there. */
export function usePartnerCounts() {
  onBus('native-pull-refresh', usePoll(refreshPartnerCounts, 60_000))
}
